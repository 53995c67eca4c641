import { IllegalStateError, type JsonValue } from '@ql/core/errors';
import type { ApiSerialisationConfig, QuestionResponses } from '@ql/domain/questions';

type ApiQuestionResponses = Readonly<Record<string, JsonValue>>;

const isPlainRecord = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

/** Dates, and enumeration members without a text for the platform, are sent as they print. */
export function answerToJson(answer: unknown): JsonValue {
  if (typeof answer === 'number' || typeof answer === 'boolean') return answer;
  if (Array.isArray(answer)) return answer.map(answerToJson);
  if (!isPlainRecord(answer)) return String(answer);
  const members = Object.entries(answer).filter(([, value]) => value !== undefined);
  return Object.fromEntries(members.map(([name, value]) => [name, answerToJson(value)]));
}

export function questionResponseApiSerialiser(
  responses: QuestionResponses,
  { questionIdToApiKey, questionResponseToApiValue }: ApiSerialisationConfig,
): ApiQuestionResponses {
  const sent = [...responses].map(([identifier, response]) => {
    const apiKey = questionIdToApiKey.get(identifier);
    if (apiKey === undefined) {
      throw new IllegalStateError(`Unhandled Question identifier ${identifier}`);
    }
    const toApiValue = questionResponseToApiValue.get(identifier);
    if (!toApiValue) {
      throw new IllegalStateError(`No questionResponseToApiValue found for question ${identifier}`);
    }
    return [apiKey, answerToJson(toApiValue(response))] as const;
  });
  return Object.fromEntries(sent);
}

export function questionResponseApiDeserialiser(
  responses: Readonly<Record<string, unknown>>,
  { apiKeyToQuestionId, apiValueToQuestionResponse }: ApiSerialisationConfig,
): QuestionResponses {
  const received = Object.entries(responses).map(([apiKey, apiValue]) => {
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
