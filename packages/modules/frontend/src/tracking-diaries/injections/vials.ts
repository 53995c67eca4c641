import { createEnum } from '@ql/core/enumerations';
import { Answer } from '@ql/domain/questions';

function vial(colour: string, milligrams: number, millilitres: number) {
  const volume = String(millilitres).replace('.', '_');
  return new Answer(
    `${colour} - ${milligrams}mg/${millilitres}mL`,
    `${colour.toUpperCase()}_${milligrams}MG_IN_${volume}ML`,
  );
}

export const Vials = createEnum('PalveronInjectionVial', {
  Orange: vial('Orange', 10, 0.25),
  Blue: vial('Blue', 20, 0.5),
  Pink: vial('Pink', 30, 0.75),
  Green: vial('Green', 40, 1),
  UnknownOrOther: new Answer('Unknown/Other', 'UNKNOWN_OR_OTHER'),
});
