import { expect } from 'vitest';

import { greeting, recordedDoses, scheduleMedicine, signIn, systems, test } from './kit';

const HOUR_IN_MS = 3_600_000;
const DAY_IN_MS = 24 * HOUR_IN_MS;
const places = { android: 50, ios: 64 };

test.for(systems)(
  '%s: reminders lead to their questionnaire, and wait an hour when asked',
  async (system, { clinic, storage, open }) => {
    const phone = await open(system);
    await signIn(phone, clinic, 'lars@example.org');
    await phone.patient.pressOnPage('Set up now');
    await phone.patient.press(/^Set schedule/);
    await phone.patient.press(/starting /);
    if (system === 'ios') {
      await phone.patient.chooseTime(Date.now() + DAY_IN_MS);
    }
    await phone.patient.see(/starting (?!today)/);
    await phone.patient.rest();
    await phone.patient.press(/^Set schedule/);
    await expect.poll(() => storage.scheduled.size).toBe(places[system]);
    const times = Array.from(storage.scheduled.values(), ({ trigger }) => trigger.timestamp);
    expect(Math.min(...times)).toBeGreaterThan(Date.now());
    expect(storage.timesAsked).toBe(1);
    const [first = '', second = '', third = ''] = storage.scheduled.keys();

    phone.pressNotification(first);
    await phone.patient.see(/control your flatus/);
    phone.stop();

    const started = await open(system, { startedBy: second });
    await started.patient.see(/control your flatus/);
    started.stop();

    const closed = await open(system, { isInBackground: true });
    closed.pressNotification(third, 'snooze_for_1_hour');
    const putOff = () =>
      Array.from(storage.scheduled.values()).filter(({ notification }) =>
        notification.id.includes('snoozed'),
      );
    await expect.poll(putOff).toHaveLength(1);
    expect(Number(putOff()[0]?.trigger.timestamp) - Date.now()).toBeCloseTo(HOUR_IN_MS, -5);
    if (system === 'android') {
      await expect
        .poll(() => closed.calls.plain)
        .toContain('HeadlessJsTaskSupport.notifyTaskFinished');
    }
  },
);

test('Android: links still open after a change of "Display size"', async ({ clinic, open }) => {
  const phone = await open('android');
  await signIn(phone, clinic, 'lars@example.org');
  const endOld = phone.drawAnew();
  await phone.patient.see(greeting);
  endOld();
  await phone.patient.rest();
  phone.tell('url', { url: 'assessments/LARS-SCORE/start' });
  await phone.patient.see(/control your flatus/);
});

test("Android: a medicine's reminder opens the list at the dose that it asks about, below those of two days", async ({
  clinic,
  storage,
  open,
}) => {
  // There the last part of the list comes out a trace lower than the list.
  const display = { width: 411, height: 914, scale: 2.625 };
  const phone = await open('android', { display });
  await signIn(phone, clinic, 'everything@example.org');
  await scheduleMedicine(phone, Date.now());
  const reminder = () =>
    Array.from(storage.scheduled.values(), ({ notification }) => notification).find(({ title }) =>
      title?.startsWith('Tumblewick'),
    );
  await expect.poll(reminder).toBeDefined();
  phone.stop();

  const aheadInMs = 2 * DAY_IN_MS;
  clinic.clock.set(new Date(Date.now() + aheadInMs));
  const later = await open('android', { display, aheadInMs });
  await later.patient.see(greeting);
  later.pressNotification(reminder()?.id ?? '');
  await later.patient.pressInView(/^Taken, /);
  const today = clinic.clock.now().toISOString().slice(0, 10);
  await expect
    .poll(() => recordedDoses(clinic, 'everything@example.org'))
    .toEqual([expect.stringContaining(`"whenAdministered":"${today}`)]);
});
