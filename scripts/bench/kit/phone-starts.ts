// What benchmarks run in a process of its own: one bundle, started again and again on the phone stand-in.
import { setTimeout } from 'node:timers/promises';

import type { CORE_TYPES, getGlobalContainer } from '@ql/core/container';
import { openPhone, Storage, type Phone } from '@ql/phone';

import { longestWait } from './longest-wait';
import type { Row } from './years-page';

export interface Start {
  /** Of the clinic. */
  readonly address: string;
  /** Who has signed in on this phone. Nobody has on a new one. */
  readonly account?: { readonly username: string; readonly password: string };
  /** What the patient has recorded on it since. */
  readonly records?: readonly Row[];
  /** All that the screen must show. */
  readonly words: readonly string[];
  /** Asks how long a press would have waited at most, in so many milliseconds after that. */
  readonly pressesFor?: number;
  /** Takes the time from the press until the doses of yesterday are shown. */
  readonly opensHistory?: boolean;
}

let known: Storage | undefined;

const open = (address: string, storage: Storage) =>
  openPhone({ system: 'android', storage, clinic: { address: () => address } });

function store(phone: Phone, records: readonly Row[]) {
  const container = phone.load<typeof getGlobalContainer>('getGlobalContainer')();
  const database = container.get(phone.load<typeof CORE_TYPES>('CORE_TYPES').Database);
  database.write(() => {
    for (const [type, values] of records) database.create(type, values, 'update');
  });
}

async function signIn({ address, account, records = [], words }: Start): Promise<Storage> {
  const storage = new Storage();
  const phone = await open(address, storage);
  const { patient } = phone;
  await patient.fill('Email', account?.username ?? '');
  await patient.fill('Password', account?.password ?? '');
  await patient.press('Login');
  await patient.press('Continue');
  for (const word of words) await patient.see(word);
  store(phone, records);
  phone.stop();
  return storage;
}

async function openHistory({ patient }: Phone): Promise<number> {
  await patient.press('My health', 'tab');
  await patient.press('Medication');
  await patient.see('View history');
  const shown = patient.notice('Yesterday');
  const whenPressed = performance.now();
  await patient.press('View history');
  await shown;
  // It may go on loading before it answers.
  await setTimeout(0);
  return performance.now() - whenPressed;
}

async function start(wanted: Start): Promise<number> {
  const storage = wanted.account ? (known ??= await signIn(wanted)) : new Storage();
  globalThis.gc?.();
  const phone = await open(wanted.address, storage);
  const whenShown = await phone.patient.notice(...wanted.words);
  const waited = wanted.opensHistory
    ? await openHistory(phone)
    : wanted.pressesFor && (await longestWait(wanted.pressesFor));
  phone.stop();
  if (storage !== known) storage.remove();
  // What it was doing fails now, and must not do so beside the next start.
  await setTimeout(100);
  return waited ?? whenShown - phone.whenStarted;
}

process.on('message', (wanted: Start) => void start(wanted).then((taken) => process.send?.(taken)));
