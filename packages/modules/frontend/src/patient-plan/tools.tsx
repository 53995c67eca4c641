/*
 * Defines the tiles that lead to the other parts of the app, and draws those that apply to the
 * patient. An entry in `tools` decides from the store whether it is available, and names the
 * screen it opens. `MyTools` does no filtering itself: it expects the caller to pass the available
 * entries, and lays them out in two columns. Its background changes with the charts header, which
 * may follow the tiles.
 */
import { startCase } from '@ql/core/formatting';
import { device } from '@ql/platform/device';
import { hasGoalsSelector } from '@ql/state/goals';
import { hasMedicationSelector } from '@ql/state/medication';
import type { RootState } from '@ql/state/store';
import { View } from 'react-native';
import { useSelector } from 'react-redux';

import { MyChartSignpostingHeader } from '../charts/signposting';
import {
  IconApps,
  IconCBTSymptoms,
  IconDiaries,
  IconFlare,
  IconGoals,
  IconIrrigation,
  IconMeasurements,
  IconMedication,
  IconMedicinalFormInjections,
  IconOutcomes,
  IconProgrammes,
  IconSymptoms,
} from '../drawings';
import { getNavigationContainerRef, routing } from '../navigation';
import { brandColors, styled } from '../theme';
import { ColumnLayout, Text, ThemedGridButton, TwoColumnItem, type IconType } from '../widgets';

type Screens = ReturnType<typeof routing>;

export interface Tool {
  /**
   * A function is for a title that depends on the store; the tile runs it inside a selector, so
   * the text follows later changes.
   */
  readonly title: string | ((state: RootState) => string);
  readonly Icon: IconType;
  readonly isAvailable: (state: RootState) => boolean;
  /**
   * Receives the navigation functions at the moment of the press, so an entry can be a constant
   * outside React.
   */
  readonly open: (screens: Screens) => void;
}

/**
 * Serves both as the route parameters and as the key looked up in the store, which keeps the two
 * in step.
 */
const injectionDiary = { typeKey: 'VOR-PALVERON-INJECTION' };

const isInjectionDiaryAvailable = ({ trackingDiaries }: RootState) =>
  trackingDiaries.available.some(({ key }) => key === injectionDiary.typeKey);

/**
 * `active` may be absent, and the diary then counts as not started.
 */
const isInjectionDiaryStarted = ({ trackingDiaries }: RootState) =>
  trackingDiaries.active?.has(injectionDiary.typeKey) ?? false;

/** Everything that the clinic offers, or the patient has begun, in the order of the tiles. */
export const tools: readonly Tool[] = [
  {
    title: 'Injection diary',
    Icon: IconMedicinalFormInjections,
    // This entry and the next share a title and icon but exclude each other: both need the diary
    // to be available, and whether it has been started picks one. At most one tile is shown,
    // leading to the diary itself or to the screen for an available one.
    isAvailable: (state) => isInjectionDiaryAvailable(state) && isInjectionDiaryStarted(state),
    open: ({ push }) => push('TrackingDiaries_View', injectionDiary),
  },
  {
    title: 'Injection diary',
    Icon: IconMedicinalFormInjections,
    isAvailable: (state) => isInjectionDiaryAvailable(state) && !isInjectionDiaryStarted(state),
    open: ({ push }) => push('TrackingDiaries_ViewAvailable', injectionDiary),
  },
  {
    title: 'Questionnaires',
    Icon: IconOutcomes,
    // A missing list and an empty one both hide the tile.
    isAvailable: ({ assessments }) => !!assessments.available?.length,
    open: ({ push }) => push('Assessments_AssessmentList'),
  },
  {
    title: 'Programmes',
    Icon: IconProgrammes,
    // Either list is enough: nothing available but 1 started gives 1, so a begun programme stays
    // within reach.
    isAvailable: ({ programmes: { available, started } }) => available.length + started.length > 0,
    open: ({ push }) => push('Programmes_List'),
  },
  {
    title: 'Medication',
    Icon: IconMedication,
    isAvailable: hasMedicationSelector,
    open: ({ push }) => push('Medication_List'),
  },
  {
    title: 'Goals',
    Icon: IconGoals,
    isAvailable: hasGoalsSelector,
    open: ({ push }) => push('Goals_List'),
  },
  {
    // The fallback covers a configuration without a title. It also keeps the selector from failing
    // if the configuration goes while the tile is still mounted.
    title: ({ episodes }) => startCase(episodes.config?.term.title ?? 'Episodes'),
    Icon: IconFlare,
    isAvailable: ({ episodes }) => episodes.config !== undefined,
    open: ({ push }) => push('Episodes_Home'),
  },
  {
    title: 'Diaries',
    Icon: IconDiaries,
    // `available` is counted by `length` and `active` by `size`, and either may be absent. An
    // active diary keeps the tile even when none is on offer.
    isAvailable: ({ diaries: { available, active } }) => !!available?.length || !!active?.size,
    open: ({ push }) => push('Diaries_DiaryList'),
  },
  {
    title: 'Measurements',
    Icon: IconMeasurements,
    isAvailable: ({ measures }) => measures.available.length > 0,
    open: ({ push }) => push('Measures_List'),
  },
  {
    title: 'Key symptoms',
    Icon: IconSymptoms,
    isAvailable: ({ involuntaryEvents }) => involuntaryEvents.available.length > 0,
    open: ({ push }) => push('InvoluntaryEvents_List'),
  },
  {
    title: 'Additional symptoms',
    Icon: IconCBTSymptoms,
    isAvailable: ({ mentalDuradu }) => mentalDuradu.cbtSymptomTrackersAvailable,
    open: ({ push }) => push('MentalDuradu_SymptomTrackerList'),
  },
  {
    title: 'Irrigation',
    Icon: IconIrrigation,
    isAvailable: ({ transanalIrrigations }) => transanalIrrigations.available.length > 0,
    open: ({ push }) => push('TransanalIrrigations_List'),
  },
  {
    title: 'My apps',
    Icon: IconApps,
    isAvailable: ({ externalApps }) => externalApps.available.length > 0,
    open: ({ push }) => push('MyApps_List'),
  },
];

