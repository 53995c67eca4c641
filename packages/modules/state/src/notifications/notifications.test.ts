import { LocalDateTime } from '@ql/core/dates';
import type { Notification } from '@ql/domain/notifications';
import { expect, test } from 'vitest';

import { createReduxStore } from '../store';
import { notificationActions } from '.';

const due = (id: string, hour: number): Notification => ({
  id,
  type: 'User',
  route: 'Internal',
  userDismissible: true,
  when: LocalDateTime.of(2024, 3, 5, hour),
});

test('due notifications stand oldest first until they are removed', () => {
  const store = createReduxStore();
  const { refresh, remove } = notificationActions;
  store.dispatch(
    refresh.success({ Internal: [due('a', 9), due('b', 8), due('c', 9)], External: [] }),
  );
  const before = store.getState();
  expect(before.notification.notifications.map(({ id }) => id)).toEqual(['b', 'a', 'c']);
  store.dispatch(remove.success('gone'));
  expect(store.getState()).toBe(before);
  store.dispatch(remove.success('a'));
  expect(store.getState().notification.notifications).toHaveLength(2);
});
