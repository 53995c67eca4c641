import { startClinic, type Clinic } from '@ql/clinic';
import { LocalDate } from '@ql/core/dates';
import { BaseExtendableError, IllegalStateError, throwIfUndefined } from '@ql/core/errors';
import { ConnectionError, HttpCommunicationError, OfflineError } from '@ql/domain/communication';
import { SyncItemType, Synchronisation } from '@ql/domain/outbox';
import { FileOpenError } from '@ql/domain/files';
import { PDFGenerationError } from '@ql/domain/printing';
import {
  InsufficientAccessError,
  LoginAttemptThrottledError,
  MissingCredentialsError,
  type QuarroJWT,
} from '@ql/domain/sign-in';
import { clipboard } from '@ql/platform/clipboard/memory';
import { alert } from '@ql/platform/dialogs/memory';
import { links } from '@ql/platform/links/memory';
import { reporting } from '@ql/platform/reporting/memory';
import { hasFailed } from '@ql/state/failures';
import { filesActions } from '@ql/state/files';
import { quietly } from '@ql/state/kit';
import { messageActions } from '@ql/state/messages';
import { patientPlanActions } from '@ql/state/patient-plan';
import { authenticationActions } from '@ql/state/sign-in';
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';

import { openTestPhone, type TestPhone } from '../testing';
import { readableLines, readableText } from './readable-text';

let clinic: Clinic;
let phone: TestPhone;
let token: QuarroJWT | undefined;

beforeAll(async () => {
  clinic = await startClinic();
  phone = await openTestPhone(clinic, 'failures');
  await phone.signIn('everything@example.org');
  token = phone.state().authentication.jwt;
});

afterAll(async () => {
  phone.end();
  await clinic.stop();
});

beforeEach(() => {
  reporting.reports.length = 0;
  alert.shown.length = 0;
});

async function tell(type: string, payload: unknown) {
  phone.dispatch(Object.assign({ type }, { payload }));
  await phone.settle();
}

const LOGIN = authenticationActions.manualLogin.failure.type;
const RENEWAL = authenticationActions.automaticLogin.failure.type;
const illegal = new IllegalStateError('No such goal');

test.each<[string, unknown, { reported: boolean; shown: boolean }]>([
  ['@@goals/ADD_GOAL_FAILURE', illegal, { reported: true, shown: true }],
  ['@@goals/ADD_GOAL_FAILURE', undefined, { reported: true, shown: true }],
  ['@@goals/ADDED', illegal, { reported: true, shown: true }],
  ['@@goals/ADDED', 'a goal', { reported: false, shown: false }],
  ['@@goals/LOAD_FAILURE', new OfflineError(), { reported: false, shown: false }],
  ['@@goals/LOAD_FAILURE', new ConnectionError(''), { reported: false, shown: false }],
  ['@@goals/LOAD_FAILURE', new HttpCommunicationError('', 401), { reported: false, shown: false }],
  ['@@goals/LOAD_FAILURE', new HttpCommunicationError('', 500), { reported: true, shown: true }],
  ['@@goals/LOAD_FAILURE', new HttpCommunicationError('', 503), { reported: true, shown: false }],
  ['@@goals/LOAD_FAILURE', new BaseExtendableError('quiet'), { reported: false, shown: false }],
  ['@@x/PDF_FAILURE', new PDFGenerationError('', '1', true), { reported: true, shown: true }],
  ['@@x/PDF_FAILURE', new PDFGenerationError('', '1', false), { reported: true, shown: false }],
  [LOGIN, new InsufficientAccessError(), { reported: false, shown: false }],
  [LOGIN, new LoginAttemptThrottledError(), { reported: true, shown: false }],
  ['@@x/OTHER_FAILURE', new MissingCredentialsError(), { reported: true, shown: true }],
  [RENEWAL, new HttpCommunicationError('', 500), { reported: true, shown: false }],
  [
    '@@tracking-diary/START_DIARY_FAILURE',
    new InsufficientAccessError(),
    { reported: true, shown: false },
  ],
  [
    '@@files/OPEN_FILE_FAILURE',
    new FileOpenError('', { pathToFile: '' }),
    { reported: true, shown: false },
  ],
])('%s with %s', async (type, payload, { reported, shown }) => {
  await tell(type, payload);
  expect([reporting.reports.length, alert.shown.length]).toEqual([Number(reported), Number(shown)]);
});

