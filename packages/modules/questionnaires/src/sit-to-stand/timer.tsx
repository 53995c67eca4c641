import { IllegalStateError } from '@ql/core/errors';
import { reportError } from '@ql/core/reporting';
import type { QuestionInformationViewProps } from '@ql/domain/questions';
import { isInlineQuestionInformationViewProps } from '@ql/frontend/questions';
import { styled } from '@ql/frontend/theme';
import {
  AdjacentButtonContainer,
  ConfirmButton,
  LeftSide,
  RightSide,
  WhiteNavButton,
} from '@ql/frontend/widgets';
import { Film } from '@ql/platform/film';
import { useState } from 'react';
import { View } from 'react-native';

import film from './timer.mp4';
import { useIsWatched } from './watched';

/** Gives way to large texts above it, so that the buttons stay in view. */
const Screen = styled(
  View,
  { flex: 1, minHeight: 150, overflow: 'hidden' },
  (_, { primitives: { colors, corners, spacing } }) => ({
    marginBottom: spacing.large,
    borderRadius: corners.large,
    backgroundColor: colors.white,
  }),
);

function Timer({ moveToNextPage }: { readonly moveToNextPage: () => void }) {
  const [isLoaded, setLoaded] = useState(false);
  const [isRunning, setRunning] = useState(false);
  const isWatched = useIsWatched();
  const rewind = () => setRunning(false);
  if (isRunning && !isWatched) rewind();

  return (
    <View style={{ flex: 1 }}>
      <Screen>
        <Film
          source={film}
          isPlaying={isRunning}
          onLoaded={() => setLoaded(true)}
          onEnded={moveToNextPage}
          onFailed={(reason) =>
            reportError(
              new IllegalStateError('MORVA-SIT-TO-STAND-exercise-timer video cannot be loaded'),
              { error: JSON.stringify(reason) },
            )
          }
        />
      </Screen>
      {isRunning ? (
        <AdjacentButtonContainer>
          <LeftSide>
            <WhiteNavButton title="Reset" onPress={rewind} fullwidth />
          </LeftSide>
          <RightSide>
            <WhiteNavButton
              title="End timer"
              onPress={() => {
                rewind();
                moveToNextPage();
              }}
              fullwidth
            />
          </RightSide>
        </AdjacentButtonContainer>
      ) : (
        <ConfirmButton title="Start timer" disabled={!isLoaded} onPress={() => setRunning(true)} />
      )}
    </View>
  );
}

export function ExerciseTimerView(inputs: QuestionInformationViewProps) {
  if (isInlineQuestionInformationViewProps(inputs)) {
    throw new IllegalStateError(
      'ExerciseTimerQuestionInformationCustomView should not be used in the inline display mode',
    );
  }
  return <Timer moveToNextPage={inputs.moveToNextPage} />;
}
