import { openTestPhone, type TestPhone } from '@ql/application/testing';
import { startClinic, type Clinic } from '@ql/clinic';
import { registerExternalApp } from '@ql/domain/external-apps';
import { analytics } from '@ql/platform/analytics/memory';
import { appState } from '@ql/platform/app-state/memory';
import { links } from '@ql/platform/links/memory';
import { reporting } from '@ql/platform/reporting/memory';
import { commonActions } from '@ql/state/products';
import { externalAppsActions } from '@ql/state/external-apps';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';

import { todayCardReducer, type TodayCardModel } from '../today';
import { externalAppsFrontendSaga } from '.';
import { launchAddress } from './addresses';

const PINCHLY = 'PINCHLY-CONNECT';
const ADDRESS = 'pinchly://';

let clinic: Clinic;
let phone: TestPhone;
let cards: readonly TodayCardModel[];

beforeAll(async () => {
  registerExternalApp({
    id: PINCHLY,
    name: 'Pinchly Connect',
    description: '',
    icon: { uri: '' },
    urlScheme: 'pinchly',
    bundleId: '',
    storeLink: { ios: 'https://ios.example', android: 'https://android.example' },
  });
  clinic = await startClinic();
  phone = await openTestPhone(clinic, 'external-apps', {
    externalApps: { run: externalAppsFrontendSaga },
  });
  phone.store.injectReducer('todayCards', (slice, action) => {
    const next = todayCardReducer(slice, action);
    cards = next.current;
    return next;
  });
  await phone.signIn('everything@example.org');
});

afterAll(async () => {
  phone.end();
  await clinic.stop();
});

beforeEach(async () => {
  links.opened.length = 0;
  links.openable.clear();
  await assign('QUENLOW', PINCHLY);
});

async function assign(...appsWithAccessTo: readonly string[]) {
  const { assignedProducts, assignedProductOptions: options } = phone.state().common;
  if (!options) throw new Error('Nothing is assigned');
  phone.dispatch(
    commonActions.loadAssignedProductsAndOptions.success({
      assignedProducts,
      newProducts: [],
      options: { ...options, appsWithAccessTo },
    }),
  );
  await phone.settle();
}

async function returnLater() {
  appState.moveTo('background');
  appState.moveTo('front');
  await phone.settle();
}

async function launch(deepLink?: string) {
  const { request } = externalAppsActions.launchExternalApp;
  phone.dispatch(request({ appPlatformIdentifier: PINCHLY, ...(deepLink && { deepLink }) }));
  await phone.settle();
}

const titles = () => cards.map(({ title }) => title);

test.each([
  [['QUENLOW', PINCHLY, 'PINCHLY-FOR-MEN'], [PINCHLY], ['Install Pinchly Connect']],
  [['QUENLOW'], [], []],
  [[], [], []],
])('with access to %j the patient may use %j', async (assigned, available, shown) => {
  await assign(...assigned);
  expect(phone.state().externalApps.available).toEqual(available);
  expect(titles()).toEqual(shown);
});

test('a companion is noticed that was installed or removed while the patient was away', async () => {
  links.openable.add(ADDRESS);
  await returnLater();
  expect(titles()).toEqual([]);
  await launch();
  expect(links.opened).toEqual(['pinchly://?utm_source=QUENLOW&utm_medium=app']);
  expect(analytics.events.at(-1)).toMatchObject({ name: 'externalApps_ExternalAppLaunched' });

  links.openable.clear();
  await returnLater();
  expect(titles()).toEqual(['Install Pinchly Connect']);
  await launch();
  expect(links.opened).toHaveLength(1);
  expect(reporting.reports.at(-1)?.error.message).toContain('is not installed');
});

test.each([
  ['Package not found', 0],
  ['The scheme is not declared', 1],
])('a look that fails with "%s" finds nothing', async (message, reports) => {
  reporting.reports.length = 0;
  vi.spyOn(links, 'canOpen').mockRejectedValueOnce(new Error(message));
  await returnLater();
  expect(phone.state().externalApps.installed).toEqual([]);
  expect(reporting.reports).toHaveLength(reports);
});

test('what a deep link brings along comes first', () => {
  expect(launchAddress('pinchly', 'QUENLOW', 'plan/view?utm_medium=mail&day=a%20b')).toBe(
    'pinchly://plan/view?utm_medium=app&day=a%20b&utm_source=QUENLOW',
  );
});
