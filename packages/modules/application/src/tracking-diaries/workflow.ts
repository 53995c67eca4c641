import { ZonedDateTime } from '@ql/core/dates';
import { IllegalArgumentError } from '@ql/core/errors';
import { readable } from '@ql/core/reporting';
import { SyncItemType } from '@ql/domain/outbox';
import { registeredTypes } from '@ql/domain/registries';
import { InsufficientAccessError } from '@ql/domain/sign-in';
import {
  mergePlans,
  takingOver,
  trackingDiaryType,
  type TrackingDiary,
  type WeeklyTrackingPlan,
} from '@ql/domain/tracking-diaries';
import { recordForPlatform } from '@ql/persistence/outbox';
import { StoredTrackingDiary } from '@ql/persistence/tracking-diaries';
import { random } from '@ql/platform/random';
import { notificationActions } from '@ql/state/notifications';
import { assignmentChanged, type AssignmentWithNews } from '@ql/state/products';
import { loginSuccessActionTypes } from '@ql/state/sign-in';
import { activeTrackingDiariesSelector, trackingDiariesActions } from '@ql/state/tracking-diaries';
import { userSelector } from '@ql/state/user';
import { put, select, takeEvery } from 'typed-redux-saga';

import { selectUser } from '../sign-in';
import type { SagaDependencies } from '../start-up';
import { answer, answerPreparation, ask, putAfter, succeeds, withTimeLimit } from '../workflows';
import { answerForEntries } from './entries';
import { answerForNewDiaries } from './new-diary';
import { answerForNews } from './news';
import { idsOfReminders, storeDiary } from './reminders';
import { diaryRow, storedDiaryOf } from './stored-diary';

const actions = trackingDiariesActions;

function* checkIsPrimary() {
  if ((yield* selectUser()).isPrimary) return;
  throw new InsufficientAccessError('Only Primary caregiver should create/update plan');
}

/** In milliseconds: meanwhile the patient waits for the new diary. */
const LAST_LOOK_LIMIT = 30_000;

/** Keeps the diaries that patient and carers share, each on their own phone. */
export function* trackingDiariesSaga(dependencies: SagaDependencies) {
  const { database, clock } = dependencies;

  const changePlan = (before: TrackingDiary, plan: WeeklyTrackingPlan) =>
    recordForPlatform(database, clock, (queue) => {
      queue(SyncItemType.TrackingDiaryWeeklyPlan_Updated, plan.id);
      const plans = mergePlans(before.plans, [takingOver(plan, before.plans[0])]);
      return storeDiary(database, clock, { ...before, plans });
    });

  yield* answer(actions.loadActiveDiaries, 'latest', function* () {
    const stored = readable(database.objects(StoredTrackingDiary), (row) =>
      row.toDomainObject(clock),
    );
    const isReminded = stored.every(
      ({ plans: [plan] }) => plan?.notificationSchedules.length !== 0,
    );
    if (isReminded) return stored;
    // A damaged reminder has taken the others with it.
    return database.write(() => stored.map((diary) => storeDiary(database, clock, diary)));
  });

  yield* answer(actions.startDiary, 'every', function* ({ trackingDiaryType: type, plan }) {
    if (type.mustHavePlan && !plan) {
      throw new IllegalArgumentError(
        `Tracking Diary ${type.key} created without plan, but plan is required`,
      );
    }
    // Two diaries would part patient and carers for good: without an answer of now none is started.
    yield* withTimeLimit(LAST_LOOK_LIMIT, () => ask(actions.retrieveNewDiary, type));
    if (plan) yield* checkIsPrimary();
    // One may have come or been started, also while the patient filled in the plan.
    const known = storedDiaryOf(database, clock, type);
    if (known) return plan ? changePlan(known, plan) : known;
    const whenCreated = ZonedDateTime.now(clock);
    return recordForPlatform(database, clock, (queue) => {
      const diary = storeDiary(database, clock, {
        id: random.uuid(),
        type,
        whenStarted: whenCreated.toLocalDate(),
        whenCreated,
        plans: plan ? [plan] : [],
      });
      queue(SyncItemType.TrackingDiary_Start, diary.id);
      return diary;
    });
  });

  yield* answer(actions.updateDiaryPlan, 'every', function* ({ diaryId, updatedPlan }) {
    yield* checkIsPrimary();
    const before = diaryRow(database, diaryId).toDomainObject(clock);
    return { diary: changePlan(before, updatedPlan), updatedPlanId: updatedPlan.id };
  });

  yield* answerForEntries(dependencies);
  yield* answerForNewDiaries(dependencies);
  yield* answerForNews(dependencies);

  yield* takeEvery(actions.loadActiveDiaries.success, function* ({ payload: diaries }) {
    // Reminders need the diaries before the login.
    if (!(yield* select(userSelector))) return;
    yield* put(actions.loadEntries.request('latest'));
    for (const { id } of diaries) yield* put(actions.retrieveDiaryUpdates.request(id));
  });
  yield* putAfter(
    [
      actions.startDiary.success,
      actions.updateDiaryPlan.success,
      actions.addEntry.success,
      actions.updateEntry.success,
      actions.removeEntry.success,
    ],
    () => notificationActions.refresh.request(),
  );
  yield* putAfter(actions.retrieveNewDiary.success, ({ newDiary }) =>
    newDiary ? notificationActions.refresh.request() : [],
  );
  yield* putAfter(actions.retrieveDiaryUpdates.success, ({ hasNewPlans, updatedEntries }) =>
    hasNewPlans || updatedEntries.length > 0 ? notificationActions.refresh.request() : [],
  );
  yield* answerPreparation(
    'TrackingDiariesSaga',
    (ids) => {
      const own = new Set(idsOfReminders(database));
      return ids.filter((id) => own.has(id));
    },
    function* () {
      if (!(yield* select(activeTrackingDiariesSelector))) {
        yield* succeeds(ask(actions.loadActiveDiaries, undefined));
      }
    },
  );

  yield* putAfter(assignmentChanged, ({ options }: AssignmentWithNews) =>
    actions.availabilityChanged(registeredTypes(options.trackingDiaries, trackingDiaryType)),
  );
  // A second step on purpose: at the first login the platform can be asked only after this one.
  yield* putAfter(actions.availabilityChanged, (types) =>
    types
      .filter((type) => !storedDiaryOf(database, clock, type))
      .map((type) => actions.retrieveNewDiary.request(type)),
  );
  yield* putAfter(loginSuccessActionTypes, () => actions.loadActiveDiaries.request());
}
