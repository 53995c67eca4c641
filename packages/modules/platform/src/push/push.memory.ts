import { createListeners } from '../listeners';
import type { ArrivingPush, Push, PushNotification } from './types';

interface PushInMemory extends Push {
  isReachable: boolean;
  externalUserId: string | undefined;
  readonly tags: Map<string, string>;
  /** As if the patient had pressed on a push. */
  readonly open: (notification: PushNotification) => void;
  /** Says whether the push is shown. */
  readonly receiveInFront: (notification: PushNotification) => boolean;
}

const opened = createListeners<PushNotification>();
const received = createListeners<ArrivingPush>();

export const push: PushInMemory = {
  isReachable: true,
  externalUserId: undefined,
  tags: new Map(),
  open: opened.tell,
  receiveInFront(notification) {
    let isShown = true;
    received.tell({ notification, hide: () => void (isShown = false) });
    return isShown;
  },
  start() {},
  async setExternalUserId(id) {
    if (push.isReachable) push.externalUserId = id;
    return { success: push.isReachable };
  },
  addTags(added) {
    for (const [name, value] of Object.entries(added)) push.tags.set(name, value);
  },
  deleteTags(names) {
    for (const name of names) push.tags.delete(name);
  },
  getTags: async () => Object.fromEntries(push.tags),
  describe: async () => ({
    externalUserId: push.externalUserId,
    tags: Object.fromEntries(push.tags),
  }),
  onOpened: opened.add,
  onReceivedInFront: received.add,
};
