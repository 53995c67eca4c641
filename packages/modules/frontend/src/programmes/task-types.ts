import { AssessmentNotAvailableToUserError } from '@ql/application/assessments';
import { ask } from '@ql/application/workflows';
import { BaseExtendableError } from '@ql/core/errors';
import {
  isReadContentTask,
  readContentTaskType,
  type ProgrammeTaskIdentity,
  type ProgrammeTaskStatus,
} from '@ql/domain/programmes';
import { assessmentActions } from '@ql/state/assessments';
import { race, take } from 'typed-redux-saga';

import { IconLibrary, IconOutcomes } from '../drawings';
import type { ProgrammeTaskLook } from './registry';

/** The patient has none of the questionnaires that would do. */
export class StartProgrammeTaskExhaustedPotentialStartActions extends BaseExtendableError {
  override name = 'StartProgrammeTaskExhaustedPotentialStartActions';
  override reportError = true;

  constructor({ task, programme }: ProgrammeTaskIdentity) {
    super(
      `Could not start task [${task.id}] for programme plan [${programme.plan.id}], cause exhausted all potential start actions`,
    );
  }
}

const titlesOf = (verb: string) => (status: ProgrammeTaskStatus) =>
  ({ Todo: `${verb} now`, Completed: `${verb} again`, Skipped: verb })[status];

export const readContentProgrammeTaskLook: ProgrammeTaskLook = {
  taskType: readContentTaskType,
  TaskIcon: IconLibrary,
  getStartTaskButtonTitle: titlesOf('Read'),
  screenName: 'Programmes_ViewArticle',
};

export const takeAssessmentProgrammeTaskLook: ProgrammeTaskLook = {
  taskType: 'take-assessment',
  TaskIcon: IconOutcomes,
  getStartTaskButtonTitle: titlesOf('Complete'),
  *start(identity) {
    const { task } = identity.task;
    for (const assessmentType of isReadContentTask(task) ? [] : task.assessmentTypes) {
      try {
        yield* ask(assessmentActions.start, { assessmentType });
        return;
      } catch (error) {
        if (!(error instanceof AssessmentNotAvailableToUserError)) throw error;
      }
    }
    throw new StartProgrammeTaskExhaustedPotentialStartActions(identity);
  },
  *end() {
    const { finished } = yield* race({
      finished: take(assessmentActions.finish.success),
      abandoned: take(assessmentActions.abandon),
    });
    return finished?.payload.completedAssessment.whenCompleted;
  },
};
