import { IllegalStateError } from '@ql/core/errors';
import type { ExercisePlayerSettings } from '@ql/domain/exercises';
import { StoredExercisePlayerSettings } from '@ql/persistence/exercises';
import { replaceSingleRow } from '@ql/persistence/records';
import { exercisesActions } from '@ql/state/exercises';
import { firstScreenDrawn } from '@ql/state/sign-in';
import { takeLatest } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { answer } from '../workflows';
import { keepDailyPlans } from './daily-plans';
import { putLoadExerciseDataActions } from './loads';
import { keepSessionTimes } from './session-times';
import { keepSessions } from './sessions';

/** Keeps the plans of daily exercises, their sessions, and how the player behaves. */
export function* exercisesSaga(dependencies: SagaDependencies) {
  const { database } = dependencies;
  const { loadExercisePlayerSettings, saveExercisePlayerSettings } = exercisesActions;
  yield* keepDailyPlans(dependencies);
  yield* keepSessionTimes(dependencies);
  yield* keepSessions(dependencies);

  function store(settings: ExercisePlayerSettings) {
    database.write(() => replaceSingleRow(database, StoredExercisePlayerSettings, settings));
    return settings;
  }
  yield* answer(saveExercisePlayerSettings, 'latest', function* (settings) {
    return store(settings);
  });
  yield* answer(loadExercisePlayerSettings, 'latest', function* () {
    const [row, ...others] = database.objects(StoredExercisePlayerSettings);
    if (others.length > 0) {
      throw new IllegalStateError(
        `${others.length + 1} ExercisePlayerSettings were found in realm when there should be one or none`,
      );
    }
    return row?.toDomainObject() ?? store({ audioEnabled: true, vibrationEnabled: true });
  });

  yield* takeLatest(firstScreenDrawn, putLoadExerciseDataActions);
}
