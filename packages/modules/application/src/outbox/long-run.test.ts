import { startClinic, type Clinic, type Fault } from '@ql/clinic';
import { StoredSynchronisation } from '@ql/persistence/outbox';
import { appState } from '@ql/platform/app-state/memory';
import { networkLog } from '@ql/platform/http';
import { reporting } from '@ql/platform/reporting/memory';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';

import { openTestPhone, type TestPhone } from '../testing';
import { recordingsOf, type Recording } from '../testing/every-kind';
import { waitingRows } from './queue';

const SIZE = Number(process.env.OUTBOX_RECORDS ?? 200);
const SEED = Number(process.env.OUTBOX_SEED ?? 1 + (Date.now() % 1_000_000));
const USERNAME = 'everything@example.org';

const FAULTS: readonly Omit<Fault, 'path'>[] = [
  ...[302, 400, 401, 403, 404, 409, 413, 422, 429, 452, 500, 503].map((status) => ({ status })),
  { cut: 'before' },
  { cut: 'after' },
  { cut: 'half-way' },
  { headers: { Location: null } },
];

let latest = SEED;

/** A whole number below the limit; the same ones for the same seed. */
function random(limit: number): number {
  latest = (latest * 48_271) % 2_147_483_647;
  return latest % limit;
}

const oneOf = <Value>(values: readonly Value[]) => values.slice(random(values.length))[0];

let clinic: Clinic;

beforeAll(async () => {
  clinic = await startClinic();
});

afterAll(() => clinic.stop());

/** Records of every kind, mixed; each round keeps its order. */
function mixedRecordings(): readonly Recording[] {
  const rounds = Array.from({ length: SIZE / 30 }, (_, round) => [...recordingsOf(round)]);
  const mixed: Recording[] = [];
  while (mixed.length < SIZE) mixed.push(...(oneOf(rounds)?.splice(0, 1) ?? []));
  return mixed;
}

async function openPhone() {
  const phone = await openTestPhone(clinic, 'long-run');
  await phone.settle();
  return phone;
}

const isWrite = ({ method }: { readonly method: string }) => method.startsWith('P');

/** What came of each write: what the phone made of the answer, or nothing when it had ended. */
const outcomes = () =>
  networkLog
    .requests()
    .filter(isWrite)
    .map(({ outcome = 'never seen' }) => outcome);

const received = () => clinic.journal.filter(isWrite);

const isRequestOnItsWay = () => outcomes().length > received().length;

/** One for each: a phone that its patient leaves sends many at once. */
const faultsOfNextWrites = (): readonly Fault[] =>
  Array.from({ length: 100 }, () => {
    const method = oneOf(['POST', 'PUT', 'PATCH']);
    return { ...(random(10) < 3 && oneOf(FAULTS)), method, path: '*', times: 1 };
  });

/** By up to a day, forward or back; the clinic's goes on. */
function changePhoneClock() {
  const now = clinic.clock.now();
  vi.setSystemTime(Date.now() + (random(49) - 24) * 3_600_000);
  clinic.clock.set(now);
}

async function fillDisk({ database, pass }: TestPhone) {
  const refusal = vi.spyOn(database, 'write').mockImplementation(() => {
    throw new Error('database or disk is full');
  });
  await pass(5);
  refusal.mockRestore();
}

/**
 * Three writes in ten meet a fault. The patient comes and goes. Now and then the phone's clock is
 * changed, its disk is full, or it ends, mostly during a send.
 */
async function sendAll(recordings: readonly Recording[]) {
  let phone = await openPhone();
  await phone.signIn(USERNAME);
  for (const { record } of recordings) record(phone.database);
  phone.end();
  phone = await openPhone();
  while (waitingRows(phone.database, 0, 1).length > 0) {
    clinic.faults.splice(0, Infinity, ...faultsOfNextWrites());
    if (random(40) === 0) changePhoneClock();
    if (random(40) === 0) await fillDisk(phone);
    if (random(4) === 0) appState.moveTo(appState.isInFront() ? 'background' : 'front');
    await phone.passWhileAsking(1);
    if (random(40) > 0) {
      await phone.settle();
      continue;
    }
    // A request that had not left the phone yet would be missing among those of the clinic.
    for (let moments = random(8); moments > 0 || isRequestOnItsWay(); moments--) {
      await new Promise((resolve) => setImmediate(resolve));
    }
    phone.end();
    await phone.settle();
    reporting.reports.length = 0;
    reporting.breadcrumbs.length = 0;
    phone = await openPhone();
  }
  const rows = phone.database.objects(StoredSynchronisation);
  phone.end();
  return rows;
}

