import type { LocalDate } from '@ql/core/dates';
import type { User } from '@ql/domain/people';
import type { TrackingDiary } from '@ql/domain/tracking-diaries';
import { hasFailed } from '@ql/state/failures';
import { quietly } from '@ql/state/kit';
import { userIsOfflineOrThrottledSelector } from '@ql/state/sign-in';
import type { RootState } from '@ql/state/store';
import {
  activeTrackingDiaryByTypeSelector,
  trackingDiariesActions,
} from '@ql/state/tracking-diaries';
import { userSelector } from '@ql/state/user';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useCallback, useEffect, useState } from 'react';
import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { EntryButtons } from '../diaries';
import { IconPrint } from '../drawings';
import { routing, type ScreenProps } from '../navigation';
import { styled } from '../theme';
import {
  AdjacentButtonContainer,
  BasicText,
  LeftSide,
  LiveRegion,
  NavButton,
  NavigationHeaderButton,
  RightSide,
  VerticallyCenteredActivityIndicator,
} from '../widgets';
import { DiaryCalendar } from './calendar';
import { CheckingOverlay } from './checking-overlay';
import { trackingEntryLook } from './registry';
import { useScreenTrace } from './traces';

const Footer = styled(
  View,
  { borderTopWidth: 1 },
  (_, { layout, primitives: { colors, spacing } }) => ({
    gap: spacing.small,
    paddingHorizontal: layout.screenPadding,
    paddingVertical: spacing.default,
    borderTopColor: colors.grey.lighter,
    backgroundColor: colors.white,
  }),
);

type Screen = ScreenProps<'TrackingDiaries_View'>;

interface DiaryViewInputs extends Pick<Screen, 'navigation'> {
  readonly diary: TrackingDiary;
  readonly user: User;
}

function DiaryView({ navigation, diary, user }: DiaryViewInputs) {
  const { id: diaryId, type } = diary;
  const { push } = routing(navigation);
  const dispatch = useDispatch();
  const isOffline = useSelector(userIsOfflineOrThrottledSelector);
  const hasCheckFailed = useSelector(hasFailed(trackingDiariesActions.retrieveDiaryUpdates));
  const [hasAsked, setAsked] = useState(false);
  const [isChecking, setChecking] = useState(false);
  const problem =
    isOffline || (hasAsked && hasCheckFailed && !isChecking)
      ? "We can't send or receive diary updates at the moment, please try again shortly."
      : undefined;
  useScreenTrace('ConnectedViewTrackingDiaryScene');
  useEffect(() => navigation.setOptions({ title: type.name }), [navigation, type]);

  const look = useCallback(
    () => void dispatch(quietly(trackingDiariesActions.retrieveDiaryUpdates.request(diaryId))),
    [dispatch, diaryId],
  );
  // Also after each change: until there is no more news the diary is a new one.
  useEffect(look, [look, diary]);

  const openDay = useCallback(
    (date: LocalDate) =>
      routing(navigation).push('TrackingDiaries_ViewAgenda', {
        diaryId,
        selectedDate: date.toString(),
      }),
    [navigation, diaryId],
  );
  return (
    <>
      <EntryButtons
        types={type.entryTypes}
        lookOf={trackingEntryLook}
        onPress={({ key: entryTypeKey }) =>
          push('TrackingDiaries_AddAmendEntry', {
            formType: 'add',
            diaryId,
            entryTypeKey,
            screenNameToNavigateToAfterFinishing: 'TrackingDiaries_ViewAgenda',
          })
        }
      />
      <View style={{ flex: 1 }}>
        <DiaryCalendar diary={diary} onDayPress={openDay} />
        {isChecking && (
          <CheckingOverlay
            label="Checking for new entries from other users"
            onEnd={() => setChecking(false)}
          />
        )}
      </View>
      <Footer>
        <LiveRegion text={problem}>
          {problem && (
            <BasicText maxFontSizeMultiplier={1.3} style={{ textAlign: 'center' }}>
              {problem}
            </BasicText>
          )}
        </LiveRegion>
        <AdjacentButtonContainer>
          <LeftSide>
            <NavButton
              fullwidth
              title="Refresh diary"
              disabled={isOffline || isChecking}
              onPress={() => {
                setAsked(true);
                setChecking(true);
                look();
              }}
            />
          </LeftSide>
          <RightSide>
            <NavButton
              fullwidth
              title="Injection plan"
              onPress={() =>
                push(
                  user.isPrimary
                    ? 'TrackingDiaries_UpdateTrackingPlan'
                    : 'TrackingDiaries_ViewTrackingPlan',
                  { diaryId },
                )
              }
            />
          </RightSide>
        </AdjacentButtonContainer>
      </Footer>
    </>
  );
}

/** The home of a diary that several people keep. A link can open it before the diary has come. */
export function ViewTrackingDiaryScreen({ navigation, route }: Screen) {
  const { typeKey } = route.params;
  const user = useSelector(userSelector);
  const diary = useSelector((state: RootState) =>
    activeTrackingDiaryByTypeSelector(state, typeKey),
  );
  if (!diary || !user) return <VerticallyCenteredActivityIndicator />;
  return <DiaryView navigation={navigation} diary={diary} user={user} />;
}

export const viewTrackingDiaryOptions = ({
  navigation,
  route,
}: Screen): NativeStackNavigationOptions => ({
  title: 'Diary',
  headerRight: ({ tintColor }) => (
    <NavigationHeaderButton
      icon={IconPrint}
      label="Print & share"
      fill={tintColor}
      accessibilityLabel="Print and share diary"
      onPress={() =>
        routing(navigation).push('TrackingDiaries_ViewPrint', { type: route.params.typeKey })
      }
    />
  ),
});
