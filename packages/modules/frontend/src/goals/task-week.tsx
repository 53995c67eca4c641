import { formatDate, StandardDateFormat } from '@ql/core/formatting';
import type { GoalTask } from '@ql/domain/goals';
import { device } from '@ql/platform/device';
import { View } from 'react-native';

import { IconCross, IconTick } from '../drawings';
import { ThemedCheckbox } from '../questions';
import { styled, useTheme, type Colour, type ThemeGradientProps, type Theme } from '../theme';
import {
  defaultDropShadow,
  StyledLinearGradient,
  Text,
  ThemedPressable,
  TouchArea,
} from '../widgets';
import type { DailyTaskState, TaskDay } from './weeks';

const Panel = styled(
  View,
  defaultDropShadow,
  (_, { primitives: { colors, corners, spacing } }) => ({
    gap: spacing.default,
    padding: spacing.small,
    borderRadius: corners.larger,
    backgroundColor: colors.white,
  }),
);

const Heading = styled(
  View,
  { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  (_, { primitives }) => ({ gap: primitives.spacing.small }),
);

/** Only large text leaves no room beside it. */
const Title = styled(Text, { flexGrow: 1, maxWidth: '100%' }, (_, { text, primitives }) => ({
  ...primitives.font.size.large,
  ...primitives.font.weight.bold,
  flexBasis: 130 * device.fontScale(),
  color: text.defaultColor,
}));

const Week = styled(
  View,
  { flexDirection: 'row' },
  (_, { primitives: { colors, corners, spacing } }) => ({
    gap: spacing.smaller,
    padding: spacing.smaller,
    borderRadius: corners.default,
    backgroundColor: colors.grey.lightest,
  }),
);

const Column = styled(View, { flex: 1 }, (_, { primitives }) => ({
  gap: primitives.spacing.smaller,
}));

const DayName = styled(Text, { textAlign: 'center' }, (_, { text, primitives }) => ({
  ...primitives.font.size.smaller,
  color: text.defaultColor,
}));

const cellShape = { height: 48, overflow: 'hidden' } as const;

const Cell = styled(
  ThemedPressable,
  { ...cellShape, borderWidth: 1 },
  (_, { primitives: { colors, corners } }) => ({
    borderRadius: corners.small,
    borderColor: colors.grey.darker,
    backgroundColor: colors.white,
  }),
);

const NoCells = styled(View, { flexGrow: 1 }, (_, { primitives: { colors, corners } }) => ({
  borderRadius: corners.small,
  backgroundColor: colors.white,
}));

const Centred = styled(View, { flex: 1, alignItems: 'center', justifyContent: 'center' });

interface Answer {
  readonly state: DailyTaskState;
  readonly word: string;
  /** What pressing an empty cell does, and what a filled one says. */
  readonly verb: string;
  readonly participle: string;
  readonly Icon: typeof IconTick;
  readonly lookOf: (goals: Theme['goals']) => readonly [fill: ThemeGradientProps, text: Colour];
}

const answers: readonly Answer[] = [
  {
    state: 'completed',
    word: 'Yes',
    verb: 'Complete',
    participle: 'Completed',
    Icon: IconTick,
    lookOf: (goals) => [goals.completedColor, goals.completedTextColor],
  },
  {
    state: 'failed',
    word: 'No',
    verb: 'Fail',
    participle: 'Failed',
    Icon: IconCross,
    lookOf: (goals) => [goals.failColor, goals.failTextColor],
  },
];

const AnswerFace = ({ word, Icon, color }: Answer & { readonly color: Colour }) => (
  <Centred>
    <Icon width={16} height={16} fill={color} />
    <DayName allowFontScaling={false} style={{ color }}>
      {word}
    </DayName>
  </Centred>
);

function FilledAnswer(answer: Answer) {
  const [{ startColor, endColor, ...direction }, color] = answer.lookOf(useTheme().goals);
  return (
    <>
      <StyledLinearGradient colors={[startColor, endColor]} {...direction} />
      <AnswerFace {...answer} color={color} />
    </>
  );
}

interface TaskWeekInputs {
  readonly task: GoalTask;
  readonly days: readonly TaskDay[];
  readonly onToggleCompleted: () => void;
  /** Records what is wanted, or takes back what the day has already. */
  readonly onRecord: (day: TaskDay, wanted: DailyTaskState) => void;
}

/** How a task went on each day of a week. */
export function TaskWeek({ task, days, onToggleCompleted, onRecord }: TaskWeekInputs) {
  const { text } = useTheme();
  const cellOf = (day: TaskDay, number: number) => (answer: Answer) => {
    const { state, verb, participle } = answer;
    const isFilled = day.state === state;
    return (
      <Cell
        key={state}
        aria-selected={isFilled}
        accessibilityLabel={`${isFilled ? participle : verb} task ${task.title} for day ${number}`}
        onPress={() => onRecord(day, state)}
      >
        {isFilled && <FilledAnswer {...answer} />}
        <TouchArea />
      </Cell>
    );
  };

  return (
    <Panel>
      <Heading>
        <Title role="heading" adjustsFontSizeToFit>
          {task.title}
        </Title>
        <ThemedCheckbox
          iconRight
          title="completed"
          checked={task.whenCompleted !== undefined}
          onPress={onToggleCompleted}
        />
      </Heading>
      <Week>
        <Column aria-hidden>
          <DayName allowFontScaling={false}> </DayName>
          {answers.map((answer) => (
            <View key={answer.state} style={cellShape}>
              <AnswerFace {...answer} color={text.defaultColor} />
            </View>
          ))}
        </Column>
        {days.map((day, place) => {
          const number = place + 1;
          const isUnavailable = day.state === 'unavailable';
          const name = formatDate(day.date, StandardDateFormat.ShortDayName).toUpperCase();
          return (
            <Column key={name} style={{ opacity: isUnavailable ? 0.4 : 1 }}>
              <DayName allowFontScaling={false} aria-hidden>
                {name}
              </DayName>
              {isUnavailable ? (
                <NoCells
                  accessible
                  role="img"
                  aria-label={`Unavailable task ${task.title} for day ${number}`}
                />
              ) : (
                answers.map(cellOf(day, number))
              )}
            </Column>
          );
        })}
      </Week>
    </Panel>
  );
}
