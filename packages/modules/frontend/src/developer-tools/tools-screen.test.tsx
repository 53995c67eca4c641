import { openTestPhone, type TestPhone } from '@ql/application/testing';
import { startClinic, type Clinic } from '@ql/clinic';
import { getBuildConfiguration } from '@ql/core/build-configuration';
import { COMMON_TYPES, CORE_TYPES, getGlobalContainer } from '@ql/core/container';
import { alert } from '@ql/platform/dialogs/memory';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';

import { createTheme, themePrimitives, ThemeContext } from '../theme';
import { DeveloperToolsScreen } from './tools-screen';

let clinic: Clinic;
let phone: TestPhone;

beforeAll(async () => {
  clinic = await startClinic();
  phone = await openTestPhone(clinic, 'tools-page');
  await phone.signIn('everything@example.org');
  getGlobalContainer().bind(CORE_TYPES.AppSpecificDevTools, [() => <h1>Sample data</h1>]);
});

afterAll(async () => {
  phone.end();
  await clinic.stop();
});

function show(hasModules: boolean) {
  const build = getBuildConfiguration();
  const flags = Object.keys(build.moduleFlags).map((name) => [name, hasModules]);
  getGlobalContainer().rebind(COMMON_TYPES.BuildConfiguration, {
    ...build,
    moduleFlags: { ...build.moduleFlags, ...Object.fromEntries(flags) },
  });
  return render(
    <Provider store={phone.store}>
      <ThemeContext value={createTheme(themePrimitives)}>
        <DeveloperToolsScreen />
      </ThemeContext>
    </Provider>,
  );
}

const onlyWithModule = [
  '💪 Basic Exercises',
  '💬 Messaging',
  '📺 Programmes',
  '👩‍️Patient Plan',
  '🥅 Goals',
  '🗂️ Today cards',
  '💊 Medication',
];

const everySection = [
  'Sample data',
  '🔒 Device security',
  '🪖 Error handling',
  '⚙️ Config',
  '🔔 Notifications',
  '💪 Basic Exercises',
  '📖 Content',
  '👋 Onboarding and notices',
  '💬 Messaging',
  '📺 Programmes',
  '👩‍️Patient Plan',
  '📅 Diaries & tracking diaries',
  '🥅 Goals',
  '🗂️ Today cards',
  '💊 Medication',
  '♻️ State',
  '🚩 Feature flags',
  '🏥 Clinic logo & name',
];

test.each([
  [true, everySection],
  [false, everySection.filter((title) => !onlyWithModule.includes(title))],
])('with modules: %s', (hasModules, titles) => {
  const { unmount } = show(hasModules);
  const headings = screen.getAllByRole('heading');
  expect(headings.map(({ textContent }) => textContent?.replace(/\+$/, ''))).toEqual(titles);
  const refresh = screen.queryByRole('button', { name: '♻️ Server data refreshed ♻️' });
  expect(refresh !== null).toBe(hasModules);
  unmount();
});

test('a wipe that fails says why, and can be tried again', async () => {
  const { unmount } = show(true);
  vi.spyOn(phone.database, 'close').mockImplementationOnce(() => {
    throw new TypeError('In use');
  });
  const button = () => screen.getByRole('button', { name: '☠️ Delete all data ☠️' });
  const isBusy = () => button().getAttribute('aria-disabled') === 'true';
  fireEvent.click(button());
  expect(isBusy()).toBe(true);
  await act(() => phone.pass(5));
  expect(alert.shown).toMatchObject([{ title: 'TypeError', message: 'In use' }]);
  await act(async () => alert.shown[0]?.press());
  expect(isBusy()).toBe(false);
  unmount();
});
