import { knownMedicine, startClinic } from '@ql/clinic';
import { boundClock } from '@ql/core/container';
import { ZonedDateTime } from '@ql/core/dates';
import { throwIfUndefined } from '@ql/core/errors';
import { registerAssessmentType } from '@ql/domain/assessments';
import { createAdministration, registerProductsDataFetch } from '@ql/domain/medication';
import { StoredEpisode } from '@ql/persistence/episodes';
import { StoredMedicinalProduct } from '@ql/persistence/medication';
import { reporting } from '@ql/platform/reporting/memory';
import { larsAssessmentType } from '@ql/questionnaires/lars';
import { completedEpisodesSelector, episodesActions } from '@ql/state/episodes';
import { medicationActions } from '@ql/state/medication';
import { expect, test, vi } from 'vitest';

import { answerQuestionnaire, openTestPhone, type TestPhone } from '../testing';

const USERNAME = 'everything@example.org';

const texts = { title: '', body: '', startButton: '' };
const config = {
  term: { title: 'flares', singular: 'flare' },
  intro: texts,
  sections: { requirements: texts, optionals: texts },
  requirements: [{ module: 'assessments', identifier: 'LARS-SCORE', multiple: false }],
  optionals: [{ module: 'medication', identifier: 'Administration', multiple: true }],
} as const;

function takeDose({ database, dispatch }: TestPhone): string {
  const [product] = database.objects(StoredMedicinalProduct);
  const medicinalProduct = throwIfUndefined(product).toDomainObject();
  const takenAt = ZonedDateTime.now(boundClock());
  const administration = createAdministration({ recordedAt: takenAt, takenAt, medicinalProduct });
  dispatch(medicationActions.recordAdhocAdministration.request({ administration, name: '' }));
  return administration.id;
}

/** A questionnaire and two doses belong to it; one of them the patient has chosen twice. */
function reportFlare(phone: TestPhone) {
  const { dispatch, state } = phone;
  const reportedAt = ZonedDateTime.now(boundClock());
  dispatch(episodesActions.loadConfig(config));
  const earlierDose = takeDose(phone);
  const report = { id: 'flare', reportedAt, startedAt: reportedAt, related: [] };
  dispatch(episodesActions.startEpisode(report));
  // Withdrawn meanwhile.
  dispatch(episodesActions.loadConfig(undefined));
  answerQuestionnaire(phone, larsAssessmentType);
  takeDose(phone);
  for (const id of ['link', 'again']) {
    const link = { id, type: 'administration', linkType: 'optional' } as const;
    dispatch(episodesActions.addRelated({ ...link, relatedId: earlierDose }));
  }
  const { related } = throwIfUndefined(state().episodes.active);
  dispatch(episodesActions.finishEpisode.request({ ...report, related }));
}

test('a flare and all that belongs to it arrive once, whatever happens on the way', async () => {
  registerAssessmentType(larsAssessmentType);
  registerProductsDataFetch(() => [{ identity: knownMedicine, name: 'Cream' }]);
  const clinic = await startClinic();
  const phone = await openTestPhone(clinic, 'flare');
  await phone.signIn(USERNAME);
  await phone.pass(1);
  clinic.faults.push({ path: '*', cut: 'before' });
  reportFlare(phone);
  await phone.pass(5);
  phone.database.write(() =>
    phone.database.create(StoredEpisode, { id: 'broken', startedAt: 'then', reportedAt: 'later' }),
  );
  phone.end();

  clinic.faults.length = 0;
  reporting.reports.length = 0;
  clinic.faults.push({ path: '*/episodes', status: 500, times: 3 });
  const restarted = await openTestPhone(clinic, 'flare');
  const { database } = restarted;
  const create = database.create.bind(database);
  const refuseOnce = vi.spyOn(database, 'create').mockImplementation((type, values, mode) => {
    if ('itemType' in values && values.itemType === 'Episode_RelatedData') {
      refuseOnce.mockRestore();
      throw new Error('database or disk is full');
    }
    create(type, values, mode);
  });
  await restarted.pass(40);

  const sent = clinic.journal
    .filter(({ method, status = 0 }) => method !== 'GET' && status >= 200 && status < 300)
    .flatMap(
      ({ path }) => /completed-assessments|administrations|episodes(?:\/.*)?$/.exec(path) ?? [],
    );
  expect(sent).toEqual([
    'administrations',
    'completed-assessments',
    'administrations',
    'episodes',
    ...Array.from({ length: 3 }, () => expect.stringMatching(/^episodes\//)),
  ]);
  expect(completedEpisodesSelector(restarted.state())).toMatchObject([{ id: 'flare' }]);
  const reports = reporting.reports.map(({ error }) => error.message);
  expect(reports.filter((message) => !message.includes('(500)'))).toEqual([
    expect.stringContaining("Text 'then' could not be parsed"),
    'database or disk is full',
  ]);
  restarted.end();
  await clinic.stop();
});
