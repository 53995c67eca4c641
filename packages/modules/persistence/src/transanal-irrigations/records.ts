import { IllegalStateError } from '@ql/core/errors';
import { getQuestionFromQuestions } from '@ql/domain/questions';
import {
  TransanalIrrigationDeviceEnum,
  transanalIrrigationType,
  type TransanalIrrigation,
  type TransanalIrrigationType,
} from '@ql/domain/transanal-irrigations';

import { restoreResponses, storeResponses } from '../questions';
import { localDateTime, mapped, registered, text, zonedDateTime, type Codec } from '../records';

const device: Codec<TransanalIrrigationDeviceEnum, string> = {
  type: 'string',
  store: ({ propName }) => propName,
  restore(stored) {
    const known = TransanalIrrigationDeviceEnum.byPropName(stored);
    if (!known) throw new IllegalStateError('Transanal Irrigation device can not be undefined');
    return known;
  },
};

function findQuestion({ questions }: TransanalIrrigationType, identifier: string) {
  if (!questions.questionsAndInformation.has(identifier)) {
    throw new IllegalStateError(`Transanal Irrigation question not found: ${identifier}`);
  }
  return getQuestionFromQuestions(questions, identifier);
}

export class StoredTransanalIrrigation extends mapped<TransanalIrrigation>()(
  'realmTransanalIrrigation',
  {
    id: text,
    whenRecorded: zonedDateTime,
    whenIrrigated: localDateTime,
    device,
    type: registered(transanalIrrigationType),
    responses: text,
  },
  {
    store: (irrigation) => ({
      ...irrigation,
      responses: storeResponses(irrigation.responses, irrigation.type.persistenceEnumValueMappers),
    }),
    restore: (irrigation) => ({
      ...irrigation,
      responses: restoreResponses(
        irrigation.responses,
        (identifier) => findQuestion(irrigation.type, identifier),
        irrigation.type.persistenceEnumValueMappers,
      ),
    }),
  },
) {}
