import { attachmentDeserialisers } from '@ql/api/messages';
import * as plan from '@ql/api/patient-plan';
import type { Clinic } from '@ql/clinic';
import { getBuildConfiguration, type ModuleFlag } from '@ql/core/build-configuration';
import { COMMON_TYPES, Container, CORE_TYPES, setGlobalContainer } from '@ql/core/container';
import { PhoneClock } from '@ql/core/dates';
import { HTTPURL } from '@ql/core/errors';
import { registerAttachmentSerialisationConfig } from '@ql/domain/messages';
import {
  registerFrequencySerialisationConfig,
  registerTaskSerialisationConfig,
} from '@ql/domain/patient-plan';
import { openStoredDatabase } from '@ql/persistence/database';
import { appState } from '@ql/platform/app-state/memory';
import { appInfoActions } from '@ql/state/app-info';
import { authenticationActions } from '@ql/state/sign-in';
import type { RootState } from '@ql/state/store';
import type { Action } from 'redux';
import { all } from 'typed-redux-saga';
import { inject, vi } from 'vitest';

import { analyticsSaga } from '../analytics';
import { createNotificationBindings } from '../notifications';
import {
  applicationSagas,
  createApplicationBindings,
  getSagaDependencies,
  initialiseReduxStore,
  runSideBySide,
  type SagaRow,
} from '../start-up';
import { refuseToldSecrets } from './secrets';
import { createSurroundings } from './surroundings';

declare module 'vitest' {
  interface ProvidedContext {
    patience: number;
  }
}

/** Modules that the phones of this test file lack. */
export const modulesLeftOut = new Set<ModuleFlag>();

/** The build's keys, with the addresses of this clinic. */
function configurationFor(clinic: Clinic) {
  const build = getBuildConfiguration();
  const url = (...address: Parameters<Clinic['address']>) =>
    new HTTPURL(clinic.address(...address));
  const leftOut = Object.fromEntries([...modulesLeftOut].map((flag) => [flag, false]));
  return {
    ...build,
    moduleFlags: { ...build.moduleFlags, ...leftOut },
    quarro: { ...build.quarro, apiUrl: url('identity', '/api') },
    quenlowPlatform: {
      ...build.quenlowPlatform,
      apiUrl: url('patient', '/api'),
      connectionCheckUrl: url('patient', '/api/duradu'),
    },
  };
}

/** Workflows of screens, for the tests that need them. */
export type MoreWorkflows = Readonly<Record<string, SagaRow>>;

/**
 * The application without its screens: real store, workflows, database and requests, and phone
 * services in memory (`@ql/platform/<service>/memory`). Time stands still until it is let pass. A
 * phone with the same name goes on with what an earlier one has stored; one must end before the
 * next is opened.
 */
export async function openTestPhone(clinic: Clinic, name: string, more: MoreWorkflows = {}) {
  const toFake = ['setTimeout', 'clearTimeout', 'Date'] as const;
  vi.useFakeTimers({ toFake: [...toFake], now: Date.now() });
  const surroundings = createSurroundings(name);
  const container = new Container();
  setGlobalContainer(container);
  process.env.TZ = 'Europe/London';
  container.bind(COMMON_TYPES.Clock, new PhoneClock());
  container.bind(COMMON_TYPES.BuildConfiguration, configurationFor(clinic));
  const database = await openStoredDatabase(undefined, name);
  container.bind(CORE_TYPES.Database, database);
  initialiseReduxStore();
  createApplicationBindings(container, {
    platformIdentifier: 'QUENLOW',
    buildTimestamp: '2026-01-01T00:00Z',
  });
  createNotificationBindings(container, { iconColor: 'grey', ledColor: 'purple' }, [], [], []);
  for (const [type, config] of attachmentDeserialisers) {
    registerAttachmentSerialisationConfig(type, config);
  }
  registerTaskSerialisationConfig(plan.exerciseTaskSerialisationConfig);
  registerTaskSerialisationConfig(plan.readContentTaskSerialisationConfig);
  registerTaskSerialisationConfig(plan.generalTaskSerialisationConfig);
  registerFrequencySerialisationConfig(plan.periodicFrequencySerialisationConfig);
  const store = container.get(CORE_TYPES.ReduxStore);
  const task = container.get(COMMON_TYPES.SagaMiddleware).run(function* workflows() {
    const dependencies = getSagaDependencies(container);
    const tables = [{ analytics: { run: analyticsSaga }, ...more }, applicationSagas];
    yield* all(tables.map((rows) => runSideBySide(rows, dependencies)));
  });
  store.dispatch(appInfoActions.appInitialised());

  /** Waits for what needs no time on the phone, such as an answer of the clinic. */
  async function until<Value>(select: (state: RootState) => Value): Promise<NonNullable<Value>> {
    const end = performance.now() + inject('patience');
    while (performance.now() < end) {
      const value = select(store.getState());
      if (value) return value;
      await surroundings.moment();
    }
    throw new Error(`Waited in vain for ${String(select)}`);
  }

  return {
    store,
    database,
    dispatch: (action: Action) => void store.dispatch(action),
    state: () => store.getState(),
    until,
    settle: surroundings.settle,
    signIn: async (username: string, password = clinic.password) => {
      await surroundings.settle();
      store.dispatch(authenticationActions.manualLogin.request({ username, password }));
      await surroundings.settle();
      const { jwt, error } = store.getState().authentication;
      if (!jwt) throw error;
    },
    /** One second after the other; each begins when all requests are answered. */
    pass: async (seconds: number) => {
      for (let second = 0; second < seconds; second++) {
        await surroundings.settle();
        await vi.advanceTimersByTimeAsync(1000);
      }
      await surroundings.settle();
    },
    /** For a request that hangs: time passes all the same. */
    passWhileAsking: async (seconds: number) => {
      for (let second = 0; second < seconds; second++) await vi.advanceTimersByTimeAsync(1000);
    },
    /** The application sleeps during the flight. */
    travelTo: (zone: string) => {
      appState.moveTo('background');
      process.env.TZ = zone;
      appState.moveTo('front');
    },
    /** As if the process were killed. By then it must not have told anybody a secret. */
    end: () => {
      surroundings.cutOff();
      task.cancel();
      refuseToldSecrets(clinic.password, database);
      database.close();
    },
  };
}

export type TestPhone = Awaited<ReturnType<typeof openTestPhone>>;
