import { Clock, Duration, LocalDateTime, ZoneId } from '@ql/core/dates';
import { COMMON_TYPES, Container, setGlobalContainer } from '@ql/core/container';
import { entryForm, WHEN, whenQuestion } from '@ql/domain/diaries';
import { item, PlainTextQuestion } from '@ql/domain/questions';
import { alert } from '@ql/platform/dialogs/memory';
import { dayBegan } from '@ql/state/day';
import { createReduxStore } from '@ql/state/store';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { Provider } from 'react-redux';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { afterEach, expect, test, vi } from 'vitest';

import { IconNotes } from '../drawings';
import { createTheme, themePrimitives, ThemeContext } from '../theme';
import { EntryForm } from './entry-form';

const now = LocalDateTime.parse('2024-03-05T09:30');
const container = new Container();
container.bind(COMMON_TYPES.Clock, Clock.fixed(now.atZone(ZoneId.UTC).toInstant(), ZoneId.UTC));
setGlobalContainer(container);

afterEach(cleanup);

const details = new PlainTextQuestion('Details', 'What did you have?', 100);
const type = entryForm({
  key: 'FOOD-OR-DRINK',
  rows: [item(details)],
  errors: [
    [WHEN, 'Please specify when you had it'],
    ['Details', 'Please enter food and drink details'],
  ],
});

const store = createReduxStore();

type Form = ComponentProps<typeof EntryForm>;

function show(amended?: Form['amended']) {
  const save = vi.fn<Form['save']>();
  const onDone = vi.fn<Form['onDone']>();
  render(
    <Provider store={store}>
      <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
        <ThemeContext value={createTheme(themePrimitives)}>
          <EntryForm
            type={type}
            createWhenQuestion={() => whenQuestion('When', { latest: [Duration.ZERO] })}
            look={{ name: 'Food and drink', Icon: IconNotes }}
            amended={amended}
            save={save}
            onDone={onDone}
          />
        </ThemeContext>
      </SafeAreaInsetsContext>
    </Provider>,
  );
  const press = (name: string) =>
    act(async () => void fireEvent.click(screen.getByRole('button', { name })));
  const answer = () => screen.getByRole<HTMLInputElement>('textbox');
  return { save, onDone, press, answer };
}

test('an entry that is not stored stays in the form, and the next attempt closes it', async () => {
  const { save, onDone, press, answer } = show();
  await press('Add entry');
  expect(alert.shown.at(-1)?.message).toBe('Please enter food and drink details.');

  fireEvent.change(answer(), { target: { value: 'Bread' } });
  save.mockResolvedValueOnce(false);
  await press('Add entry');
  expect(onDone).not.toHaveBeenCalled();
  expect(answer().value).toBe('Bread');

  save.mockResolvedValueOnce(true);
  await press('Add entry');
  expect(onDone).toHaveBeenCalledExactlyOnceWith(now);
  expect(type.read(save.mock.lastCall?.[0] ?? new Map())).toEqual({
    when: now,
    responses: new Map([['Details', details.respond('Bread')]]),
  });
});

test('an entry from after a clock was set back can be amended and deleted', async () => {
  const remove = vi.fn<() => Promise<boolean>>().mockResolvedValue(true);
  const when = now.plusHours(5);
  const responses = new Map([['Details', details.respond('Bread')]]);
  const { save, onDone, press, answer } = show({ when, responses, remove });
  fireEvent.change(answer(), { target: { value: 'Rice' } });
  save.mockResolvedValueOnce(false);
  await press('Amend entry');
  expect(save.mock.lastCall?.[0].get(WHEN)?.value).toBe(when);

  await press('Delete entry');
  await act(async () => alert.shown.at(-1)?.press('No, cancel'));
  expect(remove).not.toHaveBeenCalled();
  expect(answer().value).toBe('Rice');
  await press('Delete entry');
  await act(async () => alert.shown.at(-1)?.press('Yes, delete'));
  expect(onDone).toHaveBeenCalledExactlyOnceWith(when);
});

test('a form that is open over midnight says of which day it tells', () => {
  show();
  screen.getByText('Today at 09:30');
  act(() => void store.dispatch(dayBegan(now.toLocalDate().plusDays(1))));
  screen.getByText('Yesterday at 09:30');
});
