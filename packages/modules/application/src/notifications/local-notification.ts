import { IllegalArgumentError, IllegalStateError } from '@ql/core/errors';
import type {
  LocalNotification,
  NotificationButton,
  NotificationButtons,
} from '@ql/platform/notifications';

interface NotificationCustomAction extends NotificationButton {
  /** Whether the notification must say where the button leads. */
  readonly shouldHaveLink: boolean;
}

export interface NotificationCustomActionsGroup extends NotificationButtons {
  readonly actions: readonly NotificationCustomAction[];
}

export const snoozeButton: NotificationCustomAction = {
  id: 'snooze_for_1_hour',
  title: 'Snooze for 1 hour',
  opensApp: false,
  shouldHaveLink: false,
};

export const amendScheduleButton: NotificationCustomAction = {
  id: 'amend_schedule',
  title: 'Amend schedule',
  opensApp: true,
  shouldHaveLink: true,
};

export const snoozeOnlyButtons: NotificationCustomActionsGroup = {
  categoryId: 'Snooze',
  actions: [snoozeButton],
};

export const snoozeAndAmendButtons: NotificationCustomActionsGroup = {
  categoryId: 'SnoozeAndAmendSchedule',
  actions: [snoozeButton, amendScheduleButton],
};

export const createCustomActionLinkKey = (actionId: string) => `custom_action_link_${actionId}`;

export interface LocalNotificationInput {
  readonly id: string;
  readonly title: string;
  readonly body: string;
  readonly channelId: string;
  readonly colour: string;
  /** Where a tap leads. */
  readonly actionURL?: string | undefined;
  readonly buttons?: NotificationCustomActionsGroup;
  readonly customActionLinkFactory?: (actionId: string) => string | undefined;
}

function linksOfButtons({ buttons, customActionLinkFactory }: LocalNotificationInput) {
  const linked = buttons?.actions.filter(({ shouldHaveLink }) => shouldHaveLink) ?? [];
  return linked.map(({ id }) => {
    if (!customActionLinkFactory) {
      throw new IllegalArgumentError(
        `${id} custom action should have link but customActionLinkFactory was not set`,
      );
    }
    const link = customActionLinkFactory(id);
    if (link) return [createCustomActionLinkKey(id), link] as const;
    throw new IllegalStateError(
      `Custom action link for ${id} was not returned by customActionLinkFactory`,
    );
  });
}

export function createLocalNotification(input: LocalNotificationInput): LocalNotification {
  const { id, title, body, channelId, colour, actionURL, buttons } = input;
  const data = { ...(actionURL && { actionURL }), ...Object.fromEntries(linksOfButtons(input)) };
  return { id, title, body, data, channelId, colour, buttons };
}
