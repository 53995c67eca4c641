import { IllegalStateError, type JsonValue } from '@ql/core/errors';
import type { ApiSerialisationConfig, QuestionResponses } from '@ql/domain/questions';

import { toJson } from '../requests';

type ApiQuestionResponses = Readonly<Record<string, JsonValue>>;

export function answersPayload(
  responses: QuestionResponses,
  { questionIdToApiKey, questionResponseToApiValue }: ApiSerialisationConfig,
  sentElsewhere: readonly string[] = [],
): ApiQuestionResponses {
  const others = [...responses].filter(([identifier]) => !sentElsewhere.includes(identifier));
  const sent = others.map(([identifier, response]) => {
    const apiKey = questionIdToApiKey.get(identifier);
    if (apiKey === undefined) {
      throw new IllegalStateError(`Unhandled Question identifier ${identifier}`);
    }
    const toApiValue = questionResponseToApiValue.get(identifier);
    if (!toApiValue) {
      throw new IllegalStateError(`No questionResponseToApiValue found for question ${identifier}`);
    }
    return [apiKey, toJson(toApiValue(response))] as const;
  });
  return Object.fromEntries(sent);
}

export function readAnswers(
  responses: Readonly<Record<string, unknown>>,
  { apiKeyToQuestionId, apiValueToQuestionResponse }: ApiSerialisationConfig,
): QuestionResponses {
  const given = Object.entries(responses).filter(([, apiValue]) => apiValue !== null);
  const received = given.map(([apiKey, apiValue]) => {
    const identifier = apiKeyToQuestionId.get(apiKey);
    if (identifier === undefined) {
      throw new IllegalStateError(`Unhandled API Question id ${apiKey}`);
    }
    const toResponse = apiValueToQuestionResponse.get(apiKey);
    if (!toResponse) {
      throw new IllegalStateError(
        `No questionTypeResponseValueFactory found for API Question Id ${apiKey}`,
      );
    }
    return [identifier, toResponse(apiValue)] as const;
  });
  return new Map(received);
}
