import { throwIfUndefined } from '@ql/core/errors';
import { userActions, userSelector } from '@ql/state/user';
import { useDispatch, useSelector } from 'react-redux';

import { styled, useTheme } from '../theme';
import { NoticeHeading, NoticePage, NoticeText } from './notice-page';

const LargeNoticeText = styled(NoticeText, {}, (_, { primitives }) => ({
  ...primitives.font.size.large,
  marginBottom: primitives.spacing.largest,
}));

const notices = {
  safety: {
    heading: 'Safety first',
    message: (clinic: string) =>
      `The information that you provide via the app is not constantly monitored by <b>${clinic}</b>.`,
    acknowledge: userActions.acknowledgeSafetyNotice,
  },
  selfManagement: {
    heading: "You're self-managing",
    message: (clinic: string) =>
      `Your progress may not be monitored by <b>${clinic}</b> at this stage.`,
    acknowledge: userActions.acknowledgeSelfManagementNotice,
  },
};

function createNoticeScreen({ heading, message, acknowledge }: (typeof notices)['safety']) {
  return function NoticeScreen() {
    const { safetyNoticeTheme } = useTheme();
    const dispatch = useDispatch();
    const user = throwIfUndefined(useSelector(userSelector) ?? undefined, 'User not set');
    return (
      <NoticePage
        button="I understand"
        onAcknowledge={(when) => dispatch(acknowledge.request(when))}
      >
        <NoticeHeading style={{ color: safetyNoticeTheme.headingColor }}>{heading}</NoticeHeading>
        <LargeNoticeText>{message(user.patient.clinic.name)}</LargeNoticeText>
        <LargeNoticeText>
          If you have concerns about your health condition please contact your usual healthcare
          provider (e.g. GP).
        </LargeNoticeText>
      </NoticePage>
    );
  };
}

export const ConnectedSafetyNoticeScreen = createNoticeScreen(notices.safety);
export const ConnectedSelfManagementNoticeScreen = createNoticeScreen(notices.selfManagement);
