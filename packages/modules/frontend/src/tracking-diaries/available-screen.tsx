import type { User } from '@ql/domain/people';
import { trackingDiaryType } from '@ql/domain/tracking-diaries';
import { quietly } from '@ql/state/kit';
import type { RootState } from '@ql/state/store';
import {
  activeTrackingDiaryByTypeSelector,
  isLookingForDiariesSelector,
  trackingDiariesActions,
  unstartedDiaryTypesSelector,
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
  LiveRegion,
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

function newsOf({ isPrimary, primary }: User, isUnstarted: boolean, isLooking: boolean) {
  if (isUnstarted) {
    return isPrimary
      ? undefined
      : `Your diary has not yet been started by ${primary.identity.name}`;
  }
  return isLooking
    ? 'Checking whether your diary has been started'
    : "We can't check at the moment whether your diary has been started, please try again shortly.";
}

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
  const isLooking = useSelector(isLookingForDiariesSelector);
  const isUnstarted = useSelector(unstartedDiaryTypesSelector).includes(type);
  const hasDiary = useSelector(
    (state: RootState) => activeTrackingDiaryByTypeSelector(state, typeKey) !== undefined,
  );
  const [isInformed, inform] = useHelp(trackingDiaryHelpId);
  useEffect(() => navigation.setOptions({ title: type.name }), [navigation, type]);

  const isInFront = useIsFocused();
  useEffect(() => {
    if (isInFront) dispatch(trackingDiariesActions.lookForDiaries());
  }, [dispatch, isInFront]);
  useEffect(() => {
    if (hasDiary && isInFront) routing(navigation).replace('TrackingDiaries_View', { typeKey });
  }, [hasDiary, isInFront, navigation, typeKey]);

  if (!user) return null;
  const [InformationButton, NextButton] = isInformed
    ? [WhiteNavButton, ConfirmButton]
    : [ConfirmButton, WhiteNavButton];
  const news = newsOf(user, isUnstarted, isLooking);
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
        <LiveRegion text={news}>{news && <WaitingText>{news}</WaitingText>}</LiveRegion>
      </ScrollViewWithFade>
      <Footer>
        {isUnstarted && user.isPrimary ? (
          <NextButton
            title="Start diary"
            onPress={() => push('TrackingDiaries_StartPlanned', { typeKey })}
          />
        ) : (
          <NextButton
            title="Refresh"
            isProcessing={isLooking}
            onPress={() => dispatch(quietly(trackingDiariesActions.retrieveNewDiary.request(type)))}
          />
        )}
      </Footer>
    </>
  );
}
