import { COMMON_TYPES, Container, setGlobalContainer } from '@ql/core/container';
import { Clock, Instant, LocalDate, LocalDateTime, ZonedDateTime, ZoneId } from '@ql/core/dates';
import { WHEN } from '@ql/domain/diaries';
import type { TrackingDiary } from '@ql/domain/tracking-diaries';
import { createReduxStore } from '@ql/state/store';
import { trackingDiariesActions } from '@ql/state/tracking-diaries';
import { act, fireEvent, render, screen } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';

import { createTheme, themePrimitives, ThemeContext } from '../theme';
import { injectionDiary, missedInjection, PrintTrackingDiaryScreen } from '.';

const now = Instant.parse('2024-05-15T10:00:00Z');
const container = new Container();
container.bind(COMMON_TYPES.Clock, Clock.fixed(now, ZoneId.UTC));
setGlobalContainer(container);

const whenCreated = ZonedDateTime.ofInstant(now, ZoneId.UTC);
const diary: TrackingDiary = {
  id: 'diary',
  type: injectionDiary.type,
  whenStarted: LocalDate.parse('2024-01-10'),
  whenCreated,
  plans: [],
};

function missedOn(day: string) {
  const [, question] = missedInjection.createWhenQuestion();
  const when = question.restore(LocalDateTime.parse(`${day}T09:00`));
  const ann = { personId: 'ann', name: 'Ann' };
  return missedInjection.create(new Map([[WHEN, when]]), whenCreated, ann, diary);
}

test('the chosen months are printed, with what has come while they were chosen', () => {
  const store = createReduxStore();
  store.dispatch(trackingDiariesActions.loadActiveDiaries.success([diary]));
  const days = ['2024-01-31', '2024-02-01', '2024-04-30', '2024-05-01'];
  store.dispatch(
    trackingDiariesActions.loadEntries.success({ extent: 'all', records: days.map(missedOn) }),
  );
  const dispatch = vi.spyOn(store, 'dispatch');
  const inputs = { route: { params: { type: diary.type.key } } };
  render(
    <Provider store={store}>
      <ThemeContext value={createTheme(themePrimitives)}>
        <PrintTrackingDiaryScreen
          {...(inputs as ComponentProps<typeof PrintTrackingDiaryScreen>)}
        />
      </ThemeContext>
    </Provider>,
  );
  const field = (name: string) => screen.getByRole<HTMLSelectElement>('combobox', { name });
  const shown = (name: string) => field(name).options[field(name).selectedIndex]?.text;
  const choose = (name: string, label: string) => {
    const place = [...field(name).options].findIndex(({ text }) => text === label);
    fireEvent.change(field(name), { target: { value: field(name).options[place]?.value } });
  };
  expect([shown('From'), shown('To')]).toEqual(['February 2024', 'This month (May 2024)']);

  // In either order.
  choose('From', 'April 2024');
  choose('To', 'February 2024');
  act(() => void store.dispatch(trackingDiariesActions.addEntry.success(missedOn('2024-03-15'))));
  fireEvent.click(screen.getByRole('button', { name: 'Preview' }));
  const [request] = dispatch.mock.lastCall ?? [];
  if (!request || !trackingDiariesActions.printDiary.is(request))
    throw new Error('Nothing was asked for');
  const { entries, from, to } = request.payload;
  expect([from.toString(), to.toString()]).toEqual(['2024-02-01', '2024-04-30']);
  expect(entries.map(({ revisions }) => revisions[0].when.toLocalDate().toString())).toEqual([
    '2024-02-01',
    '2024-03-15',
    '2024-04-30',
  ]);
});
