import { Instant } from '@ql/core/dates';
import { calendar } from '@ql/platform/calendar';
import { analyticsActions } from '@ql/state/analytics';
import { addAppointmentToCalendar } from '@ql/state/appointments';
import { answer } from '@ql/application/workflows';
import { call, put } from 'typed-redux-saga';

import { obtainPermission } from '../permissions';

const timeOf = (instant: string) => new Date(Instant.parse(instant).toEpochMilli());

/** Hands appointments to the calendar of the phone. */
export function* appointmentsFrontendSaga() {
  yield* answer(
    addAppointmentToCalendar,
    'every',
    function* ({ appointmentOriginator, appointmentInfo }) {
      if (!(yield* call(() => obtainPermission('calendar')))) return 'PermissionNotGranted';
      const { startDate, endDate, ...details } = appointmentInfo;
      const event = { ...details, start: timeOf(startDate), end: timeOf(endDate) };
      if (!(yield* call(calendar.addEvent, event))) return 'AppointmentCancelled';
      const name = `${appointmentOriginator}_AppointmentAddedToCalendar`;
      yield* put(analyticsActions.logEvent.request({ name }));
      return 'AppointmentSaved';
    },
  );
}
