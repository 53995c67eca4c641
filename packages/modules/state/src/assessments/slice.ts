import { IllegalStateError } from '@ql/core/errors';
import type {
  AssessmentOccurrence,
  AssessmentType,
  CompletedAssessment,
} from '@ql/domain/assessments';

import { mapBy, reducer, withEntries, withEntry, withoutEntry } from '../kit';
import { assessmentActions, type InProgressAssessment } from './actions';

export interface AssessmentsState {
  /** Absent until the clinic's products are known. */
  readonly available?: readonly AssessmentType[] | undefined;
  readonly completed: ReadonlyMap<string, CompletedAssessment>;
  /** By the key of the questionnaire's type. */
  readonly next: ReadonlyMap<string, AssessmentOccurrence>;
  readonly inProgress?: InProgressAssessment | undefined;
  readonly lastCompletedId?: string | undefined;
}

const initial: AssessmentsState = { completed: new Map(), next: new Map() };

function inProgress(slice: AssessmentsState, attempt: string) {
  if (slice.inProgress) return slice.inProgress.assessment;
  throw new IllegalStateError(
    `Attempted to ${attempt} a response when no assessment was in-progress`,
  );
}

const typeKeyOf = ({ schedule }: AssessmentOccurrence) => schedule.type;

export const assessmentsReducer = reducer<AssessmentsState>(initial, (when) => {
  when(assessmentActions.availabilityChanged, (slice, available) => ({ ...slice, available }));
  when(assessmentActions.start.success, (slice, started) => ({ ...slice, inProgress: started }));
  when(assessmentActions.addResponse, (slice, response) => ({
    ...slice,
    inProgress: { assessment: inProgress(slice, 'add').withResponse(response) },
  }));
  when(assessmentActions.removeResponse, (slice, response) => ({
    ...slice,
    inProgress: { assessment: inProgress(slice, 'remove').withoutResponse(response) },
  }));
  when(assessmentActions.finish.success, (slice, { completedAssessment, nextOccurrence }) => {
    if (slice.completed.has(completedAssessment.id)) {
      throw new IllegalStateError('Assessment already exists in the completed list');
    }
    return {
      ...slice,
      completed: withEntry(slice.completed, completedAssessment.id, completedAssessment),
      next: nextOccurrence
        ? withEntry(slice.next, typeKeyOf(nextOccurrence), nextOccurrence)
        : slice.next,
      inProgress: undefined,
      lastCompletedId: completedAssessment.id,
    };
  });
  when(assessmentActions.abandon, (slice) => {
    if (!slice.inProgress) throw new IllegalStateError('No assessment currently in-progress');
    return { ...slice, inProgress: undefined };
  });
  when(assessmentActions.loadCompleted.success, (slice, loaded) =>
    loaded.length === 0
      ? slice
      : { ...slice, completed: withEntries(slice.completed, loaded, ({ id }) => id) },
  );
  when(assessmentActions.loadNext.success, (slice, occurrences) =>
    occurrences.length === 0 ? slice : { ...slice, next: mapBy(occurrences, typeKeyOf) },
  );
  when(assessmentActions.schedule.success, (slice, occurrence) => ({
    ...slice,
    next: withEntry(slice.next, typeKeyOf(occurrence), occurrence),
  }));
  when(assessmentActions.removeSchedule.success, (slice, { key }) => ({
    ...slice,
    next: withoutEntry(slice.next, key),
  }));
  when(assessmentActions.reset, () => initial);
});
