import { next } from './next';
import { schemaVersion28 } from './version-28';

export const schemaVersion29 = next(schemaVersion28, {
  realmDailyExercisePlanSessionSchedules: { add: { userWantsRepeatNotifications: 'bool' } },
});
