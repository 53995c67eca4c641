import type { Item } from './items';
import type { QuestionResponse, QuestionResponses } from './question';
import { refuse } from './refuse';
import { createQuestionMapEntry, type QuestionInformation, type QuestionSet } from './sets';
import { createEnumValueMapper, type Enumeration, type EnumValueMapper } from './stored-enums';
import { requireAnswers, type QuestionErrors, type QuestionResponsesValidator } from './validators';

export interface ApiSerialisationConfig {
  readonly scoreName?: string;
  readonly questionIdToApiKey: ReadonlyMap<string, string>;
  readonly questionResponseToApiValue: ReadonlyMap<string, (response: QuestionResponse) => unknown>;
  readonly apiKeyToQuestionId: ReadonlyMap<string, string>;
  readonly apiValueToQuestionResponse: ReadonlyMap<string, (apiValue: unknown) => QuestionResponse>;
}

/** Questions, with all that it takes to store their answers, to send them and to read them back. */
export interface AnsweredForm {
  readonly questions: QuestionSet;
  readonly questionResponsesValidator: QuestionResponsesValidator;
  readonly persistenceEnumValueMappers: readonly EnumValueMapper[];
  readonly apiSerialisationConfig: ApiSerialisationConfig;
  /** Not a number when an answer is missing that counts. */
  readonly sumOfPoints: (responses: QuestionResponses) => number;
}

export type FormEntry = Item | QuestionInformation;

const isItem = (entry: FormEntry): entry is Item => 'question' in entry;

function send({ toApiValue }: Item, { value }: QuestionResponse): unknown {
  return Array.isArray(value) ? value.map((answer) => toApiValue(answer)) : toApiValue(value);
}

function readBack({ question, toApiValue }: Item, apiValue: unknown): QuestionResponse {
  if (question.kind !== 'multipleChoice' && question.kind !== 'manyChoices') {
    return question.restore(apiValue);
  }
  const chosen = (sent: unknown) => {
    const found = question.choices.find(({ value }) => toApiValue(value) === sent);
    if (!found) refuse(`${String(sent)} is not an answer to ${question.identifier}`);
    return found.value;
  };
  return question.restore(Array.isArray(apiValue) ? apiValue.map(chosen) : chosen(apiValue));
}

function canHavePoints({ question, toPoints }: Item): boolean {
  switch (question.kind) {
    case 'multipleChoice':
    case 'manyChoices':
      return question.choices.some(({ value }) => toPoints(value) !== 0);
    case 'numeric':
    case 'pointOnScale':
      return toPoints(1) !== 0;
    default:
      return false;
  }
}

function pointsOf(row: Item, responses: QuestionResponses, missing: QuestionErrors): number {
  const { identifier } = row.question;
  const response = responses.get(identifier);
  if (!response) return missing.has(identifier) && canHavePoints(row) ? NaN : 0;
  return [response.value].flat().reduce<number>((sum, answer) => sum + row.toPoints(answer), 0);
}

function apiSerialisationConfig(items: readonly Item[]): ApiSerialisationConfig {
  const sent = items.flatMap((row) => (row.apiKey ? [{ key: row.apiKey, row }] : []));
  return {
    questionIdToApiKey: new Map(sent.map(({ key, row }) => [row.question.identifier, key])),
    questionResponseToApiValue: new Map(
      items.map((row) => [row.question.identifier, (response) => send(row, response)]),
    ),
    apiKeyToQuestionId: new Map(sent.map(({ key, row }) => [key, row.question.identifier])),
    apiValueToQuestionResponse: new Map(
      sent.map(({ key, row }) => [key, (apiValue) => readBack(row, apiValue)]),
    ),
  };
}

export const identifiersOf = (items: readonly Item[]) =>
  items.map(({ question }) => question.identifier);

/** Without a validator every question that is not optional must be answered. */
export function answeredForm(
  entries: readonly FormEntry[],
  storedEnums: Readonly<Record<string, Enumeration>> = {},
  validator?: QuestionResponsesValidator,
): AnsweredForm {
  const items = entries.filter(isItem);
  const shown = entries.map((entry) => (isItem(entry) ? entry.question : entry));
  const mappers = Object.entries(storedEnums);
  const questionResponsesValidator =
    validator ??
    requireAnswers(
      identifiersOf(items),
      identifiersOf(items.filter(({ isOptional }) => !isOptional)),
    );
  return {
    questions: { questionsAndInformation: new Map(shown.map(createQuestionMapEntry)) },
    questionResponsesValidator,
    persistenceEnumValueMappers: mappers.map(([name, values]) =>
      createEnumValueMapper(values, name),
    ),
    apiSerialisationConfig: apiSerialisationConfig(items),
    sumOfPoints(responses) {
      const errors = questionResponsesValidator.getErrors(responses);
      return items.reduce((sum, row) => sum + pointsOf(row, responses, errors), 0);
    },
  };
}
