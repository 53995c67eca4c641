import { COMMON_TYPES, Container, setGlobalContainer } from '@ql/core/container';
import { Clock, LocalDate, ZonedDateTime, ZoneId } from '@ql/core/dates';
import { appState } from '@ql/platform/app-state/memory';
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, cleanup, renderHook } from '@testing-library/react';
import { useState, type ReactNode } from 'react';
import { afterEach, expect, test, vi } from 'vitest';

import { useAges, useLatestUnlessChosen } from '.';

const clock = Clock.system(ZoneId.UTC);
const container = new Container();
container.bind(COMMON_TYPES.Clock, clock);
setGlobalContainer(container);
afterEach(cleanup);

const navigation = createNavigationContainerRef<{ Diary: undefined; Form: undefined }>();
const { Navigator, Screen } = createNativeStackNavigator();

const wrapper = ({ children }: { readonly children: ReactNode }) => (
  <NavigationContainer ref={navigation}>
    <Navigator>
      <Screen name="Diary">{() => children}</Screen>
      <Screen name="Form">{() => null}</Screen>
    </Navigator>
  </NavigationContainer>
);

const openDiary = () =>
  renderHook(
    () => {
      const [day, choose] = useState(() => LocalDate.now(clock));
      useLatestUnlessChosen(day, (now) => now.toLocalDate(), choose);
      return { day, choose };
    },
    { wrapper },
  ).result;

type Step = (diary: ReturnType<typeof openDiary>) => void;

const at = (time: string) => () => void vi.setSystemTime(`2026-03-${time}Z`);
const hide = () => appState.moveTo('background');
const show = () => appState.moveTo('front');
const night = [hide, at('06T09:00'), show];
const openForm = () => navigation.navigate('Form');
const closeForm = () => navigation.goBack();
const formOverMidnight = [at('05T23:59'), openForm, at('06T00:01'), closeForm];
const choose =
  (day: string): Step =>
  ({ current }) =>
    current.choose(LocalDate.parse(`2026-03-${day}`));

test.each<[string, Step[], string]>([
  ['left open over night', night, '06'],
  ['below a form over night', [openForm, ...night, closeForm], '06'],
  ['with another day chosen', [choose('03'), ...night], '03'],
  ['with the latest day chosen again', [choose('03'), choose('05'), ...night], '06'],
  ['while somebody records over midnight', formOverMidnight, '05'],
  ['over night after that', [...formOverMidnight, ...night], '06'],
])('the day of a diary, %s', async (_, steps, day) => {
  at('05T22:00')();
  const diary = openDiary();
  for (const step of steps) await act(async () => step(diary));
  expect(diary.current.day.toString()).toBe(`2026-03-${day}`);
});

test("what has the time of a clock that is ahead of the phone's happened just now", () => {
  at('05T22:00')();
  const { current: ageOf } = renderHook(useAges, { wrapper }).result;
  expect(
    ['05T22:03', '05T21:57'].map((time) => ageOf(ZonedDateTime.parse(`2026-03-${time}Z`))),
  ).toEqual(['a few seconds ago', '3 minutes ago']);
});
