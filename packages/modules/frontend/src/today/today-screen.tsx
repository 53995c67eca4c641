import { FRONTEND_TYPES, getGlobalContainer } from '@ql/core/container';
import { idle } from '@ql/platform/idle';
import { assessmentActions, inProgressAssessmentSelector } from '@ql/state/assessments';
import type { RootState } from '@ql/state/store';
import { useDeferredValue, useEffect, useState, type ComponentType } from 'react';
import { View } from 'react-native';
import { useStore } from 'react-redux';

import { styled, useTheme } from '../theme';
import { ScrollView, ScrollViewWithFade } from '../widgets';
import { TodayCarousel } from './carousel';
import { DischargedNotice } from './discharged-notice';
import { useTodayScale } from './scale';
import { WelcomeMessage } from './welcome-message';

declare module '@ql/core/container' {
  interface Bindings {
    QuickLinkButtons: readonly ComponentType[];
  }
}

const CarouselContainer = styled(View, { flexGrow: 1, justifyContent: 'center' });

/** Opens the questionnaire again that the patient was answering when the screens were closed. */
function useContinuedAssessment() {
  const store = useStore<RootState>();
  useEffect(
    () =>
      void idle().then(() => {
        const assessment = inProgressAssessmentSelector(store.getState());
        if (assessment) store.dispatch(assessmentActions.start.success({ assessment }));
      }),
    [store],
  );
}

export function TodayScreen() {
  const { upcomingActivities, primitives } = useTheme();
  const scale = useTodayScale();
  const [quickLinks] = useState(() => getGlobalContainer().get(FRONTEND_TYPES.QuickLinkButtons));
  // The patient sees the greeting and the first card before them.
  const drawnQuickLinks = useDeferredValue(quickLinks, []);
  useContinuedAssessment();
  return (
    <>
      <ScrollViewWithFade contentContainerStyle={{ flexGrow: 1 }}>
        <WelcomeMessage />
        <CarouselContainer>
          <TodayCarousel />
        </CarouselContainer>
        <ScrollView
          horizontal
          style={{ height: 90, flexGrow: 0 }}
          contentContainerStyle={{
            alignItems: 'flex-start',
            // They begin where greeting and card do.
            paddingLeft: primitives.spacing.larger * scale - upcomingActivities.spacing,
          }}
        >
          {drawnQuickLinks.map((QuickLink, place) => (
            <QuickLink key={place} />
          ))}
        </ScrollView>
      </ScrollViewWithFade>
      <DischargedNotice allowDismissal />
    </>
  );
}
