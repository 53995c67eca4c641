import { apiClientFactories } from '@ql/api/clients';
import type { Clinic } from '@ql/clinic';
import { getVeskBuildConfiguration } from '@ql/core/build-configuration';
import {
  COMMON_TYPES,
  Container,
  CORE_TYPES,
  getGlobalContainer,
  setGlobalContainer,
} from '@ql/core/container';
import { Clock, ZoneId } from '@ql/core/dates';
import { HTTPURL } from '@ql/core/errors';
import { openVeskRealm } from '@ql/persistence/database';
import { appInfoActions } from '@ql/state/app-info';
import { authenticationActions } from '@ql/state/sign-in';
import type { RootState } from '@ql/state/store';
import type { Action } from 'redux';
import { vi } from 'vitest';

import {
  applicationSagas,
  createVeskApplicationBindings,
  getSagaDependencies,
  initialiseReduxStore,
  runSideBySide,
} from '../start-up';

/** The build's keys, with the addresses of this clinic. */
function configurationFor(clinic: Clinic) {
  const build = getVeskBuildConfiguration();
  const url = (...address: Parameters<Clinic['address']>) =>
    new HTTPURL(clinic.address(...address));
  return {
    ...build,
    quarro: { ...build.quarro, apiUrl: url('identity', '/api') },
    quenlowPlatform: {
      ...build.quenlowPlatform,
      apiUrl: url('patient', '/api'),
      duraduCheckUrl: url('patient', '/api/duradu'),
    },
  };
}

/**
 * The application without its screens: real store, workflows, database and requests, and phone
 * services in memory. Time stands still until it is let pass. A phone with the same name goes on
 * with what an earlier one has stored.
 */
export async function openTestPhone(clinic: Clinic, name: string) {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] });
  const container = new Container();
  setGlobalContainer(container);
  container.bind(COMMON_TYPES.Clock, Clock.system(ZoneId.of('Europe/London')));
  container.bind(COMMON_TYPES.VeskBuildConfiguration, configurationFor(clinic));
  const realm = await openVeskRealm(undefined, name);
  container.bind(CORE_TYPES.Realm, realm);
  initialiseReduxStore();
  createVeskApplicationBindings(container, {
    platformIdentifier: 'QUENLOW',
    buildTimestamp: '2026-01-01T00:00Z',
    apiClientFactories,
  });
  const store = getGlobalContainer().get(CORE_TYPES.ReduxStore);
  const task = container.get(COMMON_TYPES.SagaMiddleware).run(function* workflows() {
    yield* runSideBySide(applicationSagas, getSagaDependencies(container));
  });
  store.dispatch(appInfoActions.appInitialised());

  /** Waits for what needs no time on the phone, such as an answer of the clinic. */
  const until = <Value>(select: (state: RootState) => Value) =>
    vi.waitUntil(() => select(store.getState()), { timeout: 5000, interval: 5 });

  return {
    realm,
    dispatch: (action: Action) => void store.dispatch(action),
    state: () => store.getState(),
    until,
    async signIn(username: string) {
      await until(({ authentication }) => authentication.initialAuthenticationCheckPerformed);
      const credentials = { username, password: clinic.password };
      store.dispatch(authenticationActions.manualLogin.request(credentials));
      return until(({ authentication }) => authentication.jwt);
    },
    /** One second after the other, so that whoever waits gets its turn. */
    async pass(seconds: number) {
      for (let second = 0; second < seconds; second++) await vi.advanceTimersByTimeAsync(1000);
    },
    end() {
      task.cancel();
      realm.close();
    },
  };
}
