import { phoneOfEachTest } from '@ql/application/testing';
import { boundClock } from '@ql/core/container';
import { LocalDate } from '@ql/core/dates';
import { throwIfUndefined } from '@ql/core/errors';
import { registerDiaryType, registerEntryType } from '@ql/domain/diaries';
import { appState } from '@ql/platform/app-state/memory';
import { diariesActions } from '@ql/state/diaries';
import type { RootState } from '@ql/state/store';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { Provider, useSelector } from 'react-redux';
import { afterEach, expect, test, vi } from 'vitest';

import { createTheme, themePrimitives, ThemeContext } from '../theme';
import { activityEnergyDiary, EnergyUseEnum, fatigueHourlyDiary, type DefinedDiary } from './types';
import { changeQuarters } from './activity-energy/changes';
import { firstQuarterOf } from './activity-energy/quarters';

for (const { type } of [activityEnergyDiary, fatigueHourlyDiary]) {
  registerDiaryType(type);
  type.entryTypes.forEach(registerEntryType);
}

const { phone } = phoneOfEachTest('diaries@example.org');
afterEach(cleanup);

const activeDiary = ({ diaries }: RootState) => diaries.active?.values().next().value;
const kept = () => throwIfUndefined(activeDiary(phone().state()));

const start = ({ type }: DefinedDiary) =>
  phone().dispatch(diariesActions.startDiary.request({ diaryType: type }));

const { Navigator, Screen } = createNativeStackNavigator();
const nothing = () => undefined;

function show({ look: { customUI: View } }: DefinedDiary) {
  function Shown() {
    const diary = useSelector(activeDiary);
    return (
      View &&
      diary && (
        <View
          diary={diary}
          onPressAddEntry={nothing}
          onPressEditEntry={nothing}
          onPressFinishDiary={nothing}
        />
      )
    );
  }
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
}

const isChosen = (cell: HTMLElement) => cell.getAttribute('aria-checked') === 'true';
const press = (button: HTMLElement) => act(async () => void fireEvent.click(button));

test('a diary in which an earlier version has recorded a quarter twice can be seen and mended', async () => {
  start(activityEnergyDiary);
  const midnight = firstQuarterOf(LocalDate.now(boundClock()));
  const { Low, High } = EnergyUseEnum;
  const entries = [High, Low].flatMap(
    (energy) => changeQuarters(kept(), midnight, 4, () => ({ energy })).added,
  );
  phone().dispatch(diariesActions.addEntries.request({ diaryId: kept().id, entries }));
  show(activityEnergyDiary);
  const low = screen.getByRole('checkbox', { name: '12 am, Low energy use' });
  expect(isChosen(low)).toBe(true);
  await press(low);
  expect(isChosen(low)).toBe(false);
  expect(kept().entries).toEqual([]);
});

test('a press counts on the one before, even if the screen has not shown it yet', async () => {
  start(activityEnergyDiary);
  show(activityEnergyDiary);
  const cells = ['12 am, Low energy use', '12 am, High energy use'].map((name) =>
    screen.getByRole('checkbox', { name }),
  );
  await act(async () => cells.forEach((cell) => fireEvent.click(cell)));
  expect(cells.map(isChosen)).toEqual([false, true]);
  expect(kept().entries).toHaveLength(4);
});

test('an hour has its new level once that is stored; otherwise it keeps the old one', async () => {
  start(fatigueHourlyDiary);
  show(fatigueHourlyDiary);
  const cell = (name: RegExp) => throwIfUndefined(screen.getAllByRole('radio', { name })[0]);
  const [busy, rest] = [cell(/Busy/), cell(/Rest/)] as const;
  await press(busy);
  expect(isChosen(busy)).toBe(true);
  screen.getByText('Diary entries saving');
  await act(() => phone().pass(1));
  screen.getByText('Diary entries saved');

  vi.spyOn(phone().database, 'write').mockImplementationOnce(() => {
    throw new Error('The disk is full');
  });
  await press(rest);
  expect([busy, rest].map(isChosen)).toEqual([true, false]);
  expect(screen.queryByText(/^Diary entries/)).toBeNull();
});

test('over noon the hours stay where they are, and the afternoon is one step away', async () => {
  vi.setSystemTime('2026-03-05T10:30Z');
  start(fatigueHourlyDiary);
  show(fatigueHourlyDiary);
  appState.moveTo('background');
  vi.setSystemTime('2026-03-05T12:10Z');
  await act(async () => appState.moveTo('front'));
  screen.getByRole('radio', { name: '11 am, Busy' });
  await press(screen.getByRole('button', { name: 'Next half day' }));
  screen.getByRole('radio', { name: '11 pm, Busy' });

  cleanup();
  show(fatigueHourlyDiary);
  screen.getByRole('radio', { name: '11 pm, Busy' });
});

const comeBackAt = (time: string) => async () => {
  appState.moveTo('background');
  vi.setSystemTime(`2026-03-${time}Z`);
  await act(async () => appState.moveTo('front'));
};
const stepBack = () => press(screen.getByRole('button', { name: 'Previous half day' }));

test.each<[string, opened: string, steps: (() => Promise<void>)[], string]>([
  ['morning', '05T10:30', [comeBackAt('05T12:30'), comeBackAt('05T20:00')], 'Day 1, Today - PM'],
  ['hour after noon', '05T12:30', [comeBackAt('06T08:00')], 'Day 2, Today - AM'],
  ['evening', '05T20:00', [comeBackAt('06T12:30')], 'Day 2, Today - PM'],
  ['evening, at the morning', '05T20:00', [stepBack, comeBackAt('05T21:00')], 'Day 1, Today - AM'],
])('a diary of hours that was left open in the %s', async (_, opened, steps, shown) => {
  vi.setSystemTime(`2026-03-${opened}Z`);
  start(fatigueHourlyDiary);
  show(fatigueHourlyDiary);
  for (const step of steps) await step();
  expect(screen.getByRole<HTMLSelectElement>('combobox').selectedOptions[0]?.text).toBe(shown);
});
