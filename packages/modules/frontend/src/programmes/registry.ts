import type { ZonedDateTime } from '@ql/core/dates';
import { createRegistry } from '@ql/core/registries';
import type {
  ProgrammeTask,
  ProgrammeTaskIdentity,
  ProgrammeTaskStatus,
} from '@ql/domain/programmes';
import type { RootState } from '@ql/state/store';
import type { Action } from 'redux';

import type { RouteName } from '../navigation';
import type { IconType } from '../widgets';

type TaskType = ProgrammeTask['task']['type'];

interface ProgrammeTaskPresentation {
  readonly taskType: TaskType;
  readonly TaskIcon: IconType;
  readonly getStartTaskButtonTitle: (status: ProgrammeTaskStatus) => string;
}

/** The task is done on a screen, which tells of its start and end. */
export interface StackScreenRenderedProgrammeTaskFrontendConfig extends ProgrammeTaskPresentation {
  readonly screenName: RouteName;
}

/** One type of action, or a test. */
export type ActionPattern = string | ((action: Action) => boolean);

/** The task is done by another feature, whose actions tell of its start and end. */
export interface ReduxActionTriggeredProgrammeTaskFrontendConfig extends ProgrammeTaskPresentation {
  readonly taskStart: {
    /** Tried one after the other. */
    readonly requestActionsFactory: (identity: ProgrammeTaskIdentity) => readonly Action[];
    readonly successPattern: ActionPattern;
    readonly failurePattern: ActionPattern;
    readonly tryNextActionPattern: ActionPattern;
  };
  readonly taskCompletedPattern: ActionPattern;
  readonly taskAbandonedPattern: ActionPattern;
  readonly getTaskCompletionTimeSelector?: (state: RootState) => ZonedDateTime | undefined;
}

export type ProgrammeTaskFrontendConfig =
  | StackScreenRenderedProgrammeTaskFrontendConfig
  | ReduxActionTriggeredProgrammeTaskFrontendConfig;

const configs = createRegistry<TaskType, ProgrammeTaskFrontendConfig>({
  missing: (type) => `Programme Task Frontend Config not registered for type: ${type}`,
});

export const registerProgrammeTaskFrontendConfig = (config: ProgrammeTaskFrontendConfig) =>
  configs.register(config.taskType, config);
export const programmeTaskFrontendConfigForTask = ({ task }: ProgrammeTask) =>
  configs.get(task.type);
export const { clear: clearProgrammeTaskFrontendConfigs } = configs;
