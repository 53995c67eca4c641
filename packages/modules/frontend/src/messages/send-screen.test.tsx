import { phoneOfEachTest } from '@ql/application/testing';
import { LocalDateTime } from '@ql/core/dates';
import { alert } from '@ql/platform/dialogs/memory';
import { userActions } from '@ql/state/user';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';

import type { Routes } from '../navigation';
import { createTheme, themePrimitives, ThemeContext } from '../theme';
import { SendMessageScreen } from './send-screen';

const { phone } = phoneOfEachTest('everything@example.org');

const List = () => <Text>All messages</Text>;

const { Navigator, Screen } =
  createNativeStackNavigator<Pick<Routes, 'Messages_List' | 'Messages_Send'>>();

const settle = () => act(() => phone().settle());

test('a message that is saved for later stays open until there is room for it', async () => {
  phone().dispatch(userActions.acknowledgeSendMessageNotice.request(LocalDateTime.now()));
  const routes = [{ name: 'Messages_List' }, { name: 'Messages_Send' }];
  render(
    <Provider store={phone().store}>
      <ThemeContext value={createTheme(themePrimitives)}>
        <NavigationContainer initialState={{ routes }}>
          <Navigator>
            <Screen name="Messages_List" component={List} />
            <Screen name="Messages_Send" component={SendMessageScreen} />
          </Navigator>
        </NavigationContainer>
      </ThemeContext>
    </Provider>,
  );
  const body = () => screen.queryByLabelText<HTMLTextAreaElement>('Message body');
  const saveForLater = async () => {
    fireEvent.click(screen.getByRole('button', { name: 'Close' }));
    await settle();
    alert.shown.at(-1)?.press('Save for later');
    await settle();
  };
  fireEvent.change(body() ?? document.body, { target: { value: 'It hurts' } });

  vi.spyOn(phone().database, 'write').mockImplementationOnce(() => {
    throw new Error('database or disk is full');
  });
  await saveForLater();
  expect(body()?.value).toBe('It hurts');

  await saveForLater();
  expect(body()).toBeNull();
  expect(phone().state().message.draftMessageToClinic?.body).toBe('It hurts');
});