const toolsBackground = brandColors.deepBlue;
/**
 * Passed to the charts header as its lower colour and used for the area behind it, so the two meet
 * without a visible edge.
 */
const chartsBackground = '#260890';

const Section = styled(View, {}, (_, { primitives: { spacing } }) => ({
  paddingTop: spacing.large,
  backgroundColor: toolsBackground,
}));

/** What is seen where the content is pulled up beyond its end. */
const Below = styled(View, { position: 'absolute', bottom: -1000, width: '100%', height: 1000 });

const Title = styled(Text, {}, (_, { layout, primitives: { colors, font } }) => ({
  ...font.size.larger,
  ...font.weight.semibold,
  color: colors.white,
  paddingHorizontal: layout.screenPadding,
}));

function ToolTile({ title, Icon, open }: Tool) {
  // A fixed title is returned as it is; the hook runs in both cases, because hooks can't be called
  // conditionally.
  const shownTitle = useSelector((state: RootState) =>
    typeof title === 'string' ? title : title(state),
  );
  // The navigation container is asked for on the press, so drawing the tile doesn't depend on it.
  return (
    <ThemedGridButton
      title={shownTitle}
      Icon={Icon}
      onPress={() => open(routing(getNavigationContainerRef()))}
    />
  );
}

interface MyToolsInputs {
  /**
   * Must hold the same objects as `tools`, since tiles get their place there as their key. A copy
   * would give -1, and two copies would clash. The title wouldn't do as a key, because two entries
   * share one.
   */
  readonly available: readonly Tool[];
  readonly hasCharts: boolean;
}

export function MyTools({ available, hasCharts }: MyToolsInputs) {
  // The colour of whatever comes last: the charts header if there is one, otherwise the tools
  // section.
  const backgroundColor = hasCharts ? chartsBackground : toolsBackground;
  // On iOS a scroll view can be pulled beyond its end. A strip 1000 high, placed 1000 below the
  // bottom edge, continues the last colour there.
  return (
    <View style={{ flexGrow: 1, backgroundColor }}>
      <Section>
        <Title role="heading">My tools</Title>
        <ColumnLayout>
          {available.map((tool) => (
            <TwoColumnItem key={tools.indexOf(tool)}>
              <ToolTile {...tool} />
            </TwoColumnItem>
          ))}
        </ColumnLayout>
      </Section>
      {hasCharts && (
        <MyChartSignpostingHeader
          fills={{ top: toolsBackground, bottom: chartsBackground }}
          headerTextColor="white"
          hideDropShadow
        />
      )}
      {device.isIOS && <Below style={{ backgroundColor }} />}
    </View>
  );
}
