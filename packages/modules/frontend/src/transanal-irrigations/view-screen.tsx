import { IllegalArgumentError } from '@ql/core/errors';
import type { RootState } from '@ql/state/store';
import { transanalIrrigationByIdSelector } from '@ql/state/transanal-irrigations';
import { useSelector } from 'react-redux';

import type { ScreenProps } from '../navigation';
import { RecordedAnswers } from '../questions';
import { useRecord } from '../widgets';
import { transanalIrrigationTypeFrontendConfigFromType } from './registry';
import { IrrigationResultIcon } from './result-icon';

/** An irrigation with its answers, as the clinic has it. */
export function ViewIrrigationScreen({
  route,
}: ScreenProps<'TransanalIrrigations_ViewIrrigation'>) {
  const { id } = route.params;
  const irrigation = useRecord(
    useSelector((state: RootState) => transanalIrrigationByIdSelector(state, id)),
    () => new IllegalArgumentError(`No TransanalIrrigation found in state with ID ${id}`),
  );
  if (!irrigation) return null;
  const { type, whenIrrigated, responses } = irrigation;
  return (
    <RecordedAnswers
      when={whenIrrigated}
      name={transanalIrrigationTypeFrontendConfigFromType(type).name}
      icon={<IrrigationResultIcon irrigation={irrigation} />}
      questions={type.questions}
      responses={responses}
    />
  );
}
