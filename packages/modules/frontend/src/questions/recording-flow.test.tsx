import { phoneOfEachTest } from '@ql/application/testing';
import { boundClock } from '@ql/core/container';
import { LocalDateTime } from '@ql/core/dates';
import { getQuestionFromQuestions } from '@ql/domain/questions';
import { alert } from '@ql/platform/dialogs/memory';
import { involuntaryEventRecords, involuntaryEventsActions } from '@ql/state/involuntary-events';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';

import { bowelSymptoms } from '../involuntary-events';
import { createTheme, themePrimitives, ThemeContext } from '../theme';
import { RecordingFlow } from '.';

const { phone } = phoneOfEachTest('everything@example.org');

const { type } = bowelSymptoms;
const answers = Object.entries({
  WhenOccurred: LocalDateTime.parse('2024-03-05T14:00'),
  VolumeOfLeak: 'Minor',
  UrgeScore: 'Strong',
}).map(([identifier, value]) =>
  getQuestionFromQuestions(type.questions, identifier).restore(value),
);

const Form = () => (
  <RecordingFlow
    questions={type.questions}
    questionResponsesValidator={type.questionResponsesValidator}
    initialResponses={answers}
    record={involuntaryEventsActions.recordInvoluntaryEvent}
    make={(responses) => type.createInvoluntaryEvent(responses, boundClock())}
    onAbandon={() => undefined}
  />
);

const List = () => <Text>All symptoms</Text>;

const { Navigator, Screen } = createNativeStackNavigator();

const press = (name: string) =>
  act(async () => {
    fireEvent.click(screen.getByRole('button', { name }));
    await phone().pass(1);
  });

test('a form stays with its answers until its record is stored', async () => {
  render(
    <Provider store={phone().store}>
      <ThemeContext value={createTheme(themePrimitives)}>
        <NavigationContainer initialState={{ routes: [{ name: 'Symptoms' }, { name: 'Form' }] }}>
          <Navigator>
            <Screen name="Symptoms" component={List} />
            <Screen name="Form" component={Form} />
          </Navigator>
        </NavigationContainer>
      </ThemeContext>
    </Provider>,
  );
  const recorded = () => involuntaryEventRecords.listIn(phone().state());
  for (const _ of type.questions.questionsAndInformation) await press('Next');
  vi.spyOn(phone().database, 'write').mockImplementationOnce(() => {
    throw new Error('database or disk is full');
  });
  await press('Complete');
  expect(recorded()).toEqual([]);
  expect(alert.shown.at(-1)?.title).toBe('Oh dear');
  await press('Complete');
  expect(recorded()).toHaveLength(1);
  expect(screen.queryByRole('button', { name: 'Complete' })).toBeNull();
});
