import { Duration, LocalDate, LocalDateTime, parseLocalDateTime } from '@ql/core/dates';
import { EnumValue } from '@ql/core/enumerations';
import { IllegalStateError } from '@ql/core/errors';
import { readable } from '@ql/core/reporting';
import type {
  AnyQuestion,
  EnumTypeStoredValue,
  EnumValueMapper,
  QuestionResponse,
  QuestionResponses,
} from '@ql/domain/questions';

type Mappers = readonly EnumValueMapper[];

interface StoredMeasurement {
  readonly measurement: unknown;
  readonly whenMeasured: string;
}

// These names stand in the databases of patients.
type StoredValue =
  | {
      readonly type: 'string' | 'string[]' | 'boolean' | 'number' | 'number[]';
      readonly value: unknown;
    }
  | { readonly type: 'Enum' | 'Enum[]'; readonly value: EnumTypeStoredValue }
  | { readonly type: 'date' | 'datetime' | 'duration'; readonly value: string }
  | { readonly type: 'measurementOnDate'; readonly value: StoredMeasurement };

interface StoredResponse {
  readonly questionId: string;
  readonly value: StoredValue;
}

const isMember = (value: unknown): value is EnumValue => value instanceof EnumValue;

function storeMembers(value: EnumValue | readonly EnumValue[], mappers: Mappers) {
  const [first] = [value].flat();
  const mapper = mappers.find((known) => first && known.values().includes(first));
  if (mapper) return mapper.createStoredValue(value);
  throw new IllegalStateError(
    `No EnumValueMapper found to store EnumTypeStoredValue ${String(first)}`,
  );
}

function storeList(value: readonly unknown[], mappers: Mappers): StoredValue {
  const [first] = value;
  if (isMember(first)) {
    return { type: 'Enum[]', value: storeMembers(value.filter(isMember), mappers) };
  }
  return { type: typeof first === 'string' ? 'string[]' : 'number[]', value };
}

function storeValue(value: unknown, mappers: Mappers): StoredValue {
  if (typeof value === 'number') return { type: 'number', value };
  if (typeof value === 'boolean') return { type: 'boolean', value };
  if (isMember(value)) return { type: 'Enum', value: storeMembers(value, mappers) };
  if (Array.isArray(value)) return storeList(value, mappers);
  if (typeof value === 'string') return { type: 'string', value };
  if (value instanceof LocalDate) return { type: 'date', value: value.toString() };
  if (value instanceof LocalDateTime) return { type: 'datetime', value: value.toString() };
  if (value instanceof Duration) return { type: 'duration', value: value.toString() };
  if (typeof value !== 'object' || !value) {
    throw new IllegalStateError(`Unhandled response.value type ${String(value)}`);
  }
  if (!('measurement' in value && 'whenMeasured' in value)) {
    throw new IllegalStateError('Unhandled response.value object type');
  }
  const { measurement, whenMeasured } = value;
  return {
    type: 'measurementOnDate',
    value: { measurement, whenMeasured: String(whenMeasured) },
  };
}

function restoreMembers(stored: EnumTypeStoredValue, isList: boolean, mappers: Mappers) {
  const mapper = mappers.find(({ customTypeName }) => customTypeName === stored.customType);
  if (mapper) return mapper.restore(stored, isList);
  throw new IllegalStateError(
    `No EnumValueMapper found to restore EnumTypeStoredValue ${JSON.stringify(stored)}`,
  );
}

function restoreValue(stored: StoredValue, mappers: Mappers): unknown {
  switch (stored.type) {
    case 'string':
    case 'string[]':
    case 'boolean':
    case 'number':
    case 'number[]':
      return stored.value;
    case 'Enum':
    case 'Enum[]':
      return restoreMembers(stored.value, stored.type === 'Enum[]', mappers);
    case 'date':
      return LocalDate.parse(stored.value);
    case 'datetime':
      return parseLocalDateTime(stored.value);
    case 'duration':
      return Duration.parse(stored.value);
    case 'measurementOnDate':
      return { ...stored.value, whenMeasured: LocalDate.parse(stored.value.whenMeasured) };
    default:
      throw new IllegalStateError(
        `Unhandled response.value.type ${JSON.stringify(stored satisfies never)}`,
      );
  }
}

/** The answers as one text, in the order in which they were given. */
export function storeResponses(responses: QuestionResponses, mappers: Mappers = []): string {
  const stored: StoredResponse[] = [...responses.values()].map(({ question, value }) => ({
    questionId: question.identifier,
    value: storeValue(value, mappers),
  }));
  return JSON.stringify(stored);
}

type FindQuestion = (identifier: string) => AnyQuestion;

const restoreResponse =
  (findQuestion: FindQuestion, mappers: Mappers) =>
  ({ questionId, value }: StoredResponse): [string, QuestionResponse] => [
    questionId,
    findQuestion(questionId).restore(restoreValue(value, mappers)),
  ];

const parse = (text: string): readonly StoredResponse[] => JSON.parse(text);

export const restoreResponses = (
  text: string,
  findQuestion: FindQuestion,
  mappers: Mappers = [],
): QuestionResponses => new Map(parse(text).map(restoreResponse(findQuestion, mappers)));

/** For forms that say something without an answer that can't be read. */
export const restoreReadableResponses = (
  text: string,
  findQuestion: FindQuestion,
  mappers: Mappers = [],
): QuestionResponses => new Map(readable(parse(text), restoreResponse(findQuestion, mappers)));
