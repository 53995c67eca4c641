import { phoneOfEachTest } from '@ql/application/testing';
import { FRONTEND_TYPES, getGlobalContainer } from '@ql/core/container';
import {
  registerTrackingDiaryEntryType,
  registerTrackingDiaryType,
} from '@ql/domain/tracking-diaries';
import { alert } from '@ql/platform/dialogs/memory';
import { trackingDiariesActions, trackingEntryRecords } from '@ql/state/tracking-diaries';
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { afterEach, expect, test } from 'vitest';

import type { Routes } from '../navigation';
import { createTheme, themePrimitives, ThemeContext } from '../theme';
import { AddAmendTrackingDiaryEntryScreen, injectionDiary, registerTrackingEntryLook } from '.';

registerTrackingDiaryType(injectionDiary.type);
for (const [type, look] of injectionDiary.entries) {
  registerTrackingDiaryEntryType(type);
  registerTrackingEntryLook(type, look);
}

const { phone } = phoneOfEachTest('everything@example.org');
afterEach(cleanup);

const navigation = createNavigationContainerRef<Routes>();
const { Navigator, Screen } = createNativeStackNavigator<Routes>();

test('an entry that somebody deletes while it is amended can be added again', async () => {
  await phone().until(({ trackingDiaries }) => trackingDiaries.active?.size);
  phone().dispatch(trackingDiariesActions.loadEntries.request('all'));
  getGlobalContainer().bind(FRONTEND_TYPES.NavigationContainerRef, navigation);
  const entries = () => trackingEntryRecords.listIn(phone().state()).map(({ id }) => id);
  render(
    <Provider store={phone().store}>
      <ThemeContext value={createTheme(themePrimitives)}>
        <NavigationContainer ref={navigation}>
          <Navigator>
            <Screen
              name="TrackingDiaries_AddAmendEntry"
              component={AddAmendTrackingDiaryEntryScreen}
              initialParams={{
                formType: 'edit',
                diaryId: 'td-1',
                entryId: 'entry-1',
                screenNameToNavigateToAfterFinishing: 'TrackingDiaries_ViewAgenda',
              }}
            />
            <Screen name="TrackingDiaries_ViewAgenda">{() => null}</Screen>
          </Navigator>
        </NavigationContainer>
      </ThemeContext>
    </Provider>,
  );
  const amend = () =>
    act(async () => void fireEvent.click(screen.getByRole('button', { name: 'Amend entry' })));
  act(() => phone().dispatch(trackingDiariesActions.removeEntry.request('entry-1')));
  await amend();
  await act(async () => alert.shown.at(-1)?.press('Cancel'));
  expect(entries()).toEqual([]);
  await amend();
  await act(async () => alert.shown.at(-1)?.press('Add entry'));
  expect(entries()).toEqual([expect.not.stringContaining('entry-1')]);
  expect(navigation.getCurrentRoute()?.name).toBe('TrackingDiaries_ViewAgenda');
});
