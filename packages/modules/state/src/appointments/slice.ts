import { reducer } from '../kit';
import { addAppointmentToCalendar, type AppointmentStatusEnum } from './actions';

export interface AppointmentsState {
  /** What became of the last attempt, whichever appointment it was for. */
  readonly currentAppointmentStatus: AppointmentStatusEnum;
}

const initial: AppointmentsState = { currentAppointmentStatus: 'NoPendingAppointments' };

export const appointmentsReducer = reducer<AppointmentsState>(initial, (when) => {
  when(addAppointmentToCalendar.request, () => initial);
  when(addAppointmentToCalendar.success, (_, currentAppointmentStatus) => ({
    currentAppointmentStatus,
  }));
  when(addAppointmentToCalendar.failure, () => ({ currentAppointmentStatus: 'AppointmentError' }));
});
