import { COMMON_TYPES, Container, setGlobalContainer } from '@ql/core/container';
import { Clock, LocalDateTime, ZoneId } from '@ql/core/dates';
import {
  addAppointmentToCalendar,
  appointmentsReducer,
  type AppointmentInfo,
} from '@ql/state/appointments';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { combineReducers, createStore } from 'redux';
import { expect, test } from 'vitest';

import { QLTheme, QLThemePrimitives, ThemeContext } from '../theme';
import { AddToCalendarButton } from './add-to-calendar-button';

test('each calendar button tells of its own attempt', () => {
  const container = new Container();
  container.bind(COMMON_TYPES.Clock, Clock.system(ZoneId.of('UTC+1')));
  setGlobalContainer(container);
  const requests: AppointmentInfo[] = [];
  const reducer = combineReducers({ appointments: appointmentsReducer });
  const store = createStore((state: ReturnType<typeof reducer> | undefined, action) => {
    if (addAppointmentToCalendar.request.is(action)) requests.push(action.payload.appointmentInfo);
    return reducer(state, action);
  });
  const when = LocalDateTime.parse('2024-01-10T10:30');
  render(
    <Provider store={store}>
      <ThemeContext value={QLTheme(QLThemePrimitives)}>
        <AddToCalendarButton appointmentOriginator="messaging" name="Clinic" when={when} />
        <AddToCalendarButton appointmentOriginator="messaging" name="Scan" when={when} />
      </ThemeContext>
    </Provider>,
  );
  const press = () => fireEvent.click(screen.getAllByRole('button')[0]!);
  const answer = (outcome: 'AppointmentSaved' | 'AppointmentCancelled') =>
    act(() => void store.dispatch(addAppointmentToCalendar.success(outcome)));
});
