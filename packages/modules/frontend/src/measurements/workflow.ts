import type { SagaDependencies } from '@ql/application/start-up';
import { answerPreparation } from '@ql/application/workflows';
import { LocalDate } from '@ql/core/dates';
import { reportOnce } from '@ql/core/reporting';
import { measurementTypes } from '@ql/domain/measurements';
import { StoredNotification } from '@ql/persistence/notifications';
import { chartsFrontendActions } from '@ql/state/charts';
import { availableMeasuresSelector, measuresActions } from '@ql/state/measurements';
import { notificationActions } from '@ql/state/notifications';
import { assignmentChanged } from '@ql/state/products';
import type { RootState } from '@ql/state/store';
import { firstScreenDrawn } from '@ql/state/sign-in';
import { userActions } from '@ql/state/user';
import { put, select, takeLatest } from 'typed-redux-saga';

import { keepCards } from '../today';
import { createMeasurementChart, measurementChartCategory } from './chart';
import { dueMeasurements } from './due';
import { createMeasurementTodayCard } from './today-card';

const REMINDER_PREFIX = 'MEASUREMENT-TYPE::';

/** Reminds of what is to be measured, and offers the charts of it. */
export function* measuresFrontendSaga({ database, clock }: SagaDependencies) {
  const { loadMeasurements, recordMeasurement } = measuresActions;
  const causes = [
    ...assignmentChanged,
    loadMeasurements.success,
    recordMeasurement.success,
    userActions.setUser,
  ].map(String);
  const due = (state: RootState) => dueMeasurements(state, clock);

  yield* keepCards('Measurement', causes, function* () {
    const today = LocalDate.now(clock);
    return ((yield* select(due)) ?? [])
      .filter(({ when }) => !when.toLocalDate().isAfter(today))
      .map(createMeasurementTodayCard);
  });

  yield* takeLatest([firstScreenDrawn, recordMeasurement.success], function* keepReminders() {
    try {
      const reminders = (yield* select(due))?.map(({ type, when }) =>
        StoredNotification.from({
          id: `${REMINDER_PREFIX}${type.key}`,
          type: 'Measure',
          when,
          route: 'Internal',
          actionURL: `measurements/${type.key}/record-measurement`,
          userDismissible: false,
        }),
      );
      if (!reminders) return;
      const stored = database.objects(StoredNotification, { where: { type: 'Measure' } });
      if (stored.length === 0 && reminders.length === 0) return;
      database.write(() => {
        database.delete(stored);
        for (const reminder of reminders) database.create(StoredNotification, reminder);
      });
      yield* put(notificationActions.refresh.request());
    } catch (error) {
      reportOnce(error);
    }
  });
  yield* answerPreparation('MeasuresFrontendSaga', (ids) =>
    ids.filter((id) => id.startsWith(REMINDER_PREFIX)),
  );

  yield* takeLatest(assignmentChanged, function* () {
    const available = yield* select(availableMeasuresSelector);
    const charts = measurementTypes()
      .filter((type) => available.includes(type))
      .map(createMeasurementChart);
    const category = measurementChartCategory;
    yield* put(chartsFrontendActions.availabilityChanged({ category, charts }));
  });
}
