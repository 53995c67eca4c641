import { boundClock } from '@ql/core/container';
import { ZonedDateTime } from '@ql/core/dates';
import { alert, isConfirmed } from '@ql/platform/dialogs';
import { random } from '@ql/platform/random';
import { goalsActions, goalsSelector } from '@ql/state/goals';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { useState } from 'react';
import { View } from 'react-native';

import { routing, useDraft, type Routes, type ScreenProps } from '../navigation';
import { ThemedCheckbox } from '../questions';
import { styled } from '../theme';
import {
  AboveKeyboard,
  Bold,
  CardText,
  ConfirmButton,
  defaultLayoutAnimation,
  ErrorMessageContainer,
  ErrorMessageText,
  FormLabel,
  ModalSafeAreaSpacer,
  PlaceholderButton,
  ScrollViewWithFade,
  SheetAfterLoss,
  Stack,
  TextField,
  useRecord,
  useRequest,
} from '../widgets';
import { asTyped, TaskFields, type TaskRow } from './form-tasks';

type Params = Routes['Goals_AddAmend'];

const amendedId = (params: Params) => (params && 'goalId' in params ? params.goalId : undefined);

export const addAmendGoalOptions = ({
  route,
}: ScreenProps<'Goals_AddAmend'>): NativeStackNavigationOptions => ({
  title: amendedId(route.params) ? 'Amend goal' : 'Add goal',
});

const Page = styled(View, {}, (_, { layout, primitives: { spacing } }) => ({
  gap: spacing.larger,
  paddingHorizontal: layout.screenPadding,
  paddingVertical: spacing.default,
}));

const taskRow = (title: string): TaskRow => ({ id: random.uuid(), title, isChecked: false });

interface GoalDraft {
  readonly title: string;
  readonly tasks: readonly string[];
}

function suggestionOf(params: Params): GoalDraft {
  const { suggestedGoalTitle = '', suggestedGoalTasks = [] } =
    params && !('goalId' in params) ? params : {};
  return { title: suggestedGoalTitle, tasks: suggestedGoalTasks };
}

/** What the patient wants to achieve, and what there is to do for it. */
export function AddAmendGoalScreen({ navigation, route }: ScreenProps<'Goals_AddAmend'>) {
  const id = amendedId(route.params);
  /** Null for a new one. */
  const goal = useRecord(
    (state) => (id ? goalsSelector(state).get(id) : null),
    `Goal is not found. GoalId: ${id}`,
  );
  const save = useRequest(goal ? goalsActions.updateGoal : goalsActions.addGoal);
  const suggestion = suggestionOf(route.params);
  const [name, setName] = useState(goal?.title ?? suggestion.title);
  const [isNameChecked, setNameChecked] = useState(false);
  const [isReordering, setReordering] = useState(false);
  const [rows, setRows] = useState<readonly TaskRow[]>(
    () =>
      goal?.tasks.map((stored) => ({ ...stored, stored, isChecked: false })) ??
      suggestion.tasks.map(taskRow),
  );
  useDraft(name, rows);
  const hasNameError = isNameChecked && !name;
  const mode = goal ? 'amend' : 'add';
  const buttonTitle = goal ? 'Amend goal' : 'Add goal';

  function checkAll(): readonly TaskRow[] {
    const checked = rows.map((row) => ({ ...row, isChecked: true }));
    defaultLayoutAnimation();
    setNameChecked(true);
    setRows(checked);
    return checked;
  }

  async function submit() {
    const checked = checkAll();
    if (rows.length === 0) {
      await alert('Invalid Goal', 'Please ensure that you add at least one task.');
      return;
    }
    if (!name || checked.some(({ title }) => !title)) return;
    const title = `Confirm ${mode} goal`;
    const question = `Are you sure you want to ${mode} the goal: '${name}'?\n\nRemember that goals are not shared with your clinic.`;
    if (!(await isConfirmed(title, question, { title }))) return;
    const whenCreated = ZonedDateTime.now(boundClock());
    const isSaved = await save({
      id: random.uuid(),
      whenCreated,
      ...goal,
      title: name,
      tasks: rows.map((row) => ({ id: row.id, whenCreated, ...row.stored, title: row.title })),
    });
    if (isSaved) routing(navigation).goBack();
  }

  if (goal === undefined) return null;

  return (
    <AboveKeyboard>
      <ScrollViewWithFade keyboardShouldPersistTaps="handled">
        <Page>
          <Stack gap="small">
            <FormLabel>In a few words, what is the aim of your goal?</FormLabel>
            <View>
              <TextField
                value={name}
                placeholder="goal summary"
                accessibilityLabel="Goal name"
                hasError={hasNameError}
                onChangeText={(text) => {
                  setName(asTyped(text));
                  setNameChecked(true);
                }}
              />
              {hasNameError && (
                <ErrorMessageContainer flatEdge="top">
                  <ErrorMessageText>Please enter a goal name</ErrorMessageText>
                </ErrorMessageContainer>
              )}
            </View>
            <CardText>
              For example <Bold>{"'Read a new book'"}</Bold>
            </CardText>
          </Stack>
          <Stack gap="small">
            <FormLabel>What tasks do you need to do in order to achieve your goal?</FormLabel>
            {rows.length > 1 && (
              <ThemedCheckbox
                title="Reorder tasks"
                checked={isReordering}
                onPress={() => setReordering(!isReordering)}
              />
            )}
            <TaskFields
              rows={rows}
              isReordering={isReordering}
              onChange={(changed) => {
                setRows(changed);
                setReordering(isReordering && changed.length > 1);
              }}
            />
            <PlaceholderButton
              fullwidth
              title="Add a task"
              onPress={() => setRows([...checkAll(), taskRow('')])}
            />
            <CardText>
              For example <Bold>{"'20 minutes daily reading time'"}</Bold> or{' '}
              <Bold>{"'Read the latest book reviews every week'"}</Bold>
            </CardText>
          </Stack>
          <ConfirmButton title={buttonTitle} onPress={() => void submit()} />
          <SheetAfterLoss keys={rows.map(({ id }) => id)} />
        </Page>
        <ModalSafeAreaSpacer />
      </ScrollViewWithFade>
    </AboveKeyboard>
  );
}
