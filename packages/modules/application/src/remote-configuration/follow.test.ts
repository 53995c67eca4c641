import { getBuildConfiguration } from '@ql/core/build-configuration';
import { COMMON_TYPES, Container, CORE_TYPES, setGlobalContainer } from '@ql/core/container';
import { appState } from '@ql/platform/app-state/memory';
import { remoteConfiguration } from '@ql/platform/remote-configuration/memory';
import { reporting } from '@ql/platform/reporting/memory';
import { createReduxStore } from '@ql/state/store';
import { beforeAll, expect, test } from 'vitest';

import { initialiseSentry } from '../reporting';
import { initialiseRemoteConfig } from '.';

const build = getBuildConfiguration();
const configuration = { ...build, sentry: { ...build.sentry, tracesSampleRate: 0.5 } };

const sampleRate = (trace: string) => reporting.settings?.sampleRate(trace);
const isSent = (message: string) => !reporting.settings?.isExcluded([message]);

const settings = {
  tracesSampleRate: { default: 0.2, overrides: { Login: 0 } },
  excludedEvents: [{ string: 'Offline' }, { regexp: '^Timeout \\d+' }],
};

async function publish(sentry: unknown) {
  remoteConfiguration.publish({ SENTRY: sentry });
  await new Promise((resolve) => setImmediate(resolve));
}

beforeAll(async () => {
  const container = new Container();
  setGlobalContainer(container);
  container.bind(COMMON_TYPES.BuildConfiguration, configuration);
  initialiseSentry(configuration);
  expect([sampleRate('Login'), isSent('Offline')]).toEqual([0.5, true]);
  container.bind(CORE_TYPES.ReduxStore, createReduxStore());
  await initialiseRemoteConfig();
  expect(reporting.scope['Remote config']).toMatchObject({ whenLastFetched: 'Not fetched yet' });
});

test('what is traced and reported follows what is published while the application is in front', async () => {
  expect(sampleRate('Login')).toBe(0.5);
  appState.moveTo('background');
  await publish(settings);
  expect(sampleRate('Login')).toBe(0.5);
  appState.moveTo('front');
  await publish(settings);
  expect([sampleRate('Login'), sampleRate('Today')]).toEqual([0, 0.2]);
  expect(['Offline', 'Offline again', 'Timeout 7'].map(isSent)).toEqual([false, true, false]);
});

test.each([
  ['no JSON', 'none'],
  ['a rate above 1', { ...settings, tracesSampleRate: { default: 1.5, overrides: {} } }],
  [
    'a trace without a name',
    { ...settings, tracesSampleRate: { default: 0, overrides: { '': 0 } } },
  ],
  ['a broken expression', { ...settings, excludedEvents: [{ regexp: '(' }] }],
])('%s is reported and changes nothing', async (_, sentry) => {
  reporting.reports.length = 0;
  await publish(sentry);
  expect(reporting.reports.map(({ error }) => error.message)).toEqual(['Invalid remote config']);
  expect(sampleRate('Today')).toBe(0.2);
});
