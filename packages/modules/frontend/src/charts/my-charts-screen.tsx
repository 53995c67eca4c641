import { completedAssessmentRecords } from '@ql/state/assessments';
import { availableChartsSelector, type AvailableChart } from '@ql/state/charts';
import { useEffect, useEffectEvent, useMemo, useState } from 'react';
import { View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';

import { routing, useHeldRemoval, type Routes, type ScreenProps } from '../navigation';
import { styled, useTheme } from '../theme';
import {
  CarouselPagination,
  ModalSafeAreaSpacer,
  useReading,
  VerticallyCenteredActivityIndicator,
} from '../widgets';
import { chartsFrontendAnalyticsEventsActions, type ViewedChart } from './actions';
import { ChartMenu } from './chart-menu';
import { ChartNavigation } from './chart-navigation';
import { MyChartsCloseButton } from './close-button';
import { MyChartsChart } from './my-charts-chart';
import { NoDataChart } from './no-data';
import { useMadeFrom } from './points';

const ROTATION_MS = 100;

const Page = styled(SafeAreaView, { flex: 1 }, (_, { primitives }) => ({
  paddingRight: primitives.spacing.small,
}));

/** The way out stands above large names, which need the whole width. */
const Header = styled(
  View,
  {
    flexDirection: 'row',
    flexWrap: 'wrap-reverse',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  (_, { layout, primitives }) => ({
    gap: primitives.spacing.small,
    marginTop: layout.screenPadding,
    paddingHorizontal: layout.screenPadding,
  }),
);

interface MyChartsInputs {
  /** All that are offered, in their order. */
  readonly charts: readonly AvailableChart[];
  readonly request: Routes['Charts_MyCharts'];
  /** Called with each chart that comes into view, and with nothing when there is none. */
  readonly onView: (viewed: ViewedChart) => void;
  readonly onClose: () => void;
}

/** The patient's own data, one chart at a time. */
export function MyCharts({ charts, request, onView, onClose }: MyChartsInputs) {
  const { chartTheme, primitives } = useTheme();
  const [isMenuOpen, setMenuOpen] = useState(false);
  const [chosenId, setChosenId] = useState(request?.initialChartId);
  // The latest results of a questionnaire may have no score.
  const areResultsToCome = useReading(completedAssessmentRecords);
  const isReading =
    areResultsToCome && charts.some(({ records }) => records === completedAssessmentRecords);
  const filled = useMadeFrom([charts, isReading], () =>
    charts.filter((chart) => chart.hasPoints()),
  );
  const selected = useMadeFrom<AvailableChart | undefined>([filled, chosenId], (before) => {
    const wanted = chosenId ?? before?.id;
    return filled.find(({ id }) => id === wanted) ?? filled[0];
  });

  const isUndecided = isReading && !selected;
  const tell = useEffectEvent(() => {
    if (isUndecided) return;
    onView(selected ? { chart: selected, isViewedAsDefaultChart: chosenId === undefined } : {});
  });
  useEffect(() => tell(), [selected?.id, isUndecided]);

  if (isUndecided) return <VerticallyCenteredActivityIndicator />;
  if (!selected) {
    return (
      <Page edges={['top', 'left', 'right']}>
        <NoDataChart onClose={onClose} />
        <ModalSafeAreaSpacer height={10} />
      </Page>
    );
  }
  const select = ({ id }: AvailableChart) => setChosenId(id);
  return (
    <Page edges={['top', 'left', 'right']}>
      <Header>
        <ChartNavigation
          charts={filled}
          selected={selected}
          onSelect={select}
          onOpenMenu={() => setMenuOpen(true)}
        />
        <MyChartsCloseButton onPress={onClose} />
      </Header>
      <MyChartsChart chart={selected} initialZoomRange={request?.initialZoomRange} />
      <CarouselPagination
        numberOfDots={filled.length}
        activeDotIndex={filled.indexOf(selected)}
        dotColor={chartTheme.chartColour}
        inactiveDotColor={primitives.colors.grey.light}
      />
      <ModalSafeAreaSpacer height={10} />
      <ChartMenu
        charts={filled}
        selected={selected}
        onSelect={select}
        isOpen={isMenuOpen}
        onClose={() => setMenuOpen(false)}
      />
    </Page>
  );
}

export function MyChartsScreen({ navigation, route }: ScreenProps<'Charts_MyCharts'>) {
  const dispatch = useDispatch();
  const available = useSelector(availableChartsSelector);
  const charts = useMemo(() => [...available.values()].flat(), [available]);

  // The screen below would be seen lying on its side.
  useHeldRemoval(true, async () => {
    navigation.setOptions({ orientation: 'portrait_up' });
    await new Promise((resolve) => setTimeout(resolve, ROTATION_MS));
    return true;
  });

  return (
    <MyCharts
      charts={charts}
      request={route.params}
      onView={(viewed) => dispatch(chartsFrontendAnalyticsEventsActions.myChartsViewed(viewed))}
      onClose={() => routing(navigation).goBack()}
    />
  );
}
