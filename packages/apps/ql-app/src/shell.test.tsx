import { linkingFrontendSaga } from '@ql/application/links';
import { openTestPhone, type TestPhone } from '@ql/application/testing';
import { startClinic, type Clinic } from '@ql/clinic';
import { boundClock, FRONTEND_TYPES, getGlobalContainer } from '@ql/core/container';
import { ZonedDateTime } from '@ql/core/dates';
import { throwIfUndefined } from '@ql/core/errors';
import { registerAssessmentType } from '@ql/domain/assessments';
import { registerExternalApp } from '@ql/domain/external-apps';
import { registerMeasurementType } from '@ql/domain/measurements';
import { registerHelp } from '@ql/frontend/information-cards';
import { onlyQuestions } from '@ql/domain/questions';
import { registerMeasurementLook, weight } from '@ql/frontend/measurements';
import { getNavigationContainerRef, routing } from '@ql/frontend/navigation';
import { injectionDiary } from '@ql/frontend/tracking-diaries';
import { createApp, frontendSagas } from '@ql/frontend/start-up';
import { analytics } from '@ql/platform/analytics/memory';
import { device } from '@ql/platform/device/memory';
import { alert } from '@ql/platform/dialogs/memory';
import { links } from '@ql/platform/links/memory';
import { reporting } from '@ql/platform/reporting/memory';
import { larsAssessmentType } from '@ql/questionnaires/lars';
import { appInfoActions } from '@ql/state/app-info';
import { assessmentActions } from '@ql/state/assessments';
import { episodesActions } from '@ql/state/episodes';
import { externalAppsActions } from '@ql/state/external-apps';
import { linkingActions } from '@ql/state/links';
import { authenticationActions } from '@ql/state/sign-in';
import { symptomTrackerActions, symptomTrackerRecords } from '@ql/state/symptom-trackers';
import { trackingDiariesActions } from '@ql/state/tracking-diaries';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';

import { catalogue } from './catalogue';
import { edition } from './edition';

let clinic: Clinic;
let phone: TestPhone;

const settle = () => act(() => phone.settle());

async function press(name: string) {
  fireEvent.click(screen.getByRole('button', { name }));
  await settle();
}

async function signIn() {
  await phone.signIn('lars@example.org');
  await settle();
  if (screen.queryByRole('button', { name: 'Continue' })) await press('Continue');
}

/** The screens that lie on the current tab, and what covers them. */
function openScreens() {
  const [main, ...modals] = getNavigationContainerRef().getRootState()?.routes ?? [];
  const tabs = main?.state;
  const tab = tabs?.routes[tabs.index ?? 0];
  return [...(tab?.state?.routes ?? []), ...modals].map(({ name }) => name);
}

const screens = () => routing(getNavigationContainerRef());

async function go(step: () => void) {
  act(step);
  await settle();
}

beforeAll(async () => {
  clinic = await startClinic();
  catalogue.assessments.forEach(registerAssessmentType);
  catalogue.externalApps.forEach(registerExternalApp);
  catalogue.informationCards.forEach(registerHelp);
  registerMeasurementType(weight.type);
  registerMeasurementLook(weight.type, weight.look);
  phone = await openTestPhone(clinic, 'shell', {
    ...frontendSagas,
    links: {
      run: (dependencies) => linkingFrontendSaga({ ...dependencies, linkHandlers: edition.links }),
    },
  });
  getGlobalContainer().bind(FRONTEND_TYPES.QuickLinkButtons, edition.quickLinks);
  getGlobalContainer().bind(FRONTEND_TYPES.Theme, edition.theme);
  getGlobalContainer().bind(FRONTEND_TYPES.Charts, () => catalogue.assessmentCharts, 'assessments');
  const App = createApp(edition);
  render(<App />);
  await settle();
  await signIn();
});

afterAll(async () => {
  phone.end();
  await clinic.stop();
});

beforeEach(async () => {
  await go(() => screens().navigate('HomeTab', { screen: 'Quenlow_Today' }));
  reporting.reports.length = 0;
});

