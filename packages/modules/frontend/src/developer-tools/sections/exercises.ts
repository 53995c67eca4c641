import { LocalDate, mondayOf, ZonedDateTime } from '@ql/core/dates';
import { readable } from '@ql/core/reporting';
import { isFollowBasicExercisePlanTask } from '@ql/domain/patient-plan';
import { StoredBEPDayRecord } from '@ql/persistence/exercises';
import { StoredPatientTask } from '@ql/persistence/patient-plan';
import { random } from '@ql/platform/random';

import { mustExit, type Section, type Tool } from '../tool';

/** The clinic hears nothing of them. */
const doExercisesOfThisWeek: Tool = ({ database, clock }) => {
  const today = LocalDate.now(clock);
  const whenRecorded = ZonedDateTime.now(clock);
  const tasks = readable(database.objects(StoredPatientTask), (row) => row.toDomainObject());
  database.write(() => {
    for (const patientTask of tasks) {
      const { task, whenCreated } = patientTask;
      if (!isFollowBasicExercisePlanTask(task)) continue;
      const created = whenCreated.toLocalDate();
      const monday = mondayOf(today);
      for (
        let day = created.isAfter(monday) ? created : monday;
        !day.isAfter(today);
        day = day.plusDays(1)
      ) {
        const exerciseRecords = task.basicExercisePlan.exercises.map((_, exerciseIndex) => ({
          id: random.uuid(),
          whenRecorded,
          exerciseIndex,
        }));
        const record = StoredBEPDayRecord.from({ patientTask, day, exerciseRecords });
        database.create(StoredBEPDayRecord, record, 'update');
      }
    }
  });
  return mustExit();
};

export const exercises: Section = {
  title: '💪 Basic Exercises',
  needs: 'basicExercises',
  rows: [
    {
      label: '🏋🏼♀️ Do all exercises for the current week 🏋🏼♀️',
      tool: doExercisesOfThisWeek,
    },
  ],
};
