import { IllegalStateError } from '@ql/core/errors';
import type { QuestionInformationViewProps } from '@ql/domain/questions';
import { isInlineQuestionInformationViewProps, QuestionTextPaged } from '@ql/frontend/questions';
import { styled } from '@ql/frontend/theme';
import { useEffect } from 'react';
import { View } from 'react-native';

import { Exercise } from './exercise';
import { useIsWatched } from './watched';

const Paragraph = styled(QuestionTextPaged, { textAlign: 'left' });

const Page = styled(View, { flexGrow: 1 }, (_, { primitives }) => ({
  gap: primitives.spacing.default,
}));

export function SitToStandExerciseInstructionsView(inputs: QuestionInformationViewProps) {
  if (isInlineQuestionInformationViewProps(inputs)) {
    throw new IllegalStateError(
      'SitToStandExerciseInstructionsView should not be used in the inline display mode',
    );
  }
  const isWatched = useIsWatched();
  useEffect(() => {
    const change = isWatched ? 'playing' : 'pausing';
    console.log(`SitToStandExerciseInstructionsView ${change} animation`);
  }, [isWatched]);
  return (
    <Page>
      <Paragraph>
        This test measures how many times you can stand up from a seated position within one minute.
      </Paragraph>
      <Exercise isMoving={isWatched} />
      <Paragraph>
        You need a stable chair, and a place for your phone where you can see the timer. Please turn
        the volume up, so that you can hear the timer.
      </Paragraph>
      <Paragraph>You can find more instructions in the library.</Paragraph>
    </Page>
  );
}