test('a box opens only for what the patient has asked for', async () => {
  const { refresh } = messageActions;
  const haveFailed = () =>
    [patientPlanActions.getFromPlatform, refresh, filesActions.updateFileUploadConfiguration].map(
      (operation) => hasFailed(operation)(phone.state()),
    );
  for (const path of ['*/plan', '*/messages', '*/configuration']) {
    clinic.faults.push({ path, status: 500 });
  }
  // After each login the workflows ask for plan, messages and upload rules.
  phone.dispatch(authenticationActions.manualLogin.success(throwIfUndefined(token)));
  await phone.settle();
  expect(haveFailed()).toEqual([true, true, true]);
  phone.dispatch(quietly(refresh.request()));
  await phone.settle();
  expect([reporting.reports.length, alert.shown.length]).toEqual([4, 0]);

  phone.dispatch(refresh.request());
  await phone.settle();
  expect(alert.shown).toMatchObject([{ title: 'Oh dear' }]);

  clinic.faults.length = 0;
  phone.dispatch(refresh.request());
  await phone.settle();
  expect(haveFailed()).toEqual([true, false, true]);
});

async function press(title: string) {
  alert.shown.at(-1)?.press(title);
  await phone.settle();
}

test('a failure without an error is told apart by its row, and can be sent to support', async () => {
  const item = Object.assign(new Synchronisation(SyncItemType.Flare, 'flare-1'), {
    lastErrorMessage: 'HttpCommunicationError: Refused (409)',
    token,
  });
  await tell('@@sync/ODD_FAILURE', item);
  expect(reporting.reports).toMatchObject([
    {
      error: {
        name: 'AsyncActionFailure',
        message: '@@sync/ODD_FAILURE - HttpCommunicationError: Refused (409)',
      },
      contexts: { 'Extra exception data': { actionType: '@@sync/ODD_FAILURE', itemType: 'Flare' } },
    },
  ]);

  await press('Copy to clipboard');
  expect(clipboard.text).toMatchInlineSnapshot(`
    "(Please email this to support@example.org)
            
    <<Enter your message here, please describe what you were doing at the time and what happened>>

    ------
    Info for developers


    ------

    App: Quenlow - 1.0.0.1
    OS: Android - 16
    IP: 192.0.2.1
    Person ID: 7c1f0a52-90d4-4f5e-8a3b-51c2f0a7e101
    Clinic ID: 3e9d2c44-1b7a-4c0f-9a11-6f2d8b5e7001
    Installation ID: 8d9a7c52-3f43-4a53-9d1c-0a4f2b6c1e70

    Font Scale: 1
    User Agent: Example browser
    Battery Optimisation: Disabled

    Device Brand: Example
    Device ID: phone1
    Device Manufacturer: Example Industries
    Device Model: Phone 1

    Locales: [
      "en-GB"
    ]
    Country: GB
    Timezone: Europe/London

    DI Flags: R:false H:false D:false DS:false A:false

    ------

    Action captured: {"type":"@@sync/ODD_FAILURE","payload":{"itemType":"Flare","localId":"flare-1","statusCodeErrorCounts":{},"connectionErrorCount":0,"unknownErrorCount":0,"lastErrorMessage":"HttpCommunicationError: Refused (409)","token":"[token]"}}

    "
  `);

  await tell('@@goals/ADD_GOAL_FAILURE', illegal);
  await press('Email support');
  expect(links.opened.at(-1)).toMatch(
    /^mailto:support@example\.org\?subject=Unexpected%20error%20in%20Quenlow%20-%201\.0\.0\.1&body=%3C%3CEnter.*%0D%0AError%3A%20%5BIllegalStateError%5D%20-%20No%20such%20goal%0D%0A$/,
  );
});

test('texts for people never fail, and hold no more than people need', () => {
  const cycle: Record<string, unknown> = { amount: 12n, when: LocalDate.parse('2025-03-05') };
  cycle.self = cycle;
  const cause = new Error('Basic cGF0aWVudA==');
  cycle.error = new BaseExtendableError('refused', cause, {}, { id: '7' });
  expect(readableText(cycle)).toBe(
    '{"amount":"12","when":"2025-03-05","self":"[see $]","error":{"name":"BaseExtendableError","message":"refused","extraData":{"id":"7"}}}',
  );
  const broken = {
    get part(): string {
      throw illegal;
    },
  };
  expect(readableText(broken)).toBe('[unreadable]');
  expect(readableText('x'.repeat(20_000))).toHaveLength(10_000);
});

test('the lines for developers are whole, and show what JSON has no words for', () => {
  const shared = { ratio: Number.NaN };
  const told = readableLines({
    map: new Map([['a', shared]]),
    set: new Set([shared, /x/]),
    readableText,
    oneSignal: { externalUserIdHash: 'secret' },
    nothing: undefined,
    long: 'x'.repeat(20_000),
  });
  expect(JSON.parse(told)).toEqual({
    map: { a: { ratio: 'NaN' } },
    set: ['[see $.map.a]', '/x/'],
    readableText: '[function readableText]',
    oneSignal: { externalUserIdHash: '[hash]' },
    nothing: '[absent]',
    long: 'x'.repeat(20_000),
  });
  expect(told).toMatch(/^\{\n {2}"map"/);
});