test.each<[string, () => void, readonly string[]]>([
  ['push', () => screens().push('Messages_List'), ['Goals_List', 'Goals_View', 'Messages_List']],
  ['replace', () => screens().replace('Messages_List'), ['Goals_List', 'Messages_List']],
  ['navigate to an open screen', () => screens().navigate('Goals_List'), ['Goals_List']],
  ['navigate to the tab', () => screens().navigate('HomeTab', { screen: 'Quenlow_Today' }), []],
])('%s closes a modal first', async (_, open, expected) => {
  await go(() => screens().push('Goals_List'));
  await go(() => screens().push('Goals_View', { id: 'a' }));
  await go(() => screens().push('Goals_AddAmend'));
  await go(open);
  expect(openScreens()).toEqual(['Quenlow_Today', ...expected]);
});

test('the way back to a screen by its key', async () => {
  await go(() => screens().push('Medication_List'));
  const key = getNavigationContainerRef().getCurrentRoute()?.key ?? '';
  await go(() => screens().push('Goals_List'));
  await go(() => screens().push('Goals_View', { id: 'a' }));
  await go(() => screens().returnTo(key));
  expect(openScreens()).toEqual(['Quenlow_Today', 'Medication_List']);
});

test('analytics hears which screens are seen, not what patients wrote', async () => {
  analytics.screens.length = 0;
  analytics.events.length = 0;
  const words = { name: 'Trembling', situation: 'In public', instructions: 'Breathe' };
  await go(() => screens().push('MentalDuradu_StartSymptomTracker', words));
  await go(() => screens().push('Messages_Send', { replySubject: 'My blood test' }));
  await go(() => screens().push('Goals_View', { id: 'a' }));
  expect(analytics.screens).toEqual([
    { screen_name: 'MentalDuradu_StartSymptomTracker' },
    { screen_name: 'Messages_Send' },
    { screen_name: 'Goals_View', id: 'a' },
  ]);
  expect(JSON.stringify(analytics.events)).not.toMatch(/Trembling|public|Breathe|blood/);
});

const openLink = (address: string) =>
  go(() => phone.dispatch(linkingActions.open.request(address)));

const startQuestionnaire = () => openLink('assessments/LARS-SCORE/start');

const answer = (title: string) => go(() => alert.shown.at(-1)?.press(title));

test('a screen that asks before it closes decides on the links that come meanwhile', async () => {
  await startQuestionnaire();
  const answering = openScreens();
  await openLink('goals/list');
  await openLink('messages/list');
  await answer('Cancel');
  expect(openScreens()).toEqual(answering);

  await openLink('goals/list');
  await openLink('messages/list');
  await answer('Ok');
  expect(openScreens().at(-1)).toBe('Messages_List');
  await go(() => screens().goBack());
  expect(openScreens()).toEqual(['Quenlow_Today']);

  await startQuestionnaire();
  await openLink('messages/list');
  await go(() => phone.dispatch(authenticationActions.logout.request()));
  await signIn();
  await answer('Ok');
  expect(openScreens()).toEqual(['Quenlow_Today']);
});

test('a link takes no form with something in it unasked, and opens nothing above itself', async () => {
  await openLink('goals/list');
  await go(() => screens().push('Goals_AddAmend'));
  fireEvent.change(screen.getByLabelText('Goal name'), { target: { value: 'Walk' } });
  const writing = openScreens();
  await openLink('goals/list');
  expect(openScreens()).toEqual(writing);
  await openLink('messages/list');
  await answer('Cancel');
  expect(openScreens()).toEqual(writing);
  await openLink('messages/list');
  await answer('Ok');
  expect(openScreens()).toEqual(['Quenlow_Today', 'Goals_List', 'Messages_List']);

  await go(() => screens().goBack());
  await go(() => screens().push('Goals_AddAmend'));
  await openLink('goals/list');
  expect(openScreens()).toEqual(['Quenlow_Today', 'Goals_List']);
});

async function answerQuestionnaire() {
  await startQuestionnaire();
  for (const question of onlyQuestions(new larsAssessmentType.assessment().questions)) {
    const choice = question.kind === 'multipleChoice' && question.choices[0];
    if (!choice) continue;
    phone.dispatch(assessmentActions.addResponse(question.respond(choice.value)));
    await press('Next');
    // The next page must have come to rest.
    await act(() => phone.pass(1));
  }
}

const goal = { suggestedGoalTitle: 'Walk', suggestedGoalTasks: ['After lunch'] };
const schedule = { key: larsAssessmentType.key };
const symptom = { name: 'Worry', situation: 'At work' };

