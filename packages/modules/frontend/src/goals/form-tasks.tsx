import type { GoalTask } from '@ql/domain/goals';
import { View } from 'react-native';

import { IconArrowDown, IconArrowUp, IconCross } from '../drawings';
import { styled, useTheme } from '../theme';
import {
  defaultLayoutAnimation,
  ErrorMessageContainer,
  ErrorMessageText,
  TextField,
  ThemedPressable,
  type IconType,
} from '../widgets';

export interface TaskRow extends Pick<GoalTask, 'id' | 'title'> {
  /** Of a task that is stored already: it stays with its goal. */
  readonly stored?: GoalTask;
  /** Whether a missing title is pointed out. */
  readonly isChecked: boolean;
}

/** As typed, unless nothing can be read in it. */
export const asTyped = (typed: string) => (typed.trim() ? typed : '');

const Row = styled(
  View,
  { flexDirection: 'row', alignItems: 'flex-start' },
  (_, { primitives }) => ({
    gap: primitives.spacing.smaller,
  }),
);

const ButtonBox = styled(View, {
  width: 36,
  height: 45,
  alignItems: 'center',
  justifyContent: 'center',
});

interface RowButtonInputs {
  readonly Icon: IconType;
  readonly label: string;
  readonly disabled?: boolean;
  readonly onPress: () => void;
}

function RowButton({ Icon, label, disabled = false, onPress }: RowButtonInputs) {
  const { defaultColor } = useTheme().text;
  return (
    <ThemedPressable
      accessibilityLabel={label}
      disabled={disabled}
      hitSlop={{ left: 4, right: 4 }}
      style={{ opacity: disabled ? 0.2 : 1 }}
      onPress={() => {
        defaultLayoutAnimation();
        onPress();
      }}
    >
      <ButtonBox>
        <Icon width={18} height={18} fill={defaultColor} />
      </ButtonBox>
    </ThemedPressable>
  );
}

interface TaskFieldsInputs {
  readonly rows: readonly TaskRow[];
  readonly isReordering: boolean;
  readonly onChange: (rows: readonly TaskRow[]) => void;
}

/** The tasks of a goal, in their order. */
export function TaskFields({ rows, isReordering, onChange }: TaskFieldsInputs) {
  const move = (from: number, to: number) => {
    const others = rows.filter((_, place) => place !== from);
    onChange([...others.slice(0, to), ...rows.slice(from, from + 1), ...others.slice(to)]);
  };
  return rows.map((row, place) => {
    const number = place + 1;
    const hasError = row.isChecked && !row.title;
    return (
      <Row key={row.id}>
        {isReordering && (
          <>
            <RowButton
              Icon={IconArrowUp}
              label={`Move task ${number} up`}
              disabled={place === 0}
              onPress={() => move(place, place - 1)}
            />
            <RowButton
              Icon={IconArrowDown}
              label={`Move task ${number} down`}
              disabled={number === rows.length}
              onPress={() => move(place, place + 1)}
            />
          </>
        )}
        <View style={{ flex: 1 }}>
          <TextField
            value={row.title}
            placeholder="task summary"
            accessibilityLabel={`Task ${number}`}
            returnKeyType="done"
            hasError={hasError}
            onChangeText={(title) =>
              onChange(
                rows.map((one) =>
                  one === row ? { ...row, title: asTyped(title), isChecked: true } : one,
                ),
              )
            }
          />
          {hasError && (
            <ErrorMessageContainer flatEdge="top">
              <ErrorMessageText>Please enter a task name</ErrorMessageText>
            </ErrorMessageContainer>
          )}
        </View>
        {!row.stored && (
          <RowButton
            Icon={IconCross}
            label={`Remove task ${number}`}
            onPress={() => onChange(rows.filter((one) => one !== row))}
          />
        )}
      </Row>
    );
  });
}
