import { openTestPhone } from '@ql/application/testing';
import { startClinic } from '@ql/clinic';
import { boundClock } from '@ql/core/container';
import { LocalTime, ZonedDateTime } from '@ql/core/dates';
import { throwIfUndefined } from '@ql/core/errors';
import {
  createDailyScheduledAdministration,
  createMedicationSchedule,
  registerProductsDataFetch,
} from '@ql/domain/medication';
import { StoredMedicinalProduct } from '@ql/persistence/medication';
import { appState } from '@ql/platform/app-state/memory';
import { medicationActions } from '@ql/state/medication';
import { expect, test, vi } from 'vitest';

import { todayCardActions, todayCardReducer, type TodayCardModel } from '../today';
import { medicationFrontendSaga } from '.';

const at = (day: string, time: string) => new Date(`2025-03-${day}T${time}:00Z`);

test('a card follows its dose: due, asked about, answered, and there again the next day', async () => {
  const identity = { sourceId: 'dmd', sourceVersion: '1', identifier: '1' };
  registerProductsDataFetch(() => [{ identity, name: 'Cream' }]);
  const clinic = await startClinic();
  clinic.clock.set(at('05', '12:00'));
  const phone = await openTestPhone(clinic, 'medication-cards', {
    medication: { run: medicationFrontendSaga },
  });
  let cards: readonly TodayCardModel[] = [];
  phone.store.injectReducer('todayCards', (slice, action) => {
    const next = todayCardReducer(slice, action);
    cards = next.current;
    return next;
  });
  const shown = () =>
    cards.map(({ title, buttons = [] }) => [title, ...buttons.map(({ label }) => label)]);
  const lookAt = (day: string, time: string) => {
    appState.moveTo('background');
    vi.setSystemTime(at(day, time));
    appState.moveTo('front');
    phone.dispatch(todayCardActions.carouselViewed());
  };

  vi.setSystemTime(at('05', '12:00'));
  await phone.signIn('arthritis@example.org');
  await phone.pass(1);
  const medicinalProduct = throwIfUndefined(
    phone.database.objects(StoredMedicinalProduct)[0],
  ).toDomainObject();
  const schedule = createMedicationSchedule({
    startDate: ZonedDateTime.now(boundClock()),
    medicinalProduct,
    scheduledAdministration: createDailyScheduledAdministration([LocalTime.of(14)]),
  });
  phone.dispatch(medicationActions.createSchedule.request({ schedule, name: 'My cream' }));
  expect(shown()).toEqual([['2:00 pm Medication', 'Next']]);

  lookAt('05', '13:01');
  expect(shown()).toEqual([['2:00 pm Medication', 'Missed', 'Taken']]);
  expect(cards[0]?.body).toBe("Did you take <b>'My cream'</b> at 2:00 pm?");
  cards[0]?.buttons?.at(-1)?.action();
  expect(shown()).toEqual([]);

  lookAt('05', '15:00');
  expect(shown()).toEqual([]);
  lookAt('06', '09:00');
  expect(shown()).toEqual([['2:00 pm Medication', 'Next']]);

  // There it is 6 in the evening, and the next day begins at 3 in the afternoon of London.
  phone.travelTo('Asia/Tokyo');
  expect(shown()).toEqual([['2:00 pm Medication', 'Missed', 'Taken']]);
  lookAt('06', '15:00');
  expect(cards[0]?.identifier.id).toContain('2025-03-07T14:00');
  expect(shown()).toEqual([['2:00 pm Medication', 'Next']]);
  phone.end();
  await clinic.stop();
});
