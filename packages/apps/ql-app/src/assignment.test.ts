import { modulesLeftOut, openTestPhone } from '@ql/application/testing';
import { startClinic } from '@ql/clinic';
import type { ModuleFlag } from '@ql/core/build-configuration';
import { registerAssessmentType } from '@ql/domain/assessments';
import { registerDiaryType } from '@ql/domain/diaries';
import { registerExternalApp } from '@ql/domain/external-apps';
import { registerInvoluntaryEventType } from '@ql/domain/involuntary-events';
import { registerMeasurementType } from '@ql/domain/measurements';
import { registerTrackingDiaryType } from '@ql/domain/tracking-diaries';
import { registerTransanalIrrigationType } from '@ql/domain/transanal-irrigations';
import { authenticationActions } from '@ql/state/sign-in';
import type { RootState } from '@ql/state/store';
import { expect, test } from 'vitest';

import { catalogue } from './catalogue';
import { qLAppSaga } from './episodes';

catalogue.assessments.forEach(registerAssessmentType);
catalogue.diaries.forEach((_, type) => registerDiaryType(type));
catalogue.externalApps.forEach(registerExternalApp);
catalogue.involuntaryEvents.forEach((_, type) => registerInvoluntaryEventType(type));
catalogue.measurements.forEach((_, type) => registerMeasurementType(type));
catalogue.trackingDiaries.forEach((_, type) => registerTrackingDiaryType(type));
catalogue.transanalIrrigations.forEach((_, type) => registerTransanalIrrigationType(type));

type Feature = ModuleFlag | 'diaries';

const offers: readonly (readonly [Feature, (state: RootState) => unknown])[] = [
  ['assessments', ({ assessments }) => assessments.available?.length],
  ['diaries', ({ diaries }) => diaries.available?.length],
  ['episodes', ({ episodes }) => episodes.config],
  ['externalApps', ({ externalApps }) => externalApps.available.length],
  ['goals', ({ goals }) => goals.available],
  ['involuntaryEvents', ({ involuntaryEvents }) => involuntaryEvents.available.length],
  ['measures', ({ measures }) => measures.available.length],
  ['medication', ({ medication }) => medication.available],
  ['mentalDuradu', ({ mentalDuradu }) => mentalDuradu.cbtSymptomTrackersAvailable],
  ['messages', ({ message }) => message.availability !== 'Disabled'],
  ['trackingDiaries', ({ trackingDiaries }) => trackingDiaries.available.length],
  ['transanalIrrigation', ({ transanalIrrigations }) => transanalIrrigations.available.length],
];
const all = offers.map(([feature]) => feature);

test('the sample clinic offers whatever this edition can record', async () => {
  const clinic = await startClinic();
  const phone = await openTestPhone(clinic, 'sample');
  await phone.signIn('everything@example.org');
  const { assessments, diaries, involuntaryEvents, measures } = phone.state();
  const offered = [assessments, diaries, involuntaryEvents, measures].flatMap(
    ({ available = [] }) => available.map(({ key }) => key),
  );
  const known = [
    ...catalogue.assessments,
    ...catalogue.diaries.keys(),
    ...catalogue.involuntaryEvents.keys(),
    ...catalogue.measurements.keys(),
  ];
  expect(known.map(({ key }) => key).filter((key) => !offered.includes(key))).toEqual([]);
  phone.end();
  await clinic.stop();
});

test('a feature is offered while the clinic assigns it and the build has its module', async () => {
  const clinic = await startClinic();
  const { patient } = clinic.account('everything@example.org');
  const { options } = patient;
  const open = () => openTestPhone(clinic, 'offered', { episodes: { run: qLAppSaga } });
  let phone = await open();
  await phone.signIn('everything@example.org');
  const offered = async () => {
    phone.dispatch(authenticationActions.automaticLogin.request());
    await phone.settle();
    return offers.flatMap(([feature, offer]) => (offer(phone.state()) ? feature : []));
  };

  expect(await offered()).toEqual(all);
  patient.options = {};
  expect(await offered()).toEqual([]);
  patient.options = options;
  expect(await offered()).toEqual(all);
  phone.end();

  for (const feature of all) if (feature !== 'diaries') modulesLeftOut.add(feature);
  phone = await open();
  expect(await offered()).toEqual(['diaries']);
  phone.end();
  await clinic.stop();
});
