import { boundClock } from '@ql/core/container';
import { LocalDateTime, type ZonedDateTime } from '@ql/core/dates';
import { IllegalStateError } from '@ql/core/errors';
import { device } from '@ql/platform/device';
import { userActions, userSelector } from '@ql/state/user';
import { useState } from 'react';
import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { IconArrowDown, IconArrowUp, IconInfo } from '../drawings';
import { styled, useTheme } from '../theme';
import {
  Bold,
  ConfirmButton,
  defaultDropShadow,
  defaultLayoutAnimation,
  ScrollView,
  Text,
  ThemedPressable,
} from '../widgets';

const Bar = styled(
  View,
  { maxHeight: '70%', ...defaultDropShadow },
  (_, { dischargedNotice, primitives }) => ({
    backgroundColor: dischargedNotice.backgroundColor,
    ...(!device.isIOS && {
      borderTopWidth: dischargedNotice.androidBorderTopWidth,
      borderTopColor: dischargedNotice.androidBorderTopColor ?? primitives.colors.grey.lightest,
    }),
  }),
);

const Row = styled(
  ThemedPressable,
  { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  (_, { primitives: { spacing } }) => ({ padding: spacing.small, gap: spacing.small }),
);

const NoticeText = styled(Text, {}, (_, { dischargedNotice, primitives }) => ({
  ...primitives.font.size.default,
  color: dischargedNotice.color,
}));

const Toggle = styled(View, {
  flexDirection: 'row',
  alignItems: 'center',
  marginLeft: 'auto',
  gap: 5,
});

const Details = styled(View, {}, (_, { primitives: { spacing } }) => ({
  padding: spacing.default,
  paddingTop: 0,
  gap: spacing.default,
}));

/** Tells discharged patients that nobody watches over them any more. */
export function DischargedNotice({ allowDismissal }: { allowDismissal: boolean }) {
  const { color } = useTheme().dischargedNotice;
  const user = useSelector(userSelector);
  const dispatch = useDispatch();
  const [isExpanded, setExpanded] = useState(false);
  /** The discharge that the patient knows of: another one may follow. */
  const [dismissed, setDismissed] = useState<ZonedDateTime>();
  if (!user) throw new IllegalStateError('No user present');

  const { whenDischargedNoticeWasAcknowledged } = user.acknowledgements;
  const isAcknowledged = allowDismissal && !!whenDischargedNoticeWasAcknowledged;
  const { whenDischarged } = user.patient;
  if (!whenDischarged || isAcknowledged || whenDischarged.equals(dismissed)) return null;

  const acknowledge = () => {
    const now = LocalDateTime.now(boundClock());
    dispatch(userActions.acknowledgeDischargedNotice.request(now));
  };
  const toggle = () => {
    defaultLayoutAnimation();
    setExpanded(!isExpanded);
  };
  const dismiss = () => {
    defaultLayoutAnimation(() => {
      defaultLayoutAnimation(acknowledge, 250);
      setDismissed(whenDischarged);
    });
    setExpanded(false);
  };

  const Arrow = isExpanded ? IconArrowDown : IconArrowUp;
  return (
    <Bar role="region" aria-label="Discharged notice">
      <Row accessibilityHint="Toggle expanded" aria-expanded={isExpanded} onPress={toggle}>
        <IconInfo width={28} height={28} fill={color} />
        <NoticeText style={{ flexGrow: 1, maxWidth: '100%', flexBasis: 100 * device.fontScale() }}>
          <Bold>You have been discharged</Bold>
        </NoticeText>
        <Toggle>
          <NoticeText>read {isExpanded ? 'less' : 'more'}</NoticeText>
          <Arrow width={10} height={10} fill={color} />
        </Toggle>
      </Row>
      {isExpanded && (
        <ScrollView style={{ flexGrow: 0 }}>
          <Details>
            <NoticeText style={{ textAlign: 'center' }}>
              You can continue using this app but please be aware that you are no longer being
              actively monitored by your clinic.
            </NoticeText>
            {allowDismissal && (
              <ConfirmButton
                title="I understand"
                accessibilityHint="Acknowledge"
                onPress={dismiss}
              />
            )}
          </Details>
        </ScrollView>
      )}
    </Bar>
  );
}
