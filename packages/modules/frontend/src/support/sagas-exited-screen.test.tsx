import { openTestPhone } from '@ql/application/testing';
import { startClinic, type Clinic } from '@ql/clinic';
import { links } from '@ql/platform/links/memory';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { afterAll, beforeAll, expect, test } from 'vitest';

import { createTheme, themePrimitives, ThemeContext } from '../theme';
import { SagasExitedScreen } from './sagas-exited-screen';

let clinic: Clinic;

beforeAll(async () => void (clinic = await startClinic()));
afterAll(() => clinic.stop());

test.each([
  ['lars@example.org', ['Close the app', 'Online support website']],
  ['managed@example.org', ['Close the app']],
])('%s can get help without any workflow', async (username, buttons) => {
  const phone = await openTestPhone(clinic, username);
  await phone.signIn(username);
  render(
    <SafeAreaProvider>
      <ThemeContext value={createTheme(themePrimitives)}>
        <SagasExitedScreen />
      </ThemeContext>
    </SafeAreaProvider>,
  );
  const shown = screen.getAllByRole('button').map(({ textContent }) => textContent);
  expect(shown).toEqual([...buttons, 'Email technical support', 'Call technical support']);
  fireEvent.click(screen.getByText('Email technical support'));
  await act(phone.settle);
  expect(links.opened.at(-1)).toMatch(/^mailto:support@.*Person%20ID%3A%20Not%20logged%20in/);
  cleanup();
  phone.end();
});
