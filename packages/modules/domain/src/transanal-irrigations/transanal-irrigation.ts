import type { Clock, LocalDateTime, ZonedDateTime } from '@ql/core/dates';
import { createEnum, EnumValue, type MemberOf } from '@ql/core/enumerations';

import type {
  AnsweredForm,
  QuestionResponses,
  QuestionResponsesValidator,
  QuestionSet,
} from '../questions';

export const TransanalIrrigationDeviceEnum = createEnum('TransanalIrrigationDevice', {
  AquaflushActif: new EnumValue('Aquaflush Actif'),
  AquaflushCompact: new EnumValue('Aquaflush Compact'),
  AquaflushCompactPlus: new EnumValue('Aquaflush Compact+'),
  AquaflushLite: new EnumValue('Aquaflush Lite'),
  AquaflushQuick: new EnumValue('Aquaflush Quick'),
  BBraunIryPumpS: new EnumValue('B.Braun IryPump S'),
  ColoplastPeristeen: new EnumValue('Coloplast Peristeen anal irrigation system'),
  QuforaIrriSedoBed: new EnumValue('Qufora IrriSedo Bed'),
  QuforaIrriSedoBalloon: new EnumValue('Qufora IrriSedo Balloon'),
  QuforaIrriSedoCone: new EnumValue('Qufora IrriSedo Cone'),
  QuforaIrriSedoKlick: new EnumValue('Qufora IrriSedo Klick'),
  QuforaIrriSedoMini: new EnumValue('Qufora IrriSedo Mini'),
  WellspectNavinaClassic: new EnumValue('Wellspect Navina Classic'),
  WellspectNavinaSmart: new EnumValue('Wellspect Navina Smart'),
  Other: new EnumValue('Other'),
});
export type TransanalIrrigationDeviceEnum = MemberOf<typeof TransanalIrrigationDeviceEnum>;

/** The questions that every type asks. */
export const TransanalIrrigationCommonQuestionIdentifiers = {
  WhenIrrigated: 'WhenIrrigated',
  WhichDevice: 'WhichDevice',
} as const;

export interface TransanalIrrigationType extends Pick<
  AnsweredForm,
  'apiSerialisationConfig' | 'persistenceEnumValueMappers'
> {
  readonly key: string;
  readonly questions: QuestionSet;
  readonly questionResponsesValidator: QuestionResponsesValidator;
  readonly createTransanalIrrigation: (
    responses: QuestionResponses,
    clock: Clock,
  ) => TransanalIrrigation;
}

export interface TransanalIrrigation {
  readonly id: string;
  readonly whenRecorded: ZonedDateTime;
  readonly whenIrrigated: LocalDateTime;
  readonly device: TransanalIrrigationDeviceEnum;
  readonly type: TransanalIrrigationType;
  readonly responses: QuestionResponses;
}
