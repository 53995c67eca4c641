/*
 * Holds the current user, or null when there is none. A table pairs the acknowledgement actions
 * with the fields they fill, and the reducer registers one handler for each pair, so a new notice
 * needs a row there as well as an action.
 */
import type { Acknowledgements, User } from '@ql/domain/people';

import { reducer } from '../kit';
import { userActions } from './actions';

export type UserState = User | null;

/**
 * The const assertion keeps the field names literal, and satisfies checks them against
 * Acknowledgements without widening them.
 */
const acknowledgements = [
  [userActions.acknowledgeSafetyNotice, 'whenSafetyNoticeWasAcknowledged'],
  [userActions.acknowledgeDischargedNotice, 'whenDischargedNoticeWasAcknowledged'],
  [userActions.acknowledgeReadmittedNotice, 'whenReadmittedNoticeWasAcknowledged'],
  [userActions.acknowledgeSendMessageNotice, 'whenSendMessageNoticeWasAcknowledged'],
  [userActions.acknowledgeSelfManagementNotice, 'whenSelfManagementNoticeWasAcknowledged'],
  [userActions.acknowledgeWelcomeNotice, 'whenWelcomeNoticeWasAcknowledged'],
  [userActions.dismissOrAcknowledgeAppIntro, 'whenAppIntroDismissedOrAcknowledged'],
] as const satisfies readonly (readonly [unknown, keyof Acknowledgements])[];

export const userReducer = reducer<UserState>(null, (when) => {
  when(userActions.setUser, (_, user) => user);
  when(userActions.clearUser, () => null);

  for (const [acknowledge, field] of acknowledgements) {
    when(acknowledge.success, (user, time) => {
      // A success may arrive after the user was cleared, and must not bring one back.
      if (!user) {
        console.warn(`Tried to update acknowledgement [${field}] while no user set`);
        return user;
      }
      // The spread keeps the other acknowledgements, and only this field gets the new time.
      return user.with({ acknowledgements: { ...user.acknowledgements, [field]: time } });
    });
  }
});
