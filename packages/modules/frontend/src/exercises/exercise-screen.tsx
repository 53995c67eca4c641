import { placeOfExercise, type BasicExercise } from '@ql/domain/patient-plan';
import { articleSelector } from '@ql/state/content';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useState } from 'react';
import { View } from 'react-native';

import { ContentPlaceholder, useResolvedLocation } from '../content';
import { ArticleViewer } from '../content/article';
import { IconExercise, IconTick } from '../drawings';
import { routing, type ScreenProps } from '../navigation';
import { ClinicianInstructions } from '../patient-plan/clinician-instructions';
import { styled, useTheme } from '../theme';
import {
  Bold,
  ConfirmButton,
  FootBar,
  Gone,
  ScrollViewWithFade,
  ThemedPressable,
  useToday,
} from '../widgets';
import { nameOfDay } from './days';
import { DoneTick } from './done-tick';
import { useExercisePlan, type ExercisePlan } from './exercise-plan';

type Inputs = ScreenProps<'BasicExercises_ViewBasicExercise'>;

export const exerciseOptions = ({ route }: Inputs): NativeStackNavigationOptions => ({
  title: `Exercise ${route.params.exerciseIndex + 1}`,
});

const Instructions = styled(View, {}, (_, { layout, library, primitives }) => ({
  paddingVertical: primitives.spacing.default,
  paddingHorizontal: layout.screenPadding,
  backgroundColor: library.article.titlesBackgroundColor,
}));

/** What is seen where the content is pulled down beyond its beginning. */
const Above = styled(
  View,
  { position: 'absolute', top: -500, width: '100%', height: 500 },
  (_, { library }) => ({ backgroundColor: library.article.titlesBackgroundColor }),
);

const Done = styled(
  ThemedPressable,
  { minHeight: 45, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  (_, { primitives }) => ({ gap: primitives.spacing.small }),
);

const DoneText = styled(Bold, {}, (_, { patientPlan, primitives }) => ({
  ...primitives.font.size.default,
  color: patientPlan.doneColour,
}));

interface ExerciseInputs extends Pick<Inputs, 'navigation'> {
  readonly plan: ExercisePlan;
  readonly exercise: BasicExercise;
}

function Exercise({ navigation, plan, exercise }: ExerciseInputs) {
  const { primitives } = useTheme();
  const today = useToday();
  const { location } = exercise.contentIdentity;
  const article = useResolvedLocation(location, articleSelector);
  if (!article) return <ContentPlaceholder subject="article" packageId={location.packageId} />;

  const { goBack } = routing(navigation);
  const dayName = nameOfDay(plan.day, today);
  const doneText = `Marked done for ${dayName}`;
  const markAsDone = async () => {
    if (await plan.mark(exercise)) goBack();
  };
  return (
    <>
      <ScrollViewWithFade style={{ backgroundColor: primitives.colors.white }}>
        <Above />
        {exercise.instructions && (
          <Instructions>
            <ClinicianInstructions instructions={exercise.instructions} />
          </Instructions>
        )}
        <ArticleViewer article={article} />
      </ScrollViewWithFade>
      <FootBar>
        {plan.isDone(exercise) ? (
          <Done accessibilityLabel={doneText} onPress={goBack}>
            <DoneTick isDone />
            <DoneText>{doneText}</DoneText>
          </Done>
        ) : (
          <ConfirmButton
            title={`Mark done for ${dayName}`}
            Icon={IconTick}
            onPress={() => void markAsDone()}
          />
        )}
      </FootBar>
    </>
  );
}

/** The article of an exercise, with what the clinician says about it. */
export function ExerciseScreen({ navigation, route }: Inputs) {
  const plan = useExercisePlan({ navigation, route });
  // It stays the same one when the clinic changes its plan meanwhile.
  const [opened] = useState(plan);
  const first = opened?.exercises[route.params.exerciseIndex];
  const exercise =
    plan && first && plan.exercises[placeOfExercise(first, opened.patientTask, plan.patientTask)];
  if (!plan || !exercise) {
    return <Gone Icon={IconExercise}>This exercise is no longer available</Gone>;
  }
  return <Exercise navigation={navigation} plan={plan} exercise={exercise} />;
}
