import type { ProgrammePart, ProgrammeTask, ProgrammeTaskStatus } from '@ql/domain/programmes';
import { useState } from 'react';

import { styled } from '../theme';
import { CentredNote, defaultLayoutAnimation, ThemedPressable } from '../widgets';
import type { PartActions } from './part-actions';
import { TaskRow } from './task-row';

export interface PartTasksInputs {
  readonly part: ProgrammePart;
  /** In the order of the tasks. */
  readonly statuses: readonly ProgrammeTaskStatus[];
  /** The programme's next task, where it is in this part. */
  readonly next: ProgrammeTask | undefined;
  readonly actions: PartActions;
  readonly returnToNext: () => void;
}

const More = styled(ThemedPressable, {
  alignItems: 'center',
  justifyContent: 'center',
  minHeight: 44,
});

/** The tasks of a part. The current part shows later ones only on demand. */
export function PartTasks({ part, statuses, next, actions, returnToNext }: PartTasksInputs) {
  const { tasks } = part;
  const [opened, setOpened] = useState<{ readonly id: string; readonly nextId?: string }>();
  const [showsLater, setShowsLater] = useState(false);
  // What was opened is closed again as soon as the programme moves on.
  const openId = opened?.nextId === next?.id ? opened?.id : undefined;
  const place = next ? tasks.indexOf(next) : tasks.length;

  function toggle(task: ProgrammeTask, isOpen: boolean) {
    // One that takes the place of another isn't told.
    if (!isOpen || !openId) actions.toggleTask(part, task, isOpen);
    setOpened(isOpen ? { id: task.id, nextId: next?.id } : undefined);
  }

  function toggleLater() {
    defaultLayoutAnimation();
    setShowsLater(!showsLater);
    actions.togglePart(part, !showsLater);
    if (!showsLater) return;
    setOpened(undefined);
    returnToNext();
  }

  return (
    <>
      {tasks.slice(0, showsLater ? undefined : place + 1).map((task, index) => (
        <TaskRow
          key={task.id}
          task={task}
          status={statuses[index] ?? 'Todo'}
          isNext={task === next}
          isOpen={task.id === openId}
          onToggle={(isOpen) => toggle(task, isOpen)}
          onStart={() => actions.start(part, task)}
          onSkip={() => actions.skip(part, task)}
        />
      ))}
      {place < tasks.length - 1 && (
        <More aria-expanded={showsLater} onPress={toggleLater}>
          <CentredNote>{showsLater ? 'show less' : 'show more'}</CentredNote>
        </More>
      )}
    </>
  );
}
