/*
 * Sets and clears the user, and gives every notice an asynchronous action of its own. Request and
 * success both carry a local time, which the reducer stores as the moment of acknowledgement.
 */
import type { LocalDateTime } from '@ql/core/dates';
import type { User } from '@ql/domain/people';

import { action, asyncAction } from '../kit';

const acknowledgement = (type: string) =>
  asyncAction<LocalDateTime, LocalDateTime>(`@@user/${type}`);

export const userActions = {
  setUser: action<User>('@@user/SET_USER'),
  clearUser: action('@@user/CLEAR_USER'),
  acknowledgeSafetyNotice: acknowledgement('ACKNOWLEDGE_SAFETY_NOTICE'),
  acknowledgeDischargedNotice: acknowledgement('ACKNOWLEDGE_DISCHARGED_NOTICE'),
  acknowledgeReadmittedNotice: acknowledgement('ACKNOWLEDGE_READMITTED_NOTICE'),
  acknowledgeSendMessageNotice: acknowledgement('ACKNOWLEDGE_SEND_MESSAGE_NOTICE'),
  acknowledgeSelfManagementNotice: acknowledgement('ACKNOWLEDGE_SELF_MANAGEMENT_NOTICE'),
  acknowledgeWelcomeNotice: acknowledgement('ACKNOWLEDGE_WELCOME_NOTICE'),
  dismissOrAcknowledgeAppIntro: acknowledgement('DISMISS_OR_ACKNOWLEDGE_APP_INTRO'),
};
