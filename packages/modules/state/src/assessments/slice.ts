import { IllegalStateError } from '@ql/core/errors';
import {
  assessmentType,
  assessmentTypeFromSchedule,
  type AssessmentOccurrence,
  type AssessmentType,
  type CompletedAssessment,
} from '@ql/domain/assessments';
import { registeredTypes } from '@ql/domain/registries';

import {
  mapBy,
  nothingRead,
  reducer,
  withEntry,
  withoutEntry,
  withRead,
  withRecord,
  type Records,
} from '../kit';
import { assignmentChanged } from '../products/actions';
import { assessmentActions, type InProgressAssessment, type RelatedArticles } from './actions';

export interface AssessmentsState {
  /** Absent until the clinic's products are known. */
  readonly available?: readonly AssessmentType[];
  readonly completed: Records<CompletedAssessment>;
  /** By the key of the questionnaire's type. */
  readonly next: ReadonlyMap<string, AssessmentOccurrence>;
  readonly inProgress?: InProgressAssessment;
  readonly lastCompletedId?: string;
  readonly articles: RelatedArticles;
}

const initial: AssessmentsState = { completed: nothingRead, next: new Map(), articles: new Map() };

function inProgress(slice: AssessmentsState, attempt: string) {
  if (slice.inProgress) return slice.inProgress.assessment;
  throw new IllegalStateError(
    `Attempted to ${attempt} a response when no assessment was in-progress`,
  );
}

/** Refuses a schedule whose questionnaire is no longer known. */
const typeKeyOf = ({ schedule }: AssessmentOccurrence) => assessmentTypeFromSchedule(schedule).key;

export const assessmentsReducer = reducer<AssessmentsState>(initial, (when) => {
  when(assignmentChanged, (slice, { options }) => ({
    ...slice,
    available: registeredTypes(options.assessments, assessmentType),
  }));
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
    if (slice.completed.byId.has(completedAssessment.id)) {
      throw new IllegalStateError('Assessment already exists in the completed list');
    }
    return {
      ...slice,
      completed: withRecord(slice.completed, completedAssessment),
      next: nextOccurrence
        ? withEntry(slice.next, nextOccurrence.schedule.type, nextOccurrence)
        : slice.next,
      inProgress: undefined,
      lastCompletedId: completedAssessment.id,
    };
  });
  when(assessmentActions.abandon, (slice) => {
    if (!slice.inProgress) throw new IllegalStateError('No assessment currently in-progress');
    return { ...slice, inProgress: undefined };
  });
  when(assessmentActions.loadCompleted.success, (slice, read) => ({
    ...slice,
    completed: withRead(slice.completed, read),
  }));
  when(assessmentActions.loadArticles.success, (slice, articles) => ({ ...slice, articles }));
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
});
