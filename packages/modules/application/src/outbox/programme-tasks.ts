import { IllegalStateError } from '@ql/core/errors';
import type { RecordClass } from '@ql/persistence/database';
import {
  StoredProgramme,
  StoredProgrammeCompletedTask,
  StoredProgrammeSkippedTask,
} from '@ql/persistence/programmes';

import type { SagaDependencies } from '../start-up';
import { found, type Sender } from './outgoing';

/** The stored record of a task only names it; the programme that holds the record knows the rest. */
export function programmeTasks({ database, apiClients }: SagaDependencies) {
  const { programmes } = apiClients;

  const sender = (
    type: RecordClass<object>,
    how: 'completed' | 'skipped',
    send: typeof programmes.recordProgrammeTaskCompleted,
  ): Sender =>
    function* (row) {
      const { localId } = row.item;
      const noun = `${how === 'completed' ? 'Completed' : 'Skipped'} task`;
      const record = found(database.object(type, localId), noun, row);
      const [stored] = database.holders(StoredProgramme, `${how}Tasks`, record);
      const programme = stored?.toDomainObject();
      const task = programme?.[`${how}Tasks`].find(({ id }) => id === localId);
      if (!programme || !task) {
        throw new IllegalStateError(
          `Programme not found for the ${how} task [${localId}]. Synchronisation [${row.id}]`,
        );
      }
      return { send: (...who) => send({ task, programme }, ...who) };
    };

  return {
    Programme_Task_Completed: sender(
      StoredProgrammeCompletedTask,
      'completed',
      programmes.recordProgrammeTaskCompleted,
    ),
    Programme_Task_Skipped: sender(
      StoredProgrammeSkippedTask,
      'skipped',
      programmes.recordProgrammeTaskSkipped,
    ),
  };
}
