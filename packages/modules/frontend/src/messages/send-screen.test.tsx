import { phoneOfEachTest } from '@ql/application/testing';
import { LocalDateTime, ZonedDateTime } from '@ql/core/dates';
import { files } from '@ql/platform/files';
import { alert } from '@ql/platform/dialogs/memory';
import { imagePicker } from '@ql/platform/image-picker/memory';
import { messageActions } from '@ql/state/messages';
import { authenticationActions } from '@ql/state/sign-in';
import { userActions, userSelector } from '@ql/state/user';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { Provider, useSelector } from 'react-redux';
import { beforeEach, expect, test, vi } from 'vitest';

import type { Routes } from '../navigation';
import { createTheme, themePrimitives, ThemeContext } from '../theme';
import { SendMessageScreen } from './send-screen';

const USERNAME = 'everything@example.org';
const { clinic, phone } = phoneOfEachTest(USERNAME);

const List = () => <Text>All messages</Text>;

const { Navigator, Screen } =
  createNativeStackNavigator<Pick<Routes, 'Messages_List' | 'Messages_Send'>>();

/** Nobody sees them who isn't signed in. */
const Screens = () =>
  useSelector(userSelector) && (
    <Navigator>
      <Screen name="Messages_List" component={List} />
      <Screen name="Messages_Send" component={SendMessageScreen} />
    </Navigator>
  );

const settle = () => act(() => phone().settle());
const body = () => screen.queryByLabelText<HTMLTextAreaElement>('Message body');
const write = (label: string, value: string) =>
  fireEvent.change(screen.getByLabelText(label), { target: { value } });
const press = async (name: string) => {
  fireEvent.click(screen.getByRole('button', { name }));
  await settle();
};

beforeEach(() =>
  phone().dispatch(userActions.acknowledgeSendMessageNotice.request(LocalDateTime.now())),
);

function openForm() {
  const routes = [{ name: 'Messages_List' }, { name: 'Messages_Send' }];
  render(
    <Provider store={phone().store}>
      <ThemeContext value={createTheme(themePrimitives)}>
        <NavigationContainer initialState={{ routes }}>
          <Screens />
        </NavigationContainer>
      </ThemeContext>
    </Provider>,
  );
}

test('a message that is saved for later stays open until there is room for it', async () => {
  openForm();
  const saveForLater = async () => {
    await press('Close');
    alert.shown.at(-1)?.press('Save for later');
    await settle();
  };
  write('Message body', 'It hurts');

  vi.spyOn(phone().database, 'write').mockImplementationOnce(() => {
    throw new Error('database or disk is full');
  });
  await saveForLater();
  expect(body()?.value).toBe('It hurts');

  await saveForLater();
  expect(body()).toBeNull();
  expect(phone().state().message.draftMessageToClinic?.body).toBe('It hurts');
});

test('a login that is refused takes nothing of what was written', async () => {
  openForm();
  write('Message body', 'It hurts');
  clinic().faults.push({ path: '/api/token', status: 401 });
  await act(async () => phone().dispatch(authenticationActions.automaticLogin.request()));
  await settle();
  expect(body()).toBeNull();

  clinic().faults.length = 0;
  await act(() => phone().signIn(USERNAME));
  expect(phone().state().message.draftMessageToClinic?.body).toBe('It hurts');
});

test('a photo that the clinic takes no more is shown, and holds the message until it is removed', async () => {
  const pathToFile = `${files.documents}/knee.jpg`;
  await files.writeText(pathToFile, 'a picture');
  const file = { id: '1', name: 'knee.jpg', mimeType: 'image/jpeg', size: 9, pathToFile };
  const draftAttachedFiles = [{ ...file, whenCreated: ZonedDateTime.now() }];
  const draft = { subject: 'My knee', body: 'It hurts', draftAttachedFiles };
  phone().dispatch(messageActions.saveDraftMessageToClinic.request(draft));
  const { patient } = clinic().account(USERNAME);
  delete patient.options['MESSAGE:TWO-WAY-WITH-PATIENT-ATTACHMENTS'];
  patient.options['MESSAGE:TWO-WAY'] = {};
  phone().dispatch(authenticationActions.automaticLogin.request());
  await phone().settle();
  openForm();
  await settle();

  const refusal = 'Your clinic takes text only. Please remove all attachments.';
  screen.getByText(refusal);
  expect(screen.queryByText('Add')).toBeNull();
  await press('Send message');
  expect(alert.shown.at(-1)?.title).toBe(refusal);

  await press('Remove attachment');
  expect(screen.queryByText(refusal)).toBeNull();
  await press('Send message');
  alert.shown.at(-1)?.press('Yes, send');
  await settle();
  await act(() => phone().pass(5));
  expect(patient.messages.at(-1)).toMatchObject({ subject: 'My knee', attachments: undefined });
});

test('a message waits for the photos that were chosen for it', async () => {
  openForm();
  write('Message subject', 'My knee');
  write('Message body', 'It hurts');
  const path = `${files.caches}/knee.jpg`;
  await files.writeText(path, 'a picture');
  let handOver = () => {};
  vi.spyOn(imagePicker, 'choosePhotos').mockReturnValueOnce(
    new Promise((resolve) => (handOver = () => resolve([{ path, name: 'knee.jpg', size: 9 }]))),
  );
  await press('Attachments');
  await press('Add');
  await act(() => phone().pass(1));
  fireEvent.click(screen.getByText('Choose from Photos...'));
  await settle();
  alert.shown.length = 0;
  await press('Send message');
  expect(alert.shown).toEqual([]);

  handOver();
  await settle();
  await press('Send message');
  alert.shown.at(-1)?.press('Yes, send');
  await settle();
  const [message] = phone().state().message.messages.values();
  expect(message?.attachments).toMatchObject([{ files: [{ name: 'knee.jpg' }] }]);
});

test('a message is sent as an iPhone corrects it when its field closes', async () => {
  openForm();
  write('Message subject', 'My knee');
  write('Message body', 'It hurts agian');
  await press('Send message');
  write('Message body', 'It hurts again');
  alert.shown.at(-1)?.press('Yes, send');
  await settle();
  const [message] = phone().state().message.messages.values();
  expect(message?.body).toBe('It hurts again');
});
