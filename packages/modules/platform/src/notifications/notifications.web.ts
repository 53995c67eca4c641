import { showBanner } from './banner.web';
import { createHeldNotifications } from './held-notifications';
import type { Notifications } from './types';

const LONGEST_WAIT_IN_MS = 24 * 60 * 60 * 1000;

const banners = new Map<string, () => void>();
let timer: ReturnType<typeof setTimeout> | undefined;

function drawBanners() {
  const { shown, press, dismiss } = held;
  for (const [id, remove] of banners) {
    if (shown.has(id)) continue;
    remove();
    banners.delete(id);
  }
  for (const [id, notification] of shown) {
    if (banners.has(id)) continue;
    const answers = {
      press: (action?: string) => press(id, action),
      dismiss: () => void dismiss(id),
    };
    banners.set(id, showBanner(notification, answers));
  }
}

function deliverDue() {
  for (const [id, { trigger }] of held.waiting) {
    if (trigger.timestamp <= Date.now()) held.deliver(id);
  }
  waitForNext();
}

function waitForNext() {
  const times = [...held.waiting.values()].map(({ trigger }) => trigger.timestamp);
  clearTimeout(timer);
  if (times.length) {
    timer = setTimeout(deliverDue, Math.min(Math.min(...times) - Date.now(), LONGEST_WAIT_IN_MS));
  }
}

const held = createHeldNotifications(() => {
  drawBanners();
  waitForNext();
});

/** Reminders come while the page is open. */
export const notifications: Notifications = {
  ...held,
  async scheduled() {
    // Whoever asks renews them: what came due while the computer slept would never be shown.
    deliverDue();
    return held.scheduled();
  },
};
