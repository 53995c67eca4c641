import { transanalIrrigationByIdSelector } from '@ql/state/transanal-irrigations';

import type { ScreenProps } from '../navigation';
import { RecordedAnswers } from '../questions';
import { useRecord } from '../widgets';
import { transanalIrrigationLook } from './registry';
import { IrrigationResultIcon } from './result-icon';

/** An irrigation with its answers, as the clinic has it. */
export function ViewIrrigationScreen({
  route,
}: ScreenProps<'TransanalIrrigations_ViewIrrigation'>) {
  const { id } = route.params;
  const irrigation = useRecord(
    (state) => transanalIrrigationByIdSelector(state, id),
    `No TransanalIrrigation found in state with ID ${id}`,
  );
  if (!irrigation) return null;
  const { type, whenIrrigated, responses } = irrigation;
  return (
    <RecordedAnswers
      when={whenIrrigated}
      name={transanalIrrigationLook(type).name}
      icon={<IrrigationResultIcon irrigation={irrigation} />}
      questions={type.questions}
      responses={responses}
    />
  );
}
