import { COMMON_TYPES, getGlobalContainer } from '@ql/core/container';
import { Period } from '@ql/core/dates';
import { IllegalArgumentError, IllegalStateError } from '@ql/core/errors';

import { assessmentType } from '../assessments';
import {
  getAllTasks,
  type BlurHashImage,
  type ProgrammePart,
  type ProgrammePlan,
  type ProgrammePlanFactory,
  type ProgrammeTask,
  type TaskDependency,
} from './plan';

interface Task {
  readonly name: string;
  readonly strapline?: string;
  /** Told only where it differs from the part. */
  readonly canBeSkipped?: boolean;
  /** Told only where its id is not the prefix followed by that of the task. */
  readonly article?: string;
  /** To answer in place of an article: the preferred one first, then what may stand in for it. */
  readonly questionnaires?: readonly string[];
}

interface Part {
  readonly name: string;
  readonly progressLabel: string;
  readonly canBeSkipped?: boolean;
  readonly opens?: { readonly weeks: number; readonly after: string };
  readonly tasks: Readonly<Record<string, string | Task>>;
}

/**
 * Parts and tasks stand under their ids, which are stored and sent for ever; names may change. What a
 * phone has stored is never built again, so a change reaches it only by a migration.
 */
interface Definition {
  readonly name: string;
  readonly theme: string;
  readonly strapline: string;
  readonly summary: string;
  readonly blurHash: string;
  /** False unless told. */
  readonly shouldBeCompletedAtLeastOnce?: boolean;
  readonly articles: { readonly packageId: string; readonly prefix: string };
  readonly parts: Readonly<Record<string, Part>>;
}

export const definePlan = (
  planId: string,
  { summary, blurHash, articles, parts, ...plan }: Definition,
): ProgrammePlanFactory => {
  const idOf = (localId: string) => `${planId}::${localId}`;

  function createTask(
    localId: string,
    { article = articles.prefix + localId, questionnaires, ...task }: Task,
    canBeSkipped = false,
  ): ProgrammeTask {
    return {
      id: idOf(localId),
      canBeSkipped,
      ...task,
      task: questionnaires
        ? { type: 'take-assessment', assessmentTypes: questionnaires.map(assessmentType) }
        : {
            type: 'read-content',
            contentLocation: { packageId: articles.packageId, id: article },
          },
    };
  }

  function createParts(): readonly ProgrammePart[] {
    const created: ProgrammePart[] = [];
    for (const [localId, { canBeSkipped, opens, tasks, ...part }] of Object.entries(parts)) {
      const earlier = created.flatMap((each) => each.tasks);
      created.push({
        id: idOf(localId),
        ...part,
        tasks: Object.entries(tasks).map(([id, task]) =>
          createTask(id, typeof task === 'string' ? { name: task } : task, canBeSkipped),
        ),
        ...(opens && {
          taskDependencies: [dependencyOn(idOf(opens.after), opens.weeks, earlier)],
        }),
      });
    }
    return created;
  }

  return {
    programmePlanId: planId,
    createPlan: () => ({
      id: planId,
      shouldBeCompletedAtLeastOnce: false,
      ...plan,
      content: { leadImage: leadImageOf(planId, blurHash), summary },
      parts: createParts(),
    }),
  };
};

function dependencyOn(
  id: string,
  weeks: number,
  earlier: readonly ProgrammeTask[],
): TaskDependency {
  const task = earlier.find((each) => each.id === id);
  if (!task) throw new IllegalArgumentError(`No earlier part has the task ${id}`);
  if (task.canBeSkipped) {
    throw new IllegalArgumentError(
      `Skippable tasks cannot be used in TaskDependencies - task ID: ${id}`,
    );
  }
  return { task, waitTime: Period.ofWeeks(weeks) };
}

function leadImageOf(planId: string, blurHash: string): BlurHashImage {
  const { quenlowPlatform } = getGlobalContainer().get(COMMON_TYPES.BuildConfiguration);
  const address = `${quenlowPlatform.remoteContentUrl.value}/programmes/images/${planId}`;
  return {
    blurHash,
    source: [1, 1.5, 2, 3, 4].map((scale) => ({
      uri: `${address}${scale === 1 ? '' : `@${scale}x`}.jpg`,
      width: 428 * scale,
      height: 214 * scale,
      scale,
    })),
  };
}

export function ensureProgrammePlanHasUniqueTaskIds(plan: ProgrammePlan): ProgrammePlan {
  const uses = new Map<string, number>();
  for (const { id } of getAllTasks(plan)) uses.set(id, (uses.get(id) ?? 0) + 1);
  const repeated = [...uses].filter(([, count]) => count > 1);
  if (repeated.length === 0) return plan;
  throw new IllegalStateError(
    `programmePlan ${plan.name} has task ids that are used more than once: ${repeated
      .map(([id, count]) => `${count} uses of id '${id}'. `)
      .join('')}`,
  );
}
