import { phoneOfEachTest } from '@ql/application/testing';
import { registerTrackingDiaryType } from '@ql/domain/tracking-diaries';
import { authenticationActions } from '@ql/state/sign-in';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, test } from 'vitest';

import type { Routes } from '../navigation';
import { createTheme, themePrimitives, ThemeContext } from '../theme';
import { ChangePlanScreen, injectionDiary, registerTrackingDiaryLook } from '.';

registerTrackingDiaryType(injectionDiary.type);
registerTrackingDiaryLook(injectionDiary.type, injectionDiary.look);

const USERNAME = 'primary@example.org';
const { clinic, phone } = phoneOfEachTest(USERNAME);

const { Navigator, Screen } =
  createNativeStackNavigator<Pick<Routes, 'TrackingDiaries_UpdateTrackingPlan'>>();

test('who may no longer change the plan reads so where its form was', async () => {
  await phone().until(({ trackingDiaries }) => trackingDiaries.active?.size);
  render(
    <Provider store={phone().store}>
      <ThemeContext value={createTheme(themePrimitives)}>
        <NavigationContainer>
          <Navigator>
            <Screen
              name="TrackingDiaries_UpdateTrackingPlan"
              component={ChangePlanScreen}
              initialParams={{ diaryId: 'td-1' }}
            />
          </Navigator>
        </NavigationContainer>
      </ThemeContext>
    </Provider>,
  );
  screen.getByRole('button', { name: 'Update plan' });

  for (const carer of clinic().account(USERNAME).patient.carers) carer.isPrimary = false;
  phone().dispatch(authenticationActions.automaticLogin.request());
  await act(() => phone().settle());
  screen.getByText('Only Robin Hughes can update this plan');
  expect(screen.queryByRole('button', { name: 'Update plan' })).toBeNull();
});