async function weigh() {
  await go(() => screens().push('Measures_RecordMeasurement', { type: 'WEIGHT' }));
  fireEvent.change(screen.getByLabelText('Kilograms'), { target: { value: '75' } });
}

async function observe() {
  const whenStarted = ZonedDateTime.now(boundClock());
  phone.dispatch(symptomTrackerActions.startCbtSymptomTracker.request({ ...symptom, whenStarted }));
  const [tracker] = symptomTrackerRecords.listIn(phone.state());
  const params = { symptomTrackerId: throwIfUndefined(tracker).id };
  await go(() => screens().push('MentalDuradu_RecordSymptomObservation', params));
  fireEvent.change(screen.getByRole('slider'), { target: { value: '7' } });
}

async function reportFlare() {
  const reportedAt = ZonedDateTime.now(boundClock());
  const flare = { id: 'flare', reportedAt, startedAt: reportedAt, related: [] };
  const text = { title: '', body: '', startButton: '' };
  phone.dispatch(
    episodesActions.loadConfig({
      term: { title: 'flares', singular: 'flare' },
      intro: text,
      sections: { requirements: text, optionals: text },
      requirements: [],
      optionals: [],
    }),
  );
  phone.dispatch(episodesActions.startEpisode(flare));
  await go(() => screens().push('Episodes_Report'));
}

test.each([
  ['questionnaire', answerQuestionnaire, 'Complete'],
  ['goal', () => go(() => screens().push('Goals_AddAmend', goal)), 'Add goal', 'Confirm add goal'],
  ['schedule', () => go(() => screens().push('Assessments_Schedule', schedule)), 'Set schedule'],
  ['weight', weigh, 'Record', 'Confirm'],
  ['symptom', () => go(() => screens().push('MentalDuradu_StartSymptomTracker', symptom)), 'Done'],
  ['rated symptom', observe, 'Done'],
  ['flare', reportFlare, 'Report flare'],
])('a %s stays open until it is stored', async (_, open, button, confirmation?: string) => {
  await open();
  const before = openScreens();
  const submit = async () => {
    await press(button);
    if (confirmation) await answer(confirmation);
  };
  vi.spyOn(phone.database, 'write').mockImplementationOnce(() => {
    throw new Error('The disk is full');
  });
  await submit();
  expect(alert.shown.at(-1)?.title).toBe('Oh dear');
  expect(openScreens()).toEqual(before);
  await submit();
  expect(openScreens()).not.toContain(before.at(-1));
});

test('a link that is opened while nobody is signed in waits for the tabs, each time', async () => {
  for (const [address, name] of [
    ['qldev://messages/list?utm_source=letter', 'Messages_List'],
    ['goals/list', 'Goals_List'],
  ] as const) {
    await go(() => phone.dispatch(authenticationActions.logout.request()));
    await openLink(address);
    screen.getByLabelText('Email');
    await signIn();
    expect(openScreens()).toEqual(['Quenlow_Today', name]);
  }
  expect(reporting.reports).toEqual([]);
});

test('the login warns of a device without its protections, until somebody is signed in', async () => {
  await go(() => phone.dispatch(authenticationActions.logout.request()));
  vi.spyOn(device, 'isRooted').mockResolvedValueOnce(true);
  await go(() => phone.dispatch(appInfoActions.refresh.request()));
  screen.getByText('You appear to be using an insecure device');
  await signIn();
  expect(openScreens()).toEqual(['Quenlow_Today']);
});

test('a screen that breaks is reported once and can be left', async () => {
  await go(() => screens().push('Common_InformationCard', { informationCardConfigId: 'Unknown' }));
  screen.getByText('Oops, something went wrong');
  expect(reporting.reports.map(({ error }) => error.message)).toEqual([
    'No InformationCardScreenConfig for Unknown',
  ]);
  await press('Go back');
  fireEvent.click(screen.getByRole('tab', { name: /Library/ }));
  await settle();
  expect(openScreens()).toEqual(['Content_ViewLibrary']);
});

