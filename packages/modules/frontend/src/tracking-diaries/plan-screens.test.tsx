import { phoneOfEachTest } from '@ql/application/testing';
import { registerTrackingDiaryType } from '@ql/domain/tracking-diaries';
import { alert } from '@ql/platform/dialogs/memory';
import { authenticationActions } from '@ql/state/sign-in';
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { afterEach, expect, test } from 'vitest';

import type { Routes } from '../navigation';
import { createTheme, themePrimitives, ThemeContext } from '../theme';
import { ChangePlanScreen, injectionDiary, registerTrackingDiaryLook, StartDiaryScreen } from '.';

registerTrackingDiaryType(injectionDiary.type);
registerTrackingDiaryLook(injectionDiary.type, injectionDiary.look);

const USERNAME = 'primary@example.org';
const { clinic, phone } = phoneOfEachTest(USERNAME);

afterEach(cleanup);

type Shown =
  | 'Goals_List'
  | 'Goals_AddAmend'
  | 'TrackingDiaries_StartPlanned'
  | 'TrackingDiaries_UpdateTrackingPlan';
const { Navigator, Screen } = createNativeStackNavigator<Pick<Routes, Shown>>();
const navigation = createNavigationContainerRef<Routes>();

async function openGoals() {
  await phone().until(({ trackingDiaries }) => trackingDiaries.active?.size);
  render(
    <Provider store={phone().store}>
      <ThemeContext value={createTheme(themePrimitives)}>
        <NavigationContainer ref={navigation}>
          <Navigator>
            <Screen name="Goals_List">{() => null}</Screen>
            <Screen name="Goals_AddAmend">{() => null}</Screen>
            <Screen name="TrackingDiaries_StartPlanned" component={StartDiaryScreen} />
            <Screen name="TrackingDiaries_UpdateTrackingPlan" component={ChangePlanScreen} />
          </Navigator>
        </NavigationContainer>
      </ThemeContext>
    </Provider>,
  );
}

test('who may no longer change the plan reads so where its form was', async () => {
  await openGoals();
  act(() => navigation.navigate('TrackingDiaries_UpdateTrackingPlan', { diaryId: 'td-1' }));
  screen.getByRole('button', { name: 'Update plan' });

  for (const carer of clinic().account(USERNAME).patient.carers) carer.isPrimary = false;
  phone().dispatch(authenticationActions.automaticLogin.request());
  await act(() => phone().settle());
  screen.getByText('Only Robin Hughes can update this plan');
  expect(screen.queryByRole('button', { name: 'Update plan' })).toBeNull();
});

test('a diary that is started late closes its own form, and no other', async () => {
  await openGoals();
  const { key: typeKey } = injectionDiary.type;
  const start = async () => {
    act(() => navigation.navigate('TrackingDiaries_StartPlanned', { typeKey }));
    fireEvent.click(screen.getByRole('checkbox', { name: 'Mon' }));
    fireEvent.click(screen.getByRole('button', { name: 'Create plan and start diary' }));
    await act(async () => alert.shown.at(-1)?.press('Confirm'));
  };
  const open = () => navigation.getRootState()?.routes.map(({ name }) => name);

  await start();
  expect(open()).toEqual(['Goals_List', 'TrackingDiaries_StartPlanned']);
  await act(() => phone().settle());
  expect(open()).toEqual(['Goals_List']);

  await start();
  act(() => navigation.goBack());
  act(() => navigation.navigate('Goals_AddAmend'));
  await act(() => phone().settle());
  expect(open()).toEqual(['Goals_List', 'Goals_AddAmend']);
});
