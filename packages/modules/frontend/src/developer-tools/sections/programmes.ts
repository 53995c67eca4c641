import { ZonedDateTime } from '@ql/core/dates';
import { ensureIsError, IllegalStateError } from '@ql/core/errors';
import { SyncItemType } from '@ql/domain/outbox';
import {
  addCompletedTaskToProgramme,
  checkIfProgrammePartIsBlocked,
  finishProgramme,
  getAllTasks,
  getNextTaskToComplete,
  type Programme,
  type ProgrammePart,
  type ProgrammeTask,
} from '@ql/domain/programmes';
import { recordForPlatform } from '@ql/persistence/outbox';
import {
  StoredProgramme,
  StoredProgrammeCompletedTask,
  StoredProgrammePlan,
  StoredProgrammeSkippedTask,
} from '@ql/persistence/programmes';
import { deleteAll } from '@ql/persistence/records';
import { random } from '@ql/platform/random';
import { startedProgrammesSelector } from '@ql/state/programmes';

import { mustExit, type Section, type Surroundings, type Tool } from '../tool';

/** One that fails holds up no other. */
const withEachStarted =
  (change: (programme: Programme, surroundings: Surroundings) => void): Tool =>
  (surroundings) => {
    const errors = startedProgrammesSelector(surroundings.state).map((programme) => {
      try {
        change(programme, surroundings);
        return '';
      } catch (thrown) {
        const { name, message } = ensureIsError(thrown);
        return `${name}: ${message}, \n\n`;
      }
    });
    return mustExit(errors.join(''));
  };

/** As if the patient had done these tasks: the clinic hears of each. */
function complete(
  programme: Programme,
  tasks: readonly ProgrammeTask[],
  { database, clock }: Surroundings,
  when = ZonedDateTime.now(clock),
): Programme {
  const completions = tasks.map((task) => ({ id: random.uuid(), task, when }));
  const changed = completions.reduce<Programme>(
    (before, completion) => addCompletedTaskToProgramme(completion, before),
    programme,
  );
  recordForPlatform(database, clock, (queue) => {
    database.create(StoredProgramme, StoredProgramme.from(changed), 'update');
    for (const { id } of completions) queue(SyncItemType.Programme_Task_Completed, id);
  });
  return changed;
}

const notCompleted = (tasks: readonly ProgrammeTask[], { completedTasks }: Programme) =>
  tasks.filter(({ id }) => !completedTasks.some(({ task }) => task.id === id));

const dependenciesOf = ({ taskDependencies = [] }: ProgrammePart) => taskDependencies;

function bypassBlockedPart(programme: Programme, surroundings: Surroundings) {
  const { plan } = programme;
  const part = getNextTaskToComplete(programme)?.part;
  if (!part) throw new IllegalStateError(`No current part for programme ${plan.name}`);
  const { clock } = surroundings;
  const { isBlocked, blockedReason } = checkIfProgrammePartIsBlocked(part, programme, clock);
  if (!isBlocked) return;
  const now = ZonedDateTime.now(clock);
  if (blockedReason === 'DependencyNotResolved') {
    dependenciesOf(part).reduce(
      (changed, { task, waitTime }) => complete(changed, [task], surroundings, now.minus(waitTime)),
      programme,
    );
    return;
  }
  const earlier = plan.parts.slice(0, plan.parts.indexOf(part)).flatMap(dependenciesOf);
  const longestWait = Math.max(1, ...earlier.map(({ waitTime }) => waitTime.days()));
  const tasks = earlier.map(({ task }) => task);
  complete(programme, tasks, surroundings, now.minusDays(longestWait));
}

function completeUntilBlocked(programme: Programme, surroundings: Surroundings) {
  const { parts } = programme.plan;
  const current = getNextTaskToComplete(programme)?.part;
  if (!current || !parts.some((part) => part.taskDependencies)) return;
  const coming = parts.slice(parts.indexOf(current));
  const blocked = coming.findIndex((part) => part.taskDependencies);
  const open = blocked < 0 ? coming : coming.slice(0, blocked);
  complete(
    programme,
    open.flatMap(({ tasks }) => tasks),
    surroundings,
  );
}

function completeAndFinish(programme: Programme, surroundings: Surroundings) {
  const { database, clock } = surroundings;
  const tasks = notCompleted(getAllTasks(programme.plan), programme);
  const finished = finishProgramme(complete(programme, tasks, surroundings), clock);
  recordForPlatform(database, clock, (queue) => {
    database.create(StoredProgramme, StoredProgramme.from(finished), 'update');
    queue(SyncItemType.Programme_Finished, finished.id);
  });
}

export const programmes: Section = {
  title: '📺 Programmes',
  needs: 'programmes',
  rows: [
    {
      label: '⏩ Complete most tasks in active programmes ⏩',
      tool: withEachStarted((programme, surroundings) => {
        const tasks = programme.plan.parts.slice(0, -1).flatMap((part) => part.tasks);
        complete(programme, notCompleted(tasks, programme), surroundings);
      }),
    },
    {
      label: '🕓 Bypass current blocked part in active programmes 🕓',
      tool: withEachStarted(bypassBlockedPart),
    },
    {
      label: '⏩ Complete tasks until blocked in active programmes ⏩',
      tool: withEachStarted(completeUntilBlocked),
    },
    {
      label: '↩ Tasks were completed the day before ↩',
      tool: withEachStarted((programme, { database }) => {
        const completedTasks = programme.completedTasks.map((completion) => ({
          ...completion,
          when: completion.when.minusDays(1),
        }));
        const stored = StoredProgramme.from({ ...programme, completedTasks });
        database.write(() => database.create(StoredProgramme, stored, 'update'));
      }),
    },
    {
      label: '⏭ Complete active programmes ⏭',
      tool: withEachStarted(completeAndFinish),
    },
    {
      label: '🗑️ Delete all programmes & plans 🗑️',
      tool({ database }) {
        database.write(() =>
          deleteAll(
            database,
            StoredProgrammeSkippedTask,
            StoredProgrammeCompletedTask,
            StoredProgramme,
            StoredProgrammePlan,
          ),
        );
        return mustExit();
      },
    },
  ],
};
