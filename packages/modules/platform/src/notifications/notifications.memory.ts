import { createHeldNotifications } from './held-notifications';

export const notifications = createHeldNotifications();
