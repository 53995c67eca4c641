import './first-stage';

import { CORE_TYPES, getGlobalContainer, LINKING_TYPES } from '@ql/core/container';
import { createApp } from '@ql/frontend/start-up';
import { links } from '@ql/platform/links/memory';
import { reporting } from '@ql/platform/reporting/memory';
import { action } from '@ql/state/kit';
import { render, screen } from '@testing-library/react';
import { take } from 'typed-redux-saga';
import { expect, test, vi } from 'vitest';

import { edition } from './edition';

vi.stubGlobal('fetch', () => Promise.reject(new TypeError('No network')));

const breakDown = action('@@test/BREAK_DOWN');

const App = createApp({
  ...edition,
  androidNotificationChannels: [() => Promise.reject(new Error('No channel'))],
  sagas: [
    function* () {
      yield* take(breakDown);
      throw new Error('A fault');
    },
  ],
});

const reports = () => reporting.reports.map(({ error }) => error.message);

test('reminders and links that fail are reported, and the patient can sign in', async () => {
  vi.spyOn(links, 'launchAddress').mockRejectedValue(new Error('No address'));
  const { unmount } = render(<App />);
  await screen.findByLabelText('Email');
  expect(reports()).toEqual(['No channel', 'No address']);
  unmount();
});

test('mounted again, the application fills its container no second time', async () => {
  render(<App />);
  await screen.findByLabelText('Email');
  const handlers = getGlobalContainer().getAll(LINKING_TYPES.LinkHandlers);
  expect(handlers).toEqual(edition.links);
});

test('an error that escapes a workflow is reported, and the patient is told', async () => {
  reporting.reports.length = 0;
  getGlobalContainer().get(CORE_TYPES.ReduxStore).dispatch(breakDown());
  await screen.findByText('Oops, something went wrong');
  expect(reports()).toEqual(['Sagas exited! A fault']);
  expect(reporting.breadcrumbs.at(-1)).toBe('@@app-info/SAGAS_EXITED');
});
