import { openTestPhone, type TestPhone } from '@ql/application/testing';
import { startClinic, type Clinic } from '@ql/clinic';
import { boundClock } from '@ql/core/container';
import { LocalDateTime } from '@ql/core/dates';
import { throwIfUndefined } from '@ql/core/errors';
import { formatDate, StandardDateFormat } from '@ql/core/formatting';
import { registerInvoluntaryEventType, whenItHappened } from '@ql/domain/involuntary-events';
import {
  getQuestionFromQuestions,
  type QuestionSet,
  type QuestionResponsesValidator,
} from '@ql/domain/questions';
import {
  registerTransanalIrrigationType,
  TransanalIrrigationDeviceEnum,
} from '@ql/domain/transanal-irrigations';
import { bladderSymptoms, bowelSymptoms } from '@ql/frontend/involuntary-events';
import { BowelSymptomsMedicationEnum, BristolStoolScaleEnum } from '@ql/frontend/stool-scale';
import {
  irrigationWithMedication,
  irrigationWithoutMedication,
} from '@ql/frontend/transanal-irrigations';
import type { RecordClass } from '@ql/persistence/database';
import { StoredInvoluntaryEvent } from '@ql/persistence/involuntary-events';
import { StoredTransanalIrrigation } from '@ql/persistence/transanal-irrigations';
import { analytics } from '@ql/platform/analytics/memory';
import { reporting } from '@ql/platform/reporting/memory';
import { involuntaryEventsActions, involuntaryEventRecords } from '@ql/state/involuntary-events';
import { authenticationActions } from '@ql/state/sign-in';
import {
  transanalIrrigationActions,
  transanalIrrigationRecords,
} from '@ql/state/transanal-irrigations';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';

import { transanalIrrigations } from './irrigations';
import { involuntaryEvents } from './key-symptoms';

involuntaryEvents.forEach((_, type) => registerInvoluntaryEventType(type));
transanalIrrigations.forEach((_, type) => registerTransanalIrrigationType(type));

let clinic: Clinic;
beforeAll(async () => void (clinic = await startClinic()));
beforeEach(() => clinic.reset());
afterAll(() => clinic.stop());

interface Form {
  readonly questions: QuestionSet;
  readonly questionResponsesValidator: QuestionResponsesValidator;
}
type Answers = Readonly<Record<string, unknown>>;

const responsesTo = ({ questions }: Form, answers: Answers) =>
  new Map(
    Object.entries(answers).map(([identifier, value]) => [
      identifier,
      getQuestionFromQuestions(questions, identifier).restore(value),
    ]),
  );

const symptom = ({ type }: typeof bowelSymptoms) => ({
  form: type,
  request: (answers: Answers) =>
    involuntaryEventsActions.recordInvoluntaryEvent.request(
      type.createInvoluntaryEvent(responsesTo(type, answers), boundClock()),
    ),
});

const irrigation = ({ type }: typeof irrigationWithMedication) => ({
  form: type,
  request: (answers: Answers) =>
    transanalIrrigationActions.recordTransanalIrrigation.request(
      type.createTransanalIrrigation(responsesTo(type, answers), boundClock()),
    ),
});

const noon = LocalDateTime.parse('2024-03-05T12:00');

const evacuation = {
  WhenIrrigated: noon,
  WhichDevice: TransanalIrrigationDeviceEnum.QuforaIrriSedoBed,
  HowMuchWater: 500,
  EvacuationBristolStoolScale: BristolStoolScaleEnum.SmoothSausage,
  EvacuationCompleteness: 0,
};
const evacuationSent = {
  HOW_MUCH_WATER_IN_MILLILITRES: 500,
  EVACUATION_BRISTOL_STOOL_SCALE: 'LIKE_A_SAUSAGE_OR_SNAKE_SMOOTH_AND_SOFT',
  EVACUATION_COMPLETENESS: 0,
};
const medicines = [
  BowelSymptomsMedicationEnum.Softeners,
  BowelSymptomsMedicationEnum.OsmoticLaxatives,
];

const kinds = [
  {
    ...symptom(bowelSymptoms),
    unanswered: [1, 2, 3],
    required: { WhenOccurred: noon, VolumeOfLeak: 'Minor', UrgeScore: 'Strong' },
    requiredSent: { VOLUME_OF_LEAK: 'MINOR', URGE: 'STRONG' },
    more: { IssuesEncountered: ['DidNotMakeItToToilet'], Comments: 'On the bus' },
    moreSent: { ISSUES_ENCOUNTERED: ['DID_NOT_MAKE_IT_TO_THE_TOILET'], COMMENT: 'On the bus' },
  },
  {
    ...symptom(bladderSymptoms),
    unanswered: [1, 2, 3, 4],
    required: {
      WhenOccurred: noon,
      LeakScore: 'No',
      UrgeScore: 'UrgeIncontinence',
      WokeDueToUrge: 'no',
    },
    requiredSent: { LEAK: 'NO', URGE: 'URGE_INCONTINENCE', WOKE_DUE_TO_URGE: 'NO' },
    more: { Observations: 'At night' },
    moreSent: { OBSERVATIONS: 'At night' },
  },
  {
    ...irrigation(irrigationWithoutMedication),
    unanswered: [1, 2, 3, 4, 5],
    required: evacuation,
    requiredSent: evacuationSent,
    more: { BowelSymptomsMedication: [], Comments: 'Easy' },
    moreSent: { BOWEL_SYMPTOMS_MEDICATION: [], COMMENTS: 'Easy' },
  },
  {
    ...irrigation(irrigationWithMedication),
    unanswered: [1, 2, 3, 4, 5, 7],
    required: { ...evacuation, TrackingMedication: 'NotInThisApp' },
    requiredSent: { ...evacuationSent, TRACKING_MEDICATION: 'NOT_IN_THIS_APP' },
    more: { BowelSymptomsMedication: medicines },
    moreSent: { BOWEL_SYMPTOMS_MEDICATION: ['SOFTENERS', 'OSMOTIC_LAXATIVES'] },
  },
];

