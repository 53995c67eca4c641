import { lastCompletedAssessmentIdSelector } from '@ql/state/assessments';
import type { RootState } from '@ql/state/store';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { useStore } from 'react-redux';

import { routing, type ScreenProps } from '../navigation';

/**
 * Lies under the questionnaire that is being answered. Afterwards it gives way to the thank-you
 * screen, or to where the patient came from when nothing was finished.
 */
export function TakeAssessmentLauncherScreen({
  navigation,
}: ScreenProps<'Assessments_TakeAssessmentLauncher'>) {
  const store = useStore<RootState>();
  const atLaunch = useRef<{ readonly lastCompletedId: string | undefined }>(undefined);

  useFocusEffect(
    useCallback(() => {
      const lastCompletedId = lastCompletedAssessmentIdSelector(store.getState());
      if (!atLaunch.current) {
        atLaunch.current = { lastCompletedId };
        navigation.push('Assessments_TakeAssessment');
      } else if (atLaunch.current.lastCompletedId === lastCompletedId) {
        routing(navigation).goBack();
      } else routing(navigation).replace('Assessments_AssessmentCompleted');
    }, [navigation, store]),
  );

  return null;
}
