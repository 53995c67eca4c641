import { createEnum } from '@ql/core/enumerations';
import { expect, test } from 'vitest';

import {
  Answer,
  answeredForm,
  answerTo,
  choice,
  Choice,
  createChoicesFromTsEnum,
  item,
  ManyChoicesMultipleChoiceQuestion,
  NumericQuestion,
  PlainTextQuestion,
  requireAnswers,
  type QuestionResponse,
  type QuestionResponses,
} from '.';

const Site = createEnum('Site', {
  LeftArm: new Answer('Left arm', 'LEFT_ARM', 1),
  RightArm: new Answer('Right arm', 'RIGHT_ARM', 2),
});
const aids = { Cane: 'CANE', Walker: 'WALKER' };

const site = choice('Site', 'INJECTION_SITE', 'Where?', Site, [4, 7]);
const sore = item(
  new ManyChoicesMultipleChoiceQuestion('Sore', 'What is sore?', createChoicesFromTsEnum(Site)),
  'SORE',
);
const aid = item(
  new ManyChoicesMultipleChoiceQuestion('Aids', 'Which aids?', [
    new Choice('Cane', 'Cane' as const),
    new Choice('Walker', 'Walker' as const),
  ]),
  'AIDS',
  { toApiValue: (name) => aids[name] },
);
const volume = item(new NumericQuestion('Volume', 'How much?', 2, 0, 1), 'VOLUME');
const notes = item(new PlainTextQuestion('Notes', 'Notes', 100));

const form = answeredForm([site, sore, aid, volume, notes], { SiteEnum: Site });
const { questionIdToApiKey, questionResponseToApiValue, ...reading } = form.apiSerialisationConfig;

const responsesOf = (...responses: QuestionResponse[]): QuestionResponses =>
  new Map(responses.map((response) => [response.question.identifier, response]));

const answers = responsesOf(
  site.question.respond(Site.RightArm),
  sore.question.respond([Site.RightArm, Site.LeftArm]),
  aid.question.respond(['Walker']),
  volume.question.respond(0),
);

test('answers are sent under their keys and are the same when they are read back', () => {
  const sent = [...answers].map(
    ([identifier, response]) =>
      [
        questionIdToApiKey.get(identifier) ?? '',
        questionResponseToApiValue.get(identifier)?.(response),
      ] as const,
  );
  expect(sent).toEqual([
    ['INJECTION_SITE', 'RIGHT_ARM'],
    ['SORE', ['RIGHT_ARM', 'LEFT_ARM']],
    ['AIDS', ['WALKER']],
    ['VOLUME', 0],
  ]);
  const received = sent.map(([key, value]) => reading.apiValueToQuestionResponse.get(key)?.(value));
  expect(received).toEqual([...answers.values()]);
});

test.each([
  ['INJECTION_SITE', 'LEFT_LEG'],
  ['SORE', ['RIGHT_ARM', 'LEFT_LEG']],
  ['VOLUME', 1.5],
])('%s %s from the platform is refused', (key, value) => {
  expect(() => reading.apiValueToQuestionResponse.get(key)?.(value)).toThrow();
});

test('an answer counts with the points of its question, else with its own', () => {
  expect(form.sumOfPoints(answers)).toBe(7 + 2 + 1);
  const [, ...others] = answers;
  expect(form.sumOfPoints(new Map(others))).toBeNaN();
});

test('0 and an empty list are answers', () => {
  const responses = responsesOf(volume.question.respond(0), aid.question.respond([]));
  expect(answerTo(responses, volume.question)).toBe(0);
  expect([...form.questionResponsesValidator.getErrors(responses)]).toEqual([
    ['Site', 'Question 1 was not answered'],
    ['Sore', 'Question 2 was not answered'],
    ['Notes', 'Question 5 was not answered'],
  ]);
});

test('only the required questions are missed, under their own numbers', () => {
  const validator = requireAnswers(['Site', 'Sore', 'Volume'], ['Volume']);
  expect(validator.isValid(answers)).toBe(true);
  expect(validator.getErrors(new Map())).toEqual(
    new Map([['Volume', 'Question 3 was not answered']]),
  );
});

test('members are stored by name under the name of their enumeration', () => {
  const [mapper] = form.persistenceEnumValueMappers;
  const both = [Site.RightArm, Site.LeftArm];
  const stored = { customType: 'SiteEnum', value: 'RightArm,LeftArm' };
  expect(mapper?.createStoredValue(both)).toEqual(stored);
  expect(mapper?.restore(stored, true)).toEqual(both);
  expect(mapper?.restore(stored, false)).toBe(Site.RightArm);
  expect(() => mapper?.restore({ ...stored, value: 'LeftLeg' }, false)).toThrow(
    'Unknown value when restoring enum value LeftLeg in EnumValueMapper<SiteEnum>',
  );
});