const recorded = ({ state }: TestPhone) =>
  [...involuntaryEventRecords.listIn(state()), ...transanalIrrigationRecords.listIn(state())].map(
    ({ id, type, responses }) => ({ id, type, responses }),
  );

test('whatever is recorded without a network reaches the clinic once, in order, with all answers', async () => {
  const phone = await openTestPhone(clinic, 'offline');
  await phone.signIn('everything@example.org');
  clinic.faults.push({ path: '*', cut: 'before' });
  for (const { form, request, unanswered, required, more } of kinds) {
    const messages = [...form.questionResponsesValidator.getErrors(new Map()).values()];
    expect(messages).toEqual(unanswered.map((number) => `Question ${number} was not answered`));
    expect(() => request({})).toThrow('Invalid responses for');
    phone.dispatch(request(required));
    phone.dispatch(request({ ...required, ...more }));
  }
  const created = ['involuntaryEvents_EventCreated', 'pelvicDuradu_TaiCreated'];
  expect(analytics.events.map(({ name }) => name).slice(-8)).toEqual(
    created.flatMap((name) => Array(4).fill(name)),
  );
  const before = recorded(phone);
  phone.end();

  clinic.faults.splice(0, 1, { path: '*/involuntary-events', status: 500, times: 3 });
  const restarted = await openTestPhone(clinic, 'offline');
  await restarted.settle();
  expect(recorded(restarted)).toEqual(before);
  await restarted.pass(20);
  const sent = clinic.journal.filter(
    ({ path, status }) => /involuntary-events|irrigations/.test(path) && status === 201,
  );
  expect(sent.map(({ body }) => body)).toEqual(
    kinds.flatMap(({ requiredSent, moreSent }) =>
      [requiredSent, { ...requiredSent, ...moreSent }].map((responses) =>
        expect.objectContaining({ responses }),
      ),
    ),
  );
  restarted.end();
});

test('the clinic decides what is offered, and the medicines which irrigation', async () => {
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  const phone = await openTestPhone(clinic, 'offered');
  const { options } = clinic.account('irrigation@example.org').patient;
  const offered = async () => {
    phone.dispatch(authenticationActions.automaticLogin.request());
    await phone.settle();
    const { involuntaryEvents: symptoms, transanalIrrigations: irrigations } = phone.state();
    return [...symptoms.available, ...irrigations.available];
  };
  options['INVOLUNTARY-EVENT:OF-A-LATER-VERSION'] = {};
  await phone.signIn('irrigation@example.org');
  expect(await offered()).toEqual([bowelSymptoms.type, irrigationWithoutMedication.type]);
  expect(log).toHaveBeenCalledWith('❓ No type is registered for OF-A-LATER-VERSION');
  options['MEDICATION:DMD'] = {};
  expect(await offered()).toEqual([bowelSymptoms.type, irrigationWithMedication.type]);
  delete options['PELVIC-DURADU:TRANSANAL-IRRIGATION'];
  expect(await offered()).toEqual([bowelSymptoms.type]);
  phone.end();
});

function damageOne({ database }: TestPhone, type: RecordClass<object>) {
  const [first] = database.objects(type);
  database.write(() => database.update(throwIfUndefined(first), { type: 'OF-A-LATER-VERSION' }));
}

test('a damaged record hides no other, and a symptom is told from the moment that was meant', async () => {
  const phone = await openTestPhone(clinic, 'travelling');
  await phone.signIn('everything@example.org');
  phone.travelTo('Europe/Paris');
  for (const { request, required } of kinds) phone.dispatch(request(required));
  const kept = recorded(phone);
  damageOne(phone, StoredInvoluntaryEvent);
  damageOne(phone, StoredTransanalIrrigation);
  phone.end();

  clinic.faults.push({ path: '*', cut: 'before' });
  reporting.reports.length = 0;
  const restarted = await openTestPhone(clinic, 'travelling');
  restarted.travelTo('America/New_York');
  vi.setSystemTime('2024-03-05T13:00Z');
  await restarted.settle();
  expect(recorded(restarted)).toHaveLength(kept.length - 2);
  for (const { load } of [involuntaryEventRecords, transanalIrrigationRecords]) {
    restarted.dispatch(load.request('all'));
  }
  expect(recorded(restarted)).toHaveLength(kept.length - 2);
  expect(reporting.reports).toHaveLength(2);
  const [event] = involuntaryEventRecords.listIn(restarted.state());
  expect(event && formatDate(whenItHappened(event), StandardDateFormat.RelativeToNow)).toBe(
    '2 hours ago',
  );
  restarted.end();
});