test('the companion opens once, until the patient has been there', async () => {
  await go(() => phone.dispatch(externalAppsActions.availabilityChanged(['PINCHLY-CONNECT'])));
  const button = screen.getByRole('button', { name: 'Pinchly Connect' });
  analytics.events.length = 0;
  const pressTwice = async () => {
    fireEvent.click(button);
    fireEvent.click(button);
    await settle();
    expect(openScreens()).toEqual(['Quenlow_Today', 'MyApps_List']);
  };
  await pressTwice();
  await go(() => screens().goBack());
  await pressTwice();
  expect(analytics.events.filter(({ name }) => name === 'quickLinks_ButtonTapped')).toHaveLength(4);
});

test('the injection diary has its quick links, whether the clinic still offers it or not', async () => {
  const { type } = injectionDiary;
  const now = ZonedDateTime.now(boundClock());
  const diary = { id: 'a', type, whenStarted: now.toLocalDate(), whenCreated: now, plans: [] };
  expect(screen.queryByRole('button', { name: 'Missed' })).toBeNull();
  await go(() => phone.dispatch(trackingDiariesActions.startDiary.success(diary)));
  for (const offered of [[type], []]) {
    await go(() => phone.dispatch(trackingDiariesActions.availabilityChanged(offered)));
    screen.getByRole('button', { name: 'Missed' });
  }
});

const noHandler = (path: string) => `No LinkHandler could handle in-app URL "${path}"`;

test.each<[string, unknown]>([
  ['assessments/LARS-SCORE/amend-schedule', { name: 'Assessments_Schedule', key: 'LARS-SCORE' }],
  ['assessments/UNKNOWN/amend-schedule', 'This questionnaire is not available to you'],
  ['common/clinic-info', { name: 'User_MyAccount', scrollToSection: 'CLINIC' }],
  ['diaries/UNKNOWN/open', expect.stringMatching(/^Diary type \[UNKNOWN\] not registered/)],
  ['user/feedback/email', expect.stringMatching(/^mailto:feedback@.*subject=Feedback%20about/)],
  ['goals/list', { name: 'Goals_List' }],
  ['user/installation-id/view', expect.stringMatching(/^Your installation ID is: /)],
  ['user/media-consent/YOUTUBE/manage', { name: 'Content_YouTubePlaybackConsent' }],
  ['user/media-consent/radio/manage', 'Unsupported media service radio'],
  [
    'medication/schedule/s/pending-administrations',
    expect.objectContaining({ name: 'Medication_PendingAdministrations', scheduleId: 's' }),
  ],
  [
    'medication/schedule/s/pending-administrations/r',
    expect.objectContaining({ scheduleId: 's', reminderId: 'r' }),
  ],
  ['messages/list', { name: 'Messages_List' }],
  ['notifications/troubleshooter/view', { name: 'Notifications_Troubleshooter' }],
  ['messages/m/open', { name: 'Messages_ViewMessage', id: 'm' }],
  ['measurements/m/record-measurement', 'This measurement is not available to you'],
  ['assessments/UNKNOWN/start', 'This questionnaire is not available to you'],
  ['user/tech-support/email', expect.stringMatching(/^mailto:support@.*subject=Tech%20Support/)],
  ['common/third-party-licences/view', { name: 'Common_ThirdPartyLicences' }],
  ['basic-exercise/patient-tasks/t/view', 'This exercise plan is no longer available'],
  ['common/view-new-products', { name: 'User_MyAccount', scrollToSection: 'CLINIC' }],
  ['patient-plan/view', expect.objectContaining({ name: 'User_MyDuradu' })],
  ['programmes/p/view', 'This programme is not available to you'],
  ['tracking-diaries/t/view', 'That type of diary is not available to you'],
  ['common/warranted-environment-specification/open', expect.stringMatching(/\/devices$/)],
  ...['messages/list/', 'Messages/list', 'messages/list?x=1', 'messages//open', 'goals'].map(
    (path): [string, string] => [path, noHandler(path)],
  ),
])('the link %s', async (path, expected) => {
  alert.shown.length = 0;
  links.opened.length = 0;
  await openLink(path);
  // Some data never comes for this patient.
  await act(() => phone.pass(10));
  const { name, params } = getNavigationContainerRef().getCurrentRoute() ?? {};
  expect([
    { name, ...params },
    ...alert.shown.map(({ title }) => title),
    ...links.opened,
    ...reporting.reports.map(({ error }) => error.message),
  ]).toContainEqual(expected);
});
