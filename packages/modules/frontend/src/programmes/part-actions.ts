import { programmesAnalyticsEventActions as events } from '@ql/application/programmes';
import { throwIfUndefined } from '@ql/core/errors';
import type { ProgrammePart, ProgrammeTask } from '@ql/domain/programmes';
import { programmesActions, startedOrFinishedProgrammeByIdSelector } from '@ql/state/programmes';
import type { RootState } from '@ql/state/store';
import { useMemo } from 'react';
import { useStore } from 'react-redux';

import { defaultLayoutAnimation } from '../widgets';

/** Before the cards close and open. */
export const animateMoveOn = () => defaultLayoutAnimation(undefined, 350, 350);

/** What the patient does in the cards of a programme. It stays the same while the programme moves on. */
export function usePartActions(programmeId: string) {
  const store = useStore<RootState>();
  return useMemo(() => {
    const { dispatch } = store;
    const programme = () =>
      throwIfUndefined(startedOrFinishedProgrammeByIdSelector(store.getState(), programmeId));
    const identityOf = (part: ProgrammePart, task: ProgrammeTask) => ({
      programme: programme(),
      part,
      task,
    });
    return {
      start: (part: ProgrammePart, task: ProgrammeTask) =>
        dispatch(programmesActions.startTask.request(identityOf(part, task))),
      skip(part: ProgrammePart, task: ProgrammeTask) {
        animateMoveOn();
        dispatch(programmesActions.skipTask.request(identityOf(part, task)));
      },
      togglePart: (part: ProgrammePart, isOpen: boolean) =>
        dispatch((isOpen ? events.partExpanded : events.partCollapsed)(programme(), part)),
      toggleTask: (part: ProgrammePart, task: ProgrammeTask, isOpen: boolean) =>
        dispatch((isOpen ? events.taskExpanded : events.taskCollapsed)(identityOf(part, task))),
    };
  }, [store, programmeId]);
}

export type PartActions = ReturnType<typeof usePartActions>;
