import { openTestPhone } from '@ql/application/testing';
import { startClinic, type Clinic } from '@ql/clinic';
import { createTheme, themePrimitives, ThemeContext } from '@ql/frontend/theme';
import { cleanup, render, screen } from '@testing-library/react';
import { afterAll, beforeAll, expect, test } from 'vitest';

import { createIntroductionCards } from '.';

let clinic: Clinic;

beforeAll(async () => void (clinic = await startClinic()));
afterAll(() => clinic.stop());

const general = ['Connected care', 'Today', 'My health', 'Library'];
const arthritis = ['Welcome to Quenlow', 'Today', 'Library', 'My health', 'Get started'];
const injections = ['Shared care', 'Today', 'Diary', 'Library'];
const messages = '...and messages';
const connected = 'You are connected';

test.each([
  [
    'everything@example.org',
    [...general, messages, connected],
    'such as completed questionnaires, diary entries and tracked medication.',
  ],
  ['lars@example.org', [...general, connected], 'It is also where you see how you are doing.It'],
  ['selfmanaged@example.org', [...general, connected], 'As a self-managing patient'],
  ['assessment@example.org', [...general, connected], "the programme named 'Your assessment'"],
  ['arthritis@example.org', arthritis, 'exploring the resources in the library'],
  ['managed@example.org', [...injections, messages, connected], 'track your injections'],
  ['primary@example.org', [...injections, messages, connected], 'Patient and carers'],
])('%s is introduced to what they have', async (username, headings, words) => {
  const phone = await openTestPhone(clinic, username);
  await phone.signIn(username);
  const cards = createIntroductionCards(phone.state());
  const { container } = render(
    <ThemeContext value={createTheme(themePrimitives)}>
      {cards.map(({ title, body }) => (
        <div key={title}>{body}</div>
      ))}
    </ThemeContext>,
  );
  expect(screen.getAllByRole('heading').map(({ textContent }) => textContent)).toEqual(headings);
  expect(container.textContent).toContain(words);
  cleanup();
  phone.end();
});
