import { programmesAnalyticsEventActions as events } from '@ql/application/programmes';
import { boundClock } from '@ql/core/container';
import {
  getNextTaskToComplete,
  getPastAndCurrentProgrammeParts,
  getProgrammePartStatus,
  isInLastPart,
  isProgrammeBlocked,
  type Programme,
} from '@ql/domain/programmes';
import { useIsFocused } from '@react-navigation/native';
import { Fragment, useEffect, useEffectEvent, useMemo, useState } from 'react';
import { View } from 'react-native';
import { useDispatch } from 'react-redux';

import { useIsInView, type ScreenProps } from '../navigation';
import { useTheme } from '../theme';
import { defaultLayoutAnimation, ScrollView, SheetAfterLoss, useToday } from '../widgets';
import { Reveal, useRevealing } from '../widgets/reveal';
import { Arrow } from './arrow';
import { ProgrammeDescription } from './description';
import { ComingUpButton, ProgrammeDone, WayOut } from './footer';
import { ProgrammeEnded, useOpenedProgramme } from './opened-programme';
import { animateMoveOn, usePartActions } from './part-actions';
import { PartCard } from './part-card';
import { usePlanTheme } from './plan-theme';
import { MARGIN_ABOVE_PARTS, useWayToNext } from './way-to-next';
import { WaveEdge } from './wave-edge';

/** What is recorded above the screen shows when the patient is back, who sees the cards move on. */
function useProgrammeInView(programme: Programme): Programme {
  const isInView = useIsInView(animateMoveOn);
  const [shown, setShown] = useState(programme);
  if (isInView && shown !== programme) setShown(programme);
  return isInView ? programme : shown;
}

/** Tells whenever the patient comes to a programme that has to wait. */
function useBlockedEvent(programme: Programme) {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const tell = useEffectEvent(() => {
    if (isProgrammeBlocked(programme, boundClock())) dispatch(events.programmeBlocked(programme));
  });
  useEffect(() => {
    if (isFocused) tell();
  }, [isFocused]);
}

interface ActiveProgrammeInputs extends Pick<ScreenProps<'Programmes_ViewActive'>, 'navigation'> {
  readonly programme: Programme;
}

function ActiveProgramme({ navigation, programme: latest }: ActiveProgrammeInputs) {
  const { programmes, primitives } = useTheme();
  const { activeProgrammesBackgroundColor: topColor } = programmes;
  const programme = useProgrammeInView(latest);
  const { plan } = programme;
  const dispatch = useDispatch();
  const actions = usePartActions(programme.id);
  const divider = usePlanTheme(plan)?.brandedDivider;
  const next = useMemo(() => getNextTaskToComplete(programme), [programme]);
  const waveHeight = divider?.height ?? 0;
  const { scrollView, measure, returnToNext } = useWayToNext(next, waveHeight);
  const { frame, follow, reveal } = useRevealing(scrollView);
  const [showsFuture, setShowsFuture] = useState(false);
  // A part that has waited opens at midnight.
  useToday();
  useBlockedEvent(latest);
  useEffect(() => {
    navigation.setOptions({ title: plan.name, headerStyle: { backgroundColor: topColor } });
  }, [navigation, plan, topColor]);

  function toggleFuture() {
    if (showsFuture) animateMoveOn();
    else defaultLayoutAnimation(undefined, 450, 250);
    const event = showsFuture ? events.futurePartsCollapsed : events.futurePartsExpanded;
    dispatch(event(programme));
    setShowsFuture(!showsFuture);
  }

  const parts = showsFuture ? plan.parts : getPastAndCurrentProgrammeParts(programme, next);
  return (
    <View ref={frame} style={{ flex: 1, backgroundColor: primitives.colors.grey.lighter }}>
      <ScrollView
        ref={scrollView}
        stickyHeaderIndices={[1]}
        scrollEventThrottle={16}
        onScroll={follow}
        onLayout={measure('window')}
      >
        <View onLayout={measure('top')}>
          <ProgrammeDescription expandable plan={plan} />
        </View>
        <WaveEdge divider={divider} color={topColor} />
        <Reveal value={reveal}>
          <View style={{ height: waveHeight / 2 + MARGIN_ABOVE_PARTS }} />
          {parts.map((part) => (
            <Fragment key={part.id}>
              <View onLayout={measure(part.id)}>
                <PartCard
                  part={part}
                  programme={programme}
                  next={next}
                  actions={actions}
                  returnToNext={returnToNext}
                />
              </View>
              <Arrow
                plan={plan}
                isPassed={getProgrammePartStatus(part, programme) === 'Finished'}
              />
            </Fragment>
          ))}
          {next ? (
            <>
              {!isInLastPart(next) && (
                <ComingUpButton isShown={showsFuture} onToggle={toggleFuture} />
              )}
              {(plan.parts.length === 1 || showsFuture) && <WayOut />}
            </>
          ) : (
            <ProgrammeDone plan={plan} />
          )}
          <SheetAfterLoss keys={next ? [next.task.id] : []} />
        </Reveal>
      </ScrollView>
    </View>
  );
}

/** A course that the patient works through, or has finished. */
export function ActiveProgrammeScreen({ navigation, route }: ScreenProps<'Programmes_ViewActive'>) {
  const programme = useOpenedProgramme(route.params.id);
  if (!programme) return <ProgrammeEnded />;
  return <ActiveProgramme key={programme.id} navigation={navigation} programme={programme} />;
}
