import { ZonedDateTime } from '@ql/core/dates';
import { HTTPURL } from '@ql/core/errors';
import type { Message } from '@ql/domain/messages';
import { Clinic, Patient, User } from '@ql/domain/people';
import { expect, test } from 'vitest';

import { createReduxStore } from '../store';
import { userActions } from '../user';
import { messageActions, unreadMessagesSelector } from '.';

const messageOf = (id: string, time: string): Message => ({
  id,
  sender: { type: 'StaffMember', personIdentity: { name: 'Ann' } },
  whenSent: ZonedDateTime.parse(`2024-03-05T${time}`),
  subject: id,
  attachments: [],
});

test('the latest message comes first, and those of one second stay in their order', () => {
  const store = createReduxStore();
  const messages = () => [...store.getState().message.messages.values()];
  store.dispatch(
    messageActions.refresh.success([
      messageOf('a', '08:00:00.1Z'),
      messageOf('b', '09:00:00.9+01:00'),
      messageOf('c', '08:30Z'),
    ]),
  );
  store.dispatch(messageActions.send.success(messageOf('d', '08:00:00.5Z')));
  expect(messages().map(({ id }) => id)).toEqual(['c', 'a', 'b', 'd']);

  const opened = { ...messageOf('a', '08:00Z'), whenUserFirstOpened: ZonedDateTime.now() };
  store.dispatch(messageActions.recordOpened.success(opened));
  expect(messages()[1]).toBe(opened);
  expect(() =>
    store.dispatch(messageActions.recordOpened.success(messageOf('e', '08:00Z'))),
  ).toThrow('Message with ID e not found');
});

test('unread is what others sent and nobody opened', () => {
  const identity = { personId: 'zoe', name: 'Zoë' };
  const clinic = new Clinic('c', 'Riverside', 'Quay', new HTTPURL('https://example.org'), 'BOWEL');
  const whenSent = ZonedDateTime.parse('2024-03-05T08:00Z');
  const user = new User('a', identity, 'Zoë', new Patient(identity, clinic), [], {}, whenSent);
  const from = (name: string, personId?: string): Message => ({
    ...messageOf(name, '08:00Z'),
    sender: { type: 'Patient', personIdentity: { name, personId } },
  });
  const store = createReduxStore();
  store.dispatch(userActions.setUser(user));
  store.dispatch(
    messageActions.refresh.success([
      from('Zoë', 'zoe'),
      from('You'),
      from('Ann'),
      from('Bo', 'bo'),
      { ...from('Cy', 'cy'), whenUserFirstOpened: whenSent },
    ]),
  );
  expect(unreadMessagesSelector(store.getState()).map(({ id }) => id)).toEqual(['Ann', 'Bo']);
});
