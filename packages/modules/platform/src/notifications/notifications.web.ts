import { showBanner } from './banner.web';
import { createHeldNotifications } from './held-notifications';

const LONGEST_WAIT_IN_MS = 24 * 60 * 60 * 1000;

const banners = new Map<string, () => void>();
let timer: ReturnType<typeof setTimeout> | undefined;

function drawBanners() {
  const { shown, press, dismiss } = notifications;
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
  for (const [id, { trigger }] of notifications.waiting) {
    if (trigger.timestamp <= Date.now()) notifications.deliver(id);
  }
  waitForNext();
}

function waitForNext() {
  const times = [...notifications.waiting.values()].map(({ trigger }) => trigger.timestamp);
  clearTimeout(timer);
  if (times.length) {
    timer = setTimeout(deliverDue, Math.min(Math.min(...times) - Date.now(), LONGEST_WAIT_IN_MS));
  }
}

/** Reminders come while the page is open. */
export const notifications = createHeldNotifications(() => {
  drawBanners();
  waitForNext();
});
