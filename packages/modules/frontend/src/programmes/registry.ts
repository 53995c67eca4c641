import type { ZonedDateTime } from '@ql/core/dates';
import { createRegistry } from '@ql/core/registries';
import type {
  ProgrammeTask,
  ProgrammeTaskIdentity,
  ProgrammeTaskStatus,
} from '@ql/domain/programmes';
import type { SagaGenerator } from 'typed-redux-saga';

import type { Drawn } from '../drawings';

type TaskType = ProgrammeTask['task']['type'];

interface ProgrammeTaskPresentation {
  readonly taskType: TaskType;
  readonly TaskIcon: Drawn;
  readonly getStartTaskButtonTitle: (status: ProgrammeTaskStatus) => string;
}

/** The task is done on a screen, which tells of its start and end. */
interface ScreenTask extends ProgrammeTaskPresentation {
  readonly screenName: 'Programmes_ViewArticle';
}

/** The task is done by another feature. */
interface DelegatedTask extends ProgrammeTaskPresentation {
  /** Begins it, or throws what stands in the way. */
  readonly start: (identity: ProgrammeTaskIdentity) => SagaGenerator<void>;
  /** Waits for its end, and tells when it was completed; nothing means that it was abandoned. */
  readonly end: () => SagaGenerator<ZonedDateTime | undefined>;
}

export type ProgrammeTaskLook = ScreenTask | DelegatedTask;

const looks = createRegistry<TaskType, ProgrammeTaskLook>({
  missing: (type) => `Programme Task Frontend Config not registered for type: ${type}`,
});

export const registerProgrammeTaskLook = (look: ProgrammeTaskLook) =>
  looks.register(look.taskType, look);
export const programmeTaskLook = ({ task }: ProgrammeTask) => looks.get(task.type);
