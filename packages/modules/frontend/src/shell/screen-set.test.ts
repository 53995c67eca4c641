import { LocalDateTime, ZonedDateTime } from '@ql/core/dates';
import { HTTPURL } from '@ql/core/errors';
import { Clinic, Patient, User } from '@ql/domain/people';
import { expect, test } from 'vitest';

import { screenSetFor, type Situation } from './screen-set';

function userOf(domain: string, isWelcomed = true): User {
  const clinic = new Clinic('c', 'Clinic', '', new HTTPURL('https://example.org/c.png'), domain);
  const identity = { personId: 'p', name: 'Pat' };
  const acknowledgements = isWelcomed
    ? { whenWelcomeNoticeWasAcknowledged: LocalDateTime.parse('2026-01-01T10:00') }
    : {};
  const registered = ZonedDateTime.parse('2026-01-01T09:00Z');
  return new User(
    'a',
    identity,
    'Pat',
    new Patient(identity, clinic),
    [],
    acknowledgements,
    registered,
  );
}

const selfManagement = [{ id: 'ql-cv-lcsm', name: 'Self-management', logo: '', hidden: false }];

/** Signed in and welcomed, but not through with the notices. */
const usual: Situation = {
  sagasExited: false,
  isInitialised: true,
  initialAuthenticationCheckPerformed: true,
  user: userOf('GENERAL'),
  appIsSafeToUse: false,
  assignedProducts: [],
};

test.each<[string, Partial<Situation>]>([
  ['sagasExited', { sagasExited: true, isInitialised: false, user: null }],
  ['loading', { isInitialised: false, appIsSafeToUse: true }],
  ['loading', { initialAuthenticationCheckPerformed: false, user: null }],
  ['signIn', { user: null, appIsSafeToUse: true }],
  ['welcome', { user: userOf('GENERAL', false), appIsSafeToUse: true }],
  ['main', { appIsSafeToUse: true }],
  ['safetyNotice', {}],
  ['selfManagementNotice', { assignedProducts: selfManagement }],
  ['safetyNotice', { user: userOf('CANCER'), assignedProducts: selfManagement }],
])('%s', (expected, changes) => {
  expect(screenSetFor({ ...usual, ...changes })).toBe(expected);
});
