// What bench/first-screen.ts runs in a process of its own: one bundle, started again and again on the phone stand-in.
import { openPhone, Storage } from '@ql/phone';

export interface Start {
  /** Of the clinic. */
  readonly address: string;
  /** Who has signed in on this phone. Nobody has on a new one. */
  readonly account?: { readonly username: string; readonly password: string };
  /** All that the screen must show. */
  readonly words: readonly string[];
}

let known: Storage | undefined;

const open = (address: string, storage: Storage) =>
  openPhone({ system: 'android', storage, clinic: { address: () => address } });

async function signIn({ address, account, words }: Start): Promise<Storage> {
  const storage = new Storage();
  const phone = await open(address, storage);
  const { patient } = phone;
  await patient.fill('Email', account?.username ?? '');
  await patient.fill('Password', account?.password ?? '');
  await patient.press('Login');
  await patient.press('Continue');
  for (const word of words) await patient.see(word);
  phone.stop();
  return storage;
}

async function start(wanted: Start): Promise<number> {
  const storage = wanted.account ? (known ??= await signIn(wanted)) : new Storage();
  globalThis.gc?.();
  const phone = await open(wanted.address, storage);
  const whenShown = await phone.patient.notice(...wanted.words);
  phone.stop();
  if (storage !== known) storage.remove();
  return whenShown - phone.whenStarted;
}

process.on('message', (wanted: Start) => void start(wanted).then((taken) => process.send?.(taken)));
