/*
 * Takes one user through the store: set, replaced by an equal one, acknowledged, cleared, and
 * acknowledged once more. The same acknowledgement action is sent with and without a user, to show
 * both what it changes and what it must leave alone.
 */
import { LocalDateTime, ZonedDateTime } from '@ql/core/dates';
import { HTTPURL } from '@ql/core/errors';
import { Clinic, Patient, User } from '@ql/domain/people';
import { expect, test, vi } from 'vitest';

import { createReduxStore } from '../store';
import { userActions } from '.';

const identity = { personId: 'p', name: 'Ann' };
const clinic = new Clinic('c', 'Riverside', 'Quay', new HTTPURL('https://example.org'), 'BOWEL');
const patient = new Patient(identity, clinic);
const time = LocalDateTime.of(2024, 3, 5, 8);
const acknowledgements = { whenSafetyNoticeWasAcknowledged: time };
const arrived = ZonedDateTime.parse('2024-03-05T08:00Z');
const user = new User('a', identity, 'Ann', patient, [], acknowledgements, arrived);

test('an acknowledgement gives a new user, and after a logout there is none', () => {
  // Keeps the expected warning out of the output and records it for the last check.
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const store = createReduxStore();
  const acknowledge = userActions.acknowledgeWelcomeNotice.success(time.plusDays(1));

  store.dispatch(userActions.setUser(user));
  const equal = user.with({});
  store.dispatch(userActions.setUser(equal));
  // Asks for the very object that was set last, not merely for an equal one.
  expect(store.getState().user).toBe(equal);
  store.dispatch(acknowledge);
  expect(store.getState().user?.acknowledgements).toEqual({
    ...acknowledgements,
    whenWelcomeNoticeWasAcknowledged: time.plusDays(1),
  });
  // The object that was set earlier must stay as it was, since the acknowledgement belongs in a
  // new user.
  expect(equal.acknowledgements).toEqual(acknowledgements);

  store.dispatch(userActions.clearUser());
  store.dispatch(acknowledge);
  expect(store.getState().user).toBeNull();
  expect(warn).toHaveBeenCalledWith(
    'Tried to update acknowledgement [whenWelcomeNoticeWasAcknowledged] while no user set',
  );
});
