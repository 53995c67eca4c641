import { phoneOfEachTest } from '@ql/application/testing';
import { registerDiaryType, registerEntryType } from '@ql/domain/diaries';
import { diariesActions } from '@ql/state/diaries';
import type { RootState } from '@ql/state/store';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider, useSelector } from 'react-redux';
import { expect, test, vi } from 'vitest';

import { createTheme, themePrimitives, ThemeContext } from '../../theme';
import { fatigueHourlyDiary } from '../types/fatigue-hourly';

const { type, look } = fatigueHourlyDiary;
registerDiaryType(type);
type.entryTypes.forEach(registerEntryType);

const { phone } = phoneOfEachTest('diaries@example.org');

const nothing = () => undefined;

function Shown() {
  const diary = useSelector((state: RootState) => state.diaries.active?.get(type.key));
  const { customUI: View } = look;
  return (
    diary &&
    View && (
      <View
        diary={diary}
        onPressAddEntry={nothing}
        onPressEditEntry={nothing}
        onPressFinishDiary={nothing}
      />
    )
  );
}

const { Navigator, Screen } = createNativeStackNavigator();

const cell = (level: string) => screen.getAllByRole('radio', { name: new RegExp(level) })[0];

async function press(level: string) {
  const pressed = cell(level);
  if (pressed) await act(async () => void fireEvent.click(pressed));
}

const isChosen = (level: string) => cell(level)?.getAttribute('aria-checked') === 'true';

test('an hour has its new level once that is stored; otherwise it keeps the old one', async () => {
  phone().dispatch(diariesActions.startDiary.request({ diaryType: type }));
  render(
    <Provider store={phone().store}>
      <ThemeContext value={createTheme(themePrimitives)}>
        <NavigationContainer>
          <Navigator>
            <Screen name="Diary" component={Shown} />
          </Navigator>
        </NavigationContainer>
      </ThemeContext>
    </Provider>,
  );
  await press('Busy');
  expect(isChosen('Busy')).toBe(true);
  screen.getByText('Diary entries saving');
  await act(() => phone().pass(1));
  screen.getByText('Diary entries saved');

  vi.spyOn(phone().database, 'write').mockImplementationOnce(() => {
    throw new Error('The disk is full');
  });
  await press('Rest');
  expect([isChosen('Busy'), isChosen('Rest')]).toEqual([true, false]);
  expect(screen.queryByText(/^Diary entries/)).toBeNull();
});
