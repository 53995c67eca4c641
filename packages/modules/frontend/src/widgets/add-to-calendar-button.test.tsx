import { COMMON_TYPES, Container, setGlobalContainer } from '@ql/core/container';
import { Clock, LocalDateTime, ZoneId } from '@ql/core/dates';
import { addAppointmentToCalendar } from '@ql/state/appointments';
import { createReduxStore } from '@ql/state/store';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';

import { createTheme, themePrimitives, ThemeContext } from '../theme';
import { AddToCalendarButton } from './add-to-calendar-button';

test('each calendar button tells of its own attempts only', () => {
  const container = new Container();
  container.bind(COMMON_TYPES.Clock, Clock.system(ZoneId.of('UTC+1')));
  setGlobalContainer(container);
  const store = createReduxStore();
  const dispatch = vi.spyOn(store, 'dispatch');
  const button = (name: string) => (
    <AddToCalendarButton
      appointmentOriginator="messaging"
      name={name}
      when={LocalDateTime.parse('2024-01-10T10:30')}
    />
  );
  render(
    <Provider store={store}>
      <ThemeContext value={createTheme(themePrimitives)}>
        {button('Clinic')}
        {button('Scan')}
      </ThemeContext>
    </Provider>,
  );
  const buttons = () => screen.getAllByRole('button', { name: 'Add to phone calendar' });
  const attempt = (index: number, outcome: 'AppointmentSaved' | 'AppointmentCancelled') => {
    fireEvent.click(buttons()[index] ?? document.body);
    act(() => void store.dispatch(addAppointmentToCalendar.success(outcome)));
  };

  attempt(0, 'AppointmentSaved');
  expect(buttons()).toHaveLength(1);
  attempt(0, 'AppointmentCancelled');
  expect(buttons()).toHaveLength(1);
  expect(screen.getAllByText('Added to phone calendar')).toHaveLength(1);
  expect(dispatch).toHaveBeenCalledWith(
    addAppointmentToCalendar.request({
      appointmentOriginator: 'messaging',
      appointmentInfo: {
        title: 'Clinic',
        startDate: '2024-01-10T09:30:00.000000001Z',
        endDate: '2024-01-10T10:30:00.000000001Z',
      },
    }),
  );
});
