import type { CORE_TYPES, getGlobalContainer } from '@ql/core/container';
import type { Reporting } from '@ql/platform/reporting';
import type { Phone } from '@ql/phone';
import type { authenticationActions } from '@ql/state/sign-in';
import { expect, vi } from 'vitest';

import { answerQuestionnaire, greeting, signIn, systems, test } from './kit';
import { stepsTo, take } from './steps';

const settings = (rate: number) => ({
  SENTRY: JSON.stringify({
    tracesSampleRate: { default: rate, overrides: {} },
    excludedEvents: [],
  }),
  ASSESSMENT_LIST_CHARTS_ENABLED: 'true',
});

interface Client {
  readonly getOptions: () => {
    readonly tracesSampler: (trace: {
      readonly name: string;
      readonly inheritOrSampleWith: (rate: number) => number;
    }) => number;
  };
}

/** The share of traces that the library for error reports keeps. */
const rateOf = (phone: Phone) => () =>
  phone
    .load<() => Client>('getClient')()
    .getOptions()
    .tracesSampler({ name: 'Login', inheritOrSampleWith: (rate) => rate });

test.for(systems)(
  '%s: what is published counts at once and after a restart, unless it is invalid',
  async (system, { storage, open }) => {
    const phone = await open(system);
    await phone.patient.see('Login');
    const report = vi.spyOn(phone.load<Reporting>('reporting'), 'captureException');
    const reports = () => report.mock.calls.map(([error]) => error.message);
    const rate = rateOf(phone);
    storage.firebase.publish(settings(0.2));
    await expect.poll(rate).toBe(0.2);

    storage.firebase.publish(settings(1.5));
    await expect.poll(reports).toEqual(['Invalid remote config']);
    phone.tell('rnfb_on_config_updated', {
      appName: '[DEFAULT]',
      resultType: 'error',
      code: 'config_update_stream_error',
      message: 'Offline',
    });
    phone.tell('appStateDidChange', { app_state: 'background' });
    storage.firebase.publish(settings(0.3));
    await phone.patient.rest();
    expect(rate()).toBe(0.2);
    phone.tell('appStateDidChange', { app_state: 'active' });
    await expect.poll(rate).toBe(0.3);
    expect(reports()).toHaveLength(1);
    phone.stop();

    await expect.poll(rateOf(await open(system))).toBe(0.3);
  },
);

test.for(systems)(
  '%s: analytics hears who does what, until the patient is signed out',
  async (system, { clinic, storage, open }) => {
    const { firebase } = storage;
    firebase.publish(settings(0));
    const first = await open(system);
    await signIn(first, clinic, 'lars@example.org');
    await answerQuestionnaire(first);
    first.stop();

    const phone = await open(system);
    await phone.patient.see(greeting);
    await take({ system, storage, phone }, ...stepsTo('Assessments_AssessmentList'));
    await phone.patient.press('LARS Score chart');
    await expect
      .poll(() => firebase.events)
      .toContainEqual({
        name: 'screen_view',
        parameters: { screen_name: 'Charts_MyCharts', initialChartId: 'LARS-SCORE' },
      });
    expect(firebase.events).toContainEqual({
      name: 'todayCards_ButtonPressed',
      parameters: expect.objectContaining({ button_label: 'Start' }),
    });
    const { personId } = clinic.account('lars@example.org').patient;
    expect(firebase.userId).toBe(personId);
    expect(firebase.userProperties.patientId).toBe(personId);

    const container = phone.load<typeof getGlobalContainer>('getGlobalContainer')();
    const store = container.get(phone.load<typeof CORE_TYPES>('CORE_TYPES').ReduxStore);
    const { logout } = phone.load<typeof authenticationActions>('authenticationActions');
    store.dispatch(logout.request());
    const cleared = { clinic: null, domain: null, patientId: null, type: null };
    await expect.poll(() => firebase.userProperties).toEqual(cleared);
    expect(firebase.userId).toBeNull();
  },
);
