import { userActions } from '@ql/state/user';
import { useDispatch } from 'react-redux';

import { styled, useTheme } from '../theme';
import { NoticeHeading, NoticePage, NoticeText } from './notice-page';
import { useSignedInUser } from './signed-in-user';

const LargeNoticeText = styled(NoticeText, {}, (_, { primitives }) => ({
  ...primitives.font.size.large,
  marginBottom: primitives.spacing.largest,
}));

interface NoticeInputs {
  readonly heading: string;
  /** What the clinic may not see. */
  readonly children: string;
  readonly backgroundColor?: string;
  readonly acknowledge: typeof userActions.acknowledgeSafetyNotice;
}

function Notice({ heading, children, backgroundColor, acknowledge }: NoticeInputs) {
  const { safetyNoticeTheme } = useTheme();
  const dispatch = useDispatch();
  return (
    <NoticePage
      button="I understand"
      spaceBelowButton={100}
      shares={[5, 1]}
      backgroundColor={backgroundColor}
      onAcknowledge={(when) => dispatch(acknowledge.request(when))}
    >
      <NoticeHeading role="heading" style={{ color: safetyNoticeTheme.headingColor }}>
        {heading}
      </NoticeHeading>
      <LargeNoticeText>{children}</LargeNoticeText>
      <LargeNoticeText>
        If you have concerns about your health condition please contact your usual healthcare
        provider (e.g. GP).
      </LargeNoticeText>
    </NoticePage>
  );
}

export function SafetyNoticeScreen() {
  const { clinic } = useSignedInUser('User not set').patient;
  return (
    <Notice
      heading="Safety first"
      backgroundColor="white"
      acknowledge={userActions.acknowledgeSafetyNotice}
    >
      {`The information that you provide via the app is not constantly monitored by <b>${clinic.name}</b>.`}
    </Notice>
  );
}

export function SelfManagementNoticeScreen() {
  const { clinic } = useSignedInUser('User not set').patient;
  return (
    <Notice
      heading="You're self-managing"
      acknowledge={userActions.acknowledgeSelfManagementNotice}
    >
      {`Your progress may not be monitored by <b>${clinic.name}</b> at this stage.`}
    </Notice>
  );
}
