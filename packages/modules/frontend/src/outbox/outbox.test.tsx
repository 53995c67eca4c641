import { answerQuestionnaire, openTestPhone, type TestPhone } from '@ql/application/testing';
import { startClinic, type Clinic } from '@ql/clinic';
import { registerAssessmentType } from '@ql/domain/assessments';
import { larsAssessmentType } from '@ql/questionnaires/lars';
import { authenticationActions } from '@ql/state/sign-in';
import { act, render, screen } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { afterAll, beforeAll, expect, test } from 'vitest';

import { createTheme, themePrimitives, ThemeContext } from '../theme';
import { SyncIssuesScreen, SyncSummary } from '.';

let clinic: Clinic;
let phone: TestPhone;

beforeAll(async () => {
  clinic = await startClinic();
  registerAssessmentType(larsAssessmentType);
  phone = await openTestPhone(clinic, 'outbox-views');
  await phone.signIn('lars@example.org');
});

afterAll(async () => {
  phone.end();
  await clinic.stop();
});

const record = () => act(async () => answerQuestionnaire(phone, larsAssessmentType));
const pass = (seconds: number) => act(() => phone.pass(seconds));

const show = (children: ReactNode) =>
  render(
    <Provider store={phone.store}>
      <ThemeContext value={createTheme(themePrimitives)}>{children}</ThemeContext>
    </Provider>,
  );

test('the summary follows what is sent, and the list keeps what was refused', async () => {
  const { container, unmount } = show(<SyncSummary />);
  const expectSummary = (icon: string, text: string) => {
    expect(container.textContent).toBe(text);
    screen.getByLabelText(icon);
  };
  expectSummary('Up to date', 'All activity has been sent.');

  await record();
  await record();
  const sending = 'Currently sending items to clinic.Sending item';
  await pass(1);
  expectSummary('Syncing', `${sending} 1 of 2`);
  await pass(1);
  expectSummary('Syncing', `${sending} 2 of 2`);
  await pass(2);
  expectSummary('Up to date', 'All activity has been sent.');

  clinic.faults.push({ path: '/api/token', status: 429 });
  await act(async () => phone.dispatch(authenticationActions.automaticLogin.request()));
  await pass(1);
  await record();
  await pass(1);
  expectSummary(
    'Login throttled',
    "1 activity or message can't be sent at the moment, we'll try again shortly.",
  );

  clinic.faults.splice(0, 1, { path: '*', cut: 'before' });
  await pass(20);
  expectSummary(
    'Offline',
    '1 activity or message will be sent next time you have the app open while online.',
  );

  clinic.faults.splice(0, 1, { path: '*/completed-assessments', status: 409 });
  await pass(180);
  expectSummary(
    'Recent failures',
    '1 recent activity or message failed to send.View synchronisation issues',
  );
  unmount();

  const issues = show(<SyncIssuesScreen />);
  expect(issues.container.textContent).toMatch(
    /^The following was not successfully sent to your clinic:\w+ \d{4}\w+QuestionnaireSending abandoned at [\d:]+\s[ap]m - Not accepted$/,
  );
});
