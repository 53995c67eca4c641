import type { Duration, Period } from '@ql/core/dates';

import type { AssessmentType } from '../assessments';
import type { Location } from '../content';

export interface RemoteImageSource {
  readonly uri: string;
  readonly width: number;
  readonly height: number;
  readonly scale: number;
}

/** The hash draws a blurred picture until the image is there. */
export interface BlurHashImage {
  readonly blurHash: string;
  readonly source: readonly RemoteImageSource[];
}

export const readContentTaskType = 'read-content';

export interface ReadContentTask {
  readonly type: typeof readContentTaskType;
  readonly contentLocation: Location;
}

export const isReadContentTask = (task: { readonly type: string }): task is ReadContentTask =>
  task.type === readContentTaskType;

export interface TakeAssessmentTask {
  readonly type: 'take-assessment';
  /** The preferred one first, then what may stand in for it. */
  readonly assessmentTypes: readonly AssessmentType[];
}

export interface ProgrammeTask {
  readonly id: string;
  readonly name: string;
  readonly canBeSkipped: boolean;
  readonly strapline?: string;
  readonly approximateTimeToComplete?: Duration;
  readonly task: ReadContentTask | TakeAssessmentTask;
}

/** The part that holds it stays closed until the task is done and the time has passed. */
export interface TaskDependency {
  readonly task: ProgrammeTask;
  readonly waitTime: Period;
}

export interface ProgrammePart {
  readonly id: string;
  readonly name: string;
  readonly progressLabel: string;
  readonly tasks: readonly ProgrammeTask[];
  readonly taskDependencies?: readonly TaskDependency[];
}

export interface ProgrammePlan {
  readonly id: string;
  readonly name: string;
  readonly strapline: string;
  readonly theme?: string;
  readonly content: { readonly leadImage: BlurHashImage; readonly summary: string };
  readonly shouldBeCompletedAtLeastOnce: boolean;
  readonly parts: readonly ProgrammePart[];
}

export interface ProgrammePlanFactory {
  readonly programmePlanId: string;
  readonly createPlan: () => ProgrammePlan;
}

export const getAllTasks = ({ parts }: ProgrammePlan): readonly ProgrammeTask[] =>
  parts.flatMap(({ tasks }) => tasks);
