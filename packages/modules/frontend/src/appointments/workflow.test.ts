import { analytics } from '@ql/platform/analytics/memory';
import { calendar } from '@ql/platform/calendar/memory';
import { analyticsSaga } from '@ql/application/analytics';
import { addAppointmentToCalendar } from '@ql/state/appointments';
import { createReduxStore } from '@ql/state/store';
import createSagaMiddleware from 'redux-saga';
import { expect, test } from 'vitest';

import { appointmentsFrontendSaga } from '.';

test('only what the calendar has kept counts as added', async () => {
  const middleware = createSagaMiddleware();
  const store = createReduxStore(middleware);
  middleware.run(appointmentsFrontendSaga);
  middleware.run(analyticsSaga);
  const request = addAppointmentToCalendar.request({
    appointmentOriginator: 'messaging',
    appointmentInfo: {
      title: 'Scan',
      startDate: '2024-03-05T09:30:00.000000001Z',
      endDate: '2024-03-05T10:30:00.000000001Z',
    },
  });
  const add = async (decision: typeof calendar.decision, status: string) => {
    calendar.decision = decision;
    store.dispatch(request);
    await expect.poll(() => store.getState().appointments.currentAppointmentStatus).toBe(status);
  };

  await add('cancel', 'AppointmentCancelled');
  await add(new Error('No calendar'), 'AppointmentError');
  expect(analytics.events).toEqual([]);
  await add('save', 'AppointmentSaved');
  expect(calendar.events).toMatchObject([{ title: 'Scan', start: new Date('2024-03-05T09:30Z') }]);
  expect(analytics.events).toMatchObject([{ name: 'messaging_AppointmentAddedToCalendar' }]);
});