/** Finds the place of the record for which something was sent. */
function finderFor(recordings: readonly Recording[]) {
  const places = new Map(recordings.map(({ minute }, place) => [minute, place]));
  return (path: string, body: unknown) => {
    const text = decodeURIComponent(JSON.stringify([path, body]));
    const minutes = text.match(/2025-\d\d-\d\dT\d\d:\d\d/g) ?? [];
    return Math.min(...minutes.map((minute) => places.get(minute) ?? Infinity));
  };
}

const WITHOUT_LOCATION: readonly string[] = [
  'BEPDayRecordExercise',
  'CompletedGeneralPatientTask',
  'CompletedReadContentPatientTask',
];

/** Some records can only be sent once others have a location. */
const NEEDED: Readonly<Record<string, readonly string[]>> = {
  CBTSymptomObservation: ['CBTSymptomTracker_Start'],
  CBTSymptomTracker_Stop: ['CBTSymptomTracker_Start'],
};

const ANSWERS_TO_GIVE_UP: Readonly<Record<string, number>> = {
  400: 3,
  404: 3,
  409: 1,
  413: 1,
  452: 1,
  'no location': 3,
};

/** What the rules make of the answers to a record. */
function fateOf(answers: readonly string[]): string {
  const counts: Record<string, number> = {};
  let fate = 'waits';
  for (const answer of answers) {
    if (fate !== 'waits') return 'was sent again';
    const count = (counts[answer] = (counts[answer] ?? 0) + 1);
    if (answer === 'accepted') fate = 'completed';
    if (count === ANSWERS_TO_GIVE_UP[answer]) fate = 'abandoned';
  }
  return fate;
}

test(`${SIZE} records, a failing clinic, and a phone that keeps ending (seed ${SEED})`, async () => {
  networkLog.start();
  const recordings = mixedRecordings();
  const rows = await sendAll(recordings);

  const find = finderFor(recordings);
  const sent = recordings.map(({ itemType, round }) => {
    const answers: string[] = [];
    const kept: string[] = [];
    return { kind: itemType.propName, round, answers, carriedOut: 0, kept };
  });
  let latestPlace = 0;
  const seen = outcomes();
  for (const [index, { path, body, fault, status = 0 }] of received().entries()) {
    const place = find(path, body);
    const record = sent[place];
    if (!record) continue;
    expect(place, 'no request overtakes an earlier record').toBeGreaterThanOrEqual(latestPlace);
    latestPlace = place;
    const outcome = seen[index] ?? '';
    const isLocated = !fault?.headers || WITHOUT_LOCATION.includes(record.kind);
    const accepted = isLocated ? 'accepted' : 'no location';
    record.answers.push(outcome.startsWith('2') ? accepted : outcome);
    if (status < 300) record.carriedOut += 1;
  }

  const fates = sent.map(({ kind, round, answers }) => {
    const lacks = sent.some(
      (other) =>
        other.round === round &&
        NEEDED[kind]?.includes(other.kind) &&
        fateOf(other.answers) === 'abandoned',
    );
    return `${kind} ${lacks ? 'abandoned' : fateOf(answers)}`;
  });
  expect(
    rows.map(({ itemType, synced, abandoned }) => {
      return `${itemType} ${synced ? 'completed' : abandoned ? 'abandoned' : 'waits'}`;
    }),
  ).toEqual(fates);

  for (const [path, body] of Object.entries(clinic.account(USERNAME).patient.records)) {
    sent[find(path, body)]?.kept.push(path);
  }
  for (const { answers, carriedOut, kept } of sent) {
    if (fateOf(answers) !== 'completed') continue;
    // Without an id of its own a record is kept anew each time that it is sent.
    const isNewEachTime = kept.some((path) => /[\da-f]{4}-[\da-f]{12}$/.test(path));
    expect(kept).toHaveLength(isNewEachTime ? carriedOut : 1);
  }
}, 300_000);
