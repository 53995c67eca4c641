import { programmesAnalyticsEventActions } from '@ql/application/programmes';
import {
  finishedAndAbandonedProgrammesSelector,
  orderedAvailableProgrammeTypesSelector,
  orderedStartedProgrammesSelector,
} from '@ql/state/programmes';
import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useCallback, useState } from 'react';
import { StatusBar, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { IconHelp } from '../drawings';
import { routing, type ScreenProps } from '../navigation';
import { brandColors, styled, supplementalQuenlowBrandColors as supplemental } from '../theme';
import { NavigationHeaderButton, ScreenTitle, Segments } from '../widgets';
import { programmesHelpId } from './help';
import { ProgrammesIntroduction } from './introduction';
import { AvailableProgrammes, EndedProgrammes, ProgrammesInProgress } from './list-tabs';

type Screen = ScreenProps<'Programmes_List'>;

const hideIntroduction = (navigation: Screen['navigation']) =>
  navigation.setParams({ hideProgrammeIntroduction: true });

function openHelp(navigation: Screen['navigation']) {
  hideIntroduction(navigation);
  routing(navigation).push('Common_InformationCard', {
    informationCardConfigId: programmesHelpId,
  });
}

export const programmeListOptions = ({ navigation }: Screen): NativeStackNavigationOptions => ({
  title: 'Programmes',
  headerStyle: { backgroundColor: supplemental.programmesHeaderColor },
  headerTintColor: 'white',
  headerTitle: ({ children }) => <ScreenTitle style={{ color: 'white' }}>{children}</ScreenTitle>,
  headerRight: ({ tintColor }) => (
    <NavigationHeaderButton
      icon={IconHelp}
      label="About"
      fill={tintColor}
      labelColor={tintColor}
      accessibilityLabel="about"
      onPress={() => openHelp(navigation)}
    />
  ),
});

const tabs = [
  { key: 'AVAILABLE', title: 'Available', accessibilityLabel: 'Available programmes' },
  { key: 'IN_PROGRESS', title: 'In progress', accessibilityLabel: 'In progress programmes' },
  { key: 'FINISHED', title: 'Finished', accessibilityLabel: 'Finished programmes' },
] as const;

type Tab = (typeof tabs)[number]['key'];

/** The patient's choice, until something has been started or has ended since the last look. */
function useTab(started: number, ended: number) {
  const isFocused = useIsFocused();
  const [tab, setTab] = useState<Tab>(started > 0 ? 'IN_PROGRESS' : 'AVAILABLE');
  const [seen, setSeen] = useState({ started, ended });
  if (isFocused && (seen.started !== started || seen.ended !== ended)) {
    setSeen({ started, ended });
    if (ended > seen.ended) setTab('FINISHED');
    else if (started > seen.started) setTab('IN_PROGRESS');
  }
  return [tab, setTab] as const;
}

const Band = styled(View, {}, (_, { layout, primitives }) => ({
  backgroundColor: supplemental.programmesHeaderColor,
  paddingHorizontal: layout.screenPadding,
  paddingVertical: primitives.spacing.small,
}));

/** The courses to begin, those under way, and those that are over. */
export function ProgrammeListScreen({ navigation, route }: Screen) {
  const dispatch = useDispatch();
  const available = useSelector(orderedAvailableProgrammeTypesSelector);
  const started = useSelector(orderedStartedProgrammesSelector);
  const ended = useSelector(finishedAndAbandonedProgrammesSelector);
  const [tab, setTab] = useTab(started.length, ended.length);
  useFocusEffect(
    useCallback(() => {
      StatusBar.setBarStyle('light-content', true);
      return () => StatusBar.setBarStyle('dark-content', true);
    }, []),
  );

  const isNew = started.length + ended.length === 0;
  const views = {
    AVAILABLE: () => (
      <AvailableProgrammes
        plans={available.filter(({ id }) => !started.some(({ plan }) => plan.id === id))}
        introduction={
          isNew &&
          !route.params?.hideProgrammeIntroduction && (
            <ProgrammesIntroduction
              onAbout={() => openHelp(navigation)}
              onDismiss={() => hideIntroduction(navigation)}
            />
          )
        }
      />
    ),
    IN_PROGRESS: () => <ProgrammesInProgress programmes={started} />,
    FINISHED: () => <EndedProgrammes programmes={ended} />,
  };
  return (
    <>
      <Band>
        <Segments
          segments={tabs}
          selected={tab}
          onSelect={(next) => {
            dispatch(programmesAnalyticsEventActions.programmeListTabChanged(tab, next));
            setTab(next);
          }}
          backgroundColor={supplemental.programmesTabBarColor}
          selectedColor={supplemental.programmesSelectedTabColor}
          titleColor={brandColors.darkBlue}
          borderRadius={14}
        />
      </Band>
      {views[tab]()}
    </>
  );
}
