import type { BasicExercise } from '@ql/domain/patient-plan';
import { device } from '@ql/platform/device';
import { articleSelector } from '@ql/state/content';
import type { RootState } from '@ql/state/store';
import { View } from 'react-native';
import { useSelector } from 'react-redux';

import { explain, obstacleBefore, RedownloadButton, useSummary } from '../content';
import { ClinicianInstructions } from '../patient-plan/clinician-instructions';
import { styled } from '../theme';
import { CardText, CardTitle, defaultDropShadow, Menu, Text, ThemedPressable } from '../widgets';
import { DoneTick } from './done-tick';
import { ExercisePicture } from './exercise-picture';

const Card = styled(
  View,
  { flexDirection: 'row', ...defaultDropShadow },
  (_, { layout, summaryPanel, primitives: { colors, spacing } }) => ({
    marginHorizontal: layout.screenPadding,
    marginBottom: spacing.default,
    borderRadius: summaryPanel.borderRadius,
    backgroundColor: colors.white,
  }),
);

/** Picture and words share a row, as long as the words have room in it. */
const Content = styled(
  View,
  { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  (_, { primitives: { spacing } }) => ({ gap: spacing.default, padding: spacing.default }),
);

const Words = styled(View, { flexGrow: 1, maxWidth: '100%' }, (_, { primitives: { spacing } }) => ({
  flexBasis: 110 * device.fontScale(),
  gap: spacing.smaller,
}));

const Corner = styled(View, {
  width: 44,
  height: 44,
  alignItems: 'center',
  justifyContent: 'center',
});

const Place = styled(
  Text,
  {},
  ({ isDone }: { isDone: boolean }, { patientPlan, primitives: { colors, font } }) => ({
    ...font.size.small,
    ...font.weight.bold,
    color: isDone ? patientPlan.doneColour : colors.grey.darkest,
  }),
);

interface ExerciseItemInputs {
  readonly exercise: BasicExercise;
  /** Where it stands in the plan: "Exercise 1". */
  readonly place: string;
  /** In the middle of a sentence: "today". */
  readonly day: string;
  readonly isDone: boolean;
  readonly onOpen: () => void;
  readonly onMark: () => void;
}

/** An exercise of the plan, whatever has become of its article. */
export function ExerciseItem({ exercise, place, day, isDone, onOpen, onMark }: ExerciseItemInputs) {
  const { instructions, contentIdentity } = exercise;
  const article = useSelector((state: RootState) =>
    articleSelector(state, contentIdentity.location),
  );
  const obstacle = useSelector((state: RootState) =>
    obstacleBefore(state, contentIdentity.location, article),
  );
  const summary = useSummary(obstacle ? undefined : article);
  const { title, subtitle } = summary?.fullTitle ?? contentIdentity.fullTitle;

  const content = (
    <Content>
      {obstacle === 'failed' ? (
        <RedownloadButton />
      ) : (
        <ExercisePicture
          url={summary?.image?.url}
          isLoading={obstacle === 'waiting' || obstacle === 'offline'}
        />
      )}
      <Words>
        <Place isDone={isDone}>{place}</Place>
        <CardTitle>{title}</CardTitle>
        {obstacle && <CardText>{explain(obstacle, 'exercise')}</CardText>}
        {!obstacle && contentIdentity.fullTitle.subtitle && <CardText>{subtitle}</CardText>}
        {!obstacle && instructions && (
          <ClinicianInstructions instructions={instructions} size="compact" />
        )}
      </Words>
    </Content>
  );
  const tick = (
    <Corner>
      <DoneTick isDone={isDone} />
    </Corner>
  );
  return (
    <Card testID="exercise-container">
      {obstacle ? (
        content
      ) : (
        <ThemedPressable style={{ flex: 1, flexDirection: 'row' }} onPress={onOpen}>
          {content}
          {isDone && tick}
        </ThemedPressable>
      )}
      {obstacle && tick}
      {!obstacle && !isDone && (
        <Menu
          title={place}
          actions={[{ id: 'markDoneForTheDay', title: `Mark done for ${day}` }]}
          onAction={onMark}
        >
          {(open) => (
            <ThemedPressable
              testID="mark-as-done-menu"
              accessibilityLabel={`${place}, not marked done for the day`}
              onPress={open}
            >
              {tick}
            </ThemedPressable>
          )}
        </Menu>
      )}
    </Card>
  );
}
