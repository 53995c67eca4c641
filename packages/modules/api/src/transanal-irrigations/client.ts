import { IllegalStateError } from '@ql/core/errors';
import { irrigationQuestionIds, type TransanalIrrigation } from '@ql/domain/transanal-irrigations';

import { answersPayload } from '../questions';
import { localDateTimeText, path, toJson, utcShortText, type PlatformClient } from '../requests';

const { WhenIrrigated, WhichDevice } = irrigationQuestionIds;

export const transanalIrrigationsClient = ({ records }: PlatformClient) => ({
  recordTransanalIrrigation: records(
    'POST',
    (_, patient) => path`/patients/${patient}/conditions/bowel/transanal-irrigations`,
    ({ type, whenRecorded, whenIrrigated, responses }: TransanalIrrigation) => {
      const { apiSerialisationConfig } = type;
      const device = responses.get(WhichDevice);
      if (!device) {
        throw new IllegalStateError(`No questionResponse found for question ${WhichDevice}`);
      }
      const toApiValue = apiSerialisationConfig.questionResponseToApiValue.get(WhichDevice);
      return {
        whenRecorded: utcShortText(whenRecorded),
        whenIrrigated: localDateTimeText(whenIrrigated),
        device: toJson(toApiValue?.(device)),
        responses: answersPayload(responses, apiSerialisationConfig, [WhenIrrigated, WhichDevice]),
      };
    },
  ),
});
