import { IllegalStateError } from '@ql/core/errors';
import {
  TransanalIrrigationCommonQuestionIdentifiers,
  type TransanalIrrigation,
} from '@ql/domain/transanal-irrigations';

import { questionResponseApiSerialiser } from '../questions';
import { localDateTimeText, toJson, utcShortText } from '../requests';

const { WhenIrrigated, WhichDevice } = TransanalIrrigationCommonQuestionIdentifiers;

export function transanalIrrigationToApiContract(irrigation: TransanalIrrigation) {
  const { type, whenRecorded, whenIrrigated, responses } = irrigation;
  const { apiSerialisationConfig } = type;
  const device = responses.get(WhichDevice);
  if (!device) throw new IllegalStateError(`No questionResponse found for question ${WhichDevice}`);
  const toApiValue = apiSerialisationConfig.questionResponseToApiValue.get(WhichDevice);
  return {
    whenRecorded: utcShortText(whenRecorded),
    whenIrrigated: localDateTimeText(whenIrrigated),
    device: toJson(toApiValue?.(device)),
    responses: questionResponseApiSerialiser(responses, apiSerialisationConfig, [
      WhenIrrigated,
      WhichDevice,
    ]),
  };
}
