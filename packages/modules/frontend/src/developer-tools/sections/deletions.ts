import { removeNotificationSchedule } from '@ql/application/notifications';
import { removeSchedulesOfOtherTasks } from '@ql/application/patient-plan';
import { COMMON_TYPES, getGlobalContainer } from '@ql/core/container';
import type { Database } from '@ql/persistence/database';
import { StoredBEPDayRecord, StoredBEPDayRecordExercise } from '@ql/persistence/exercises';
import { StoredSharedFile } from '@ql/persistence/files';
import {
  StoredMedicationAdministration,
  StoredMedicationMissedAdministration,
  StoredMedicationSchedule,
  StoredUserMedicationName,
} from '@ql/persistence/medication';
import { StoredMessage } from '@ql/persistence/messages';
import {
  StoredCarePlan,
  StoredCarePlanSection,
  StoredCompletedGeneralPatientTask,
  StoredCompletedReadContentPatientTask,
  StoredPatientPlan,
  StoredPatientTask,
} from '@ql/persistence/patient-plan';
import { deleteAll } from '@ql/persistence/records';
import {
  StoredTrackingDiary,
  StoredTrackingDiaryEntry,
  StoredTrackingDiaryEntryRevision,
  StoredWeeklyTrackingPlan,
} from '@ql/persistence/tracking-diaries';

import { mustExit, type Row, type Section, type Tool } from '../tool';

// A reminder whose record has gone would come for ever, so each deletion takes the reminders along.

/** Takes part in a write of the caller's. */
export function deleteTrackingDiaries(database: Database) {
  for (const { plans } of database.objects(StoredTrackingDiary)) {
    for (const reminder of plans.flatMap(({ notificationSchedules }) => notificationSchedules)) {
      removeNotificationSchedule(database, reminder);
    }
  }
  deleteAll(
    database,
    StoredTrackingDiary,
    StoredWeeklyTrackingPlan,
    StoredTrackingDiaryEntry,
    StoredTrackingDiaryEntryRevision,
  );
}

function deletePatientPlan(database: Database) {
  removeSchedulesOfOtherTasks(database, []);
  deleteAll(database, StoredPatientPlan, StoredCarePlan, StoredCarePlanSection, StoredPatientTask);
}

const deleteMessages = (database: Database) => deleteAll(database, StoredSharedFile, StoredMessage);

/** For what the clinic's new data no longer knows. */
export const serverRefresh: Row = {
  label: '♻️ Server data refreshed ♻️',
  tool({ database }) {
    const { moduleFlags } = getGlobalContainer().get(COMMON_TYPES.BuildConfiguration);
    database.write(() => {
      if (moduleFlags.trackingDiaries) deleteTrackingDiaries(database);
      if (moduleFlags.basicExercises) {
        deleteAll(database, StoredBEPDayRecord, StoredBEPDayRecordExercise);
      }
      deleteAll(database, StoredCompletedReadContentPatientTask, StoredCompletedGeneralPatientTask);
      if (moduleFlags.patientPlan) deletePatientPlan(database);
      if (moduleFlags.messages) deleteMessages(database);
    });
    return mustExit();
  },
};

export const deleteAllMessages: Tool = ({ database }) => {
  database.write(() => deleteMessages(database));
  return mustExit();
};

export const medication: Section = {
  title: '💊 Medication',
  needs: 'medication',
  rows: [
    {
      label: '🗑️ Delete medications 🗑️',
      tool({ database }) {
        database.write(() => {
          for (const { scheduledAdministration } of database.objects(StoredMedicationSchedule)) {
            for (const reminder of scheduledAdministration.notificationSchedules) {
              removeNotificationSchedule(database, reminder);
            }
          }
          deleteAll(
            database,
            StoredMedicationAdministration,
            StoredMedicationSchedule,
            StoredMedicationMissedAdministration,
            StoredUserMedicationName,
          );
        });
        return mustExit();
      },
    },
  ],
};
