import { trackingDiaryType } from '@ql/domain/tracking-diaries';
import type { RootState } from '@ql/state/store';
import {
  activeTrackingDiaryByTypeSelector,
  trackingDiariesActions,
} from '@ql/state/tracking-diaries';
import { userSelector } from '@ql/state/user';
import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { IconMedicinalFormInjections } from '../drawings';
import { useHelp } from '../information-cards/use-help';
import { routing, type ScreenProps } from '../navigation';
import { styled } from '../theme';
import {
  BasicText,
  ConfirmButton,
  Introduction,
  ScrollViewWithFade,
  WhiteNavButton,
} from '../widgets';
import { trackingDiaryHelpId } from './help';

const WaitingText = styled(BasicText, { textAlign: 'center' }, (_, { layout, primitives }) => ({
  ...primitives.font.size.small,
  paddingHorizontal: layout.screenPadding,
}));

const Footer = styled(View, {}, (_, { layout, primitives }) => ({
  paddingHorizontal: layout.screenPadding,
  paddingVertical: primitives.spacing.default,
}));

/** What a diary is for, until somebody has started it. */
export function AvailableTrackingDiaryScreen({
  navigation,
  route,
}: ScreenProps<'TrackingDiaries_ViewAvailable'>) {
  const { typeKey } = route.params;
  const { push } = routing(navigation);
  const type = trackingDiaryType(typeKey);
  const dispatch = useDispatch();
  const user = useSelector(userSelector);
  const isAsking = useSelector(
    ({ trackingDiaries }: RootState) => trackingDiaries.retrievingNewDiaryTaskCount > 0,
  );
  const hasDiary = useSelector(
    (state: RootState) => activeTrackingDiaryByTypeSelector(state, typeKey) !== undefined,
  );
  const [isInformed, inform] = useHelp(trackingDiaryHelpId);
  useEffect(() => navigation.setOptions({ title: type.name }), [navigation, type]);

  const isInFront = useIsFocused();
  useEffect(() => {
    if (hasDiary && isInFront) routing(navigation).replace('TrackingDiaries_View', { typeKey });
  }, [hasDiary, isInFront, navigation, typeKey]);

  if (!user) return null;
  const [InformationButton, NextButton] = isInformed
    ? [WhiteNavButton, ConfirmButton]
    : [ConfirmButton, WhiteNavButton];
  return (
    <>
      <ScrollViewWithFade contentContainerStyle={{ flexGrow: 1 }}>
        <Introduction
          disabled
          Icon={IconMedicinalFormInjections}
          heading="Schedule, get reminders and record injections, notes and appointments on a diary."
          paragraphs={[
            'See at a glance previous injections alongside notes and appointments.',
            'The injection diary can be shared with other caregivers who can also view and add entries.',
            'For more information, including some examples and tips, tap ‘Find out more’.',
          ]}
        >
          <InformationButton title="Find out more" onPress={inform} />
        </Introduction>
        {!user.isPrimary && (
          <WaitingText>
            {`Your diary has not yet been started by ${user.primary.identity.name}`}
          </WaitingText>
        )}
      </ScrollViewWithFade>
      <Footer>
        {user.isPrimary ? (
          <NextButton
            title="Start diary"
            onPress={() => push('TrackingDiaries_StartPlanned', { typeKey })}
          />
        ) : (
          <NextButton
            title="Refresh"
            isProcessing={isAsking}
            onPress={() => dispatch(trackingDiariesActions.retrieveNewDiary.request(type))}
          />
        )}
      </Footer>
    </>
  );
}
