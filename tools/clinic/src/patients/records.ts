import type { Route } from '../http/routes';
import { utcShort } from './forms';
import * as payloads from './payloads';
import { byId, ofPatient, once, record } from './record';

const onceForEachTask = {
  key: ({ patientTaskId }: { patientTaskId: string }) => [patientTaskId],
  withoutLocation: true,
};

const RHEUMATOID_ARTHRITIS = ofPatient('conditions/rheumatoid-arthritis');
const SYMPTOM_TRACKERS = ofPatient('conditions/mental-duradu/cbt-symptom-trackers');

export const recordRoutes: readonly Route[] = [
  record('POST', ofPatient('completed-assessments'), payloads.completedAssessment, byId),

  record('POST', ofPatient('diaries'), payloads.startedDiary, byId),
  record('POST', ofPatient('diaries/:diaryId/abandon'), utcShort, once),
  record('POST', ofPatient('diaries/:diaryId/finish'), payloads.finishedDiary, once),

  record('POST', ofPatient('programmes'), payloads.startedProgramme, byId),
  // A task that was skipped may be completed later.
  record('POST', ofPatient('programmes/:programmeId/tasks'), payloads.programmeTaskDone),
  record('PATCH', ofPatient('programmes/:programmeId'), payloads.endedProgramme, {
    // Its start has the address itself.
    key: () => ['end'],
  }),

  record('POST', ofPatient('medication/administrations'), payloads.administration),
  record('POST', ofPatient('medication/missed-administrations'), payloads.missedAdministration),
  record('POST', ofPatient('measures/measurements'), payloads.measurement, byId),
  record('POST', ofPatient('episodes'), payloads.episode),
  record('PATCH', ofPatient('episodes/:episodeId'), payloads.episodeLink),
  record('POST', SYMPTOM_TRACKERS, payloads.startedSymptomTracker),
  record('PATCH', `${SYMPTOM_TRACKERS}/:trackerId`, payloads.stoppedSymptomTracker),
  record('PATCH', `${SYMPTOM_TRACKERS}/:trackerId/observations`, payloads.symptomObservation),
  record('POST', ofPatient('involuntary-events'), payloads.involuntaryEvent),
  record('POST', ofPatient('conditions/bowel/transanal-irrigations'), payloads.irrigation),

  record(
    'POST',
    ofPatient('general-task/patient-tasks'),
    payloads.generalTaskDone,
    onceForEachTask,
  ),
  record(
    'POST',
    ofPatient('content/:packageId/:itemId/patient-tasks'),
    payloads.readContentTaskDone,
    onceForEachTask,
  ),
  record('POST', ofPatient('basic-exercise-plan/:planId/record'), payloads.exerciseDone, {
    key: ({ basicExerciseId, whenRecorded }) => [basicExerciseId, whenRecorded],
    withoutLocation: true,
  }),

  record('POST', ofPatient('synchronisation'), payloads.emptyOutbox, { withoutLocation: true }),
  record('POST', '/api/app/:platform/report', payloads.appReport),

  // What only the databases of older versions still send.
  record('POST', `${RHEUMATOID_ARTHRITIS}/flares`, payloads.flare),
  record('POST', `${RHEUMATOID_ARTHRITIS}/grip-strength-measurements`, payloads.gripStrength),
  record('POST', ofPatient('files/thermal-images'), payloads.thermalImage),
  record('PUT', ofPatient('conditions/:condition/daily-plan'), payloads.dailyExercisePlan, byId),
  record(
    'POST',
    ofPatient('exercise-plans/:planId/exercise-session'),
    payloads.exerciseSession,
    byId,
  ),
  record('POST', '/api/pinchly/:personId/backup', payloads.backup),
];
