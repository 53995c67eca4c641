import { COMMON_TYPES, Container, setGlobalContainer } from '@ql/core/container';
import { Clock, Instant, LocalDateTime, ZonedDateTime, ZoneOffset } from '@ql/core/dates';
import type { AppointmentAttachment, Message, MessageAttachment } from '@ql/domain/messages';
import { beforeAll, expect, test } from 'vitest';

import { createMessagesTodayCard } from './today-card';

beforeAll(() => {
  const container = new Container();
  const now = Instant.parse('2024-03-05T12:00:00Z');
  container.bind(COMMON_TYPES.Clock, Clock.fixed(now, ZoneOffset.UTC));
  setGlobalContainer(container);
});

const appointment = (when: string): AppointmentAttachment => ({
  type: 'APPOINTMENT',
  name: 'Scan',
  when: LocalDateTime.parse(when),
});
const readingList = { type: 'READING-LIST' };
const exercises = { type: 'BASIC-EXERCISE-PLAN' };
const files = { type: 'FILES' };

const messageWith = (attachments: readonly MessageAttachment[]): Message => ({
  id: 'a',
  sender: { type: 'StaffMember', personIdentity: { name: 'Ann' } },
  whenSent: ZonedDateTime.parse('2024-03-05T08:00Z'),
  subject: '',
  attachments,
});

test.each([
  [[[]], 'Do you want to read this now?'],
  [[[appointment('2024-03-05T12:00')]], 'Do you want to read this now?'],
  [
    [[files, appointment('2024-03-05T12:01')]],
    'This includes upcoming appointments and files.\nDo you want to read this now?',
  ],
  [[[exercises]], 'This includes recommended exercises.\nDo you want to read this now?'],
  [
    [[exercises], [readingList], []],
    'These include recommended reading and exercises.\nDo you want to read these now?',
  ],
])('%j', (attachments, body) => {
  expect(createMessagesTodayCard(attachments.map(messageWith)).body).toBe(body);
});
