import { getProgrammeStatus } from '@ql/domain/programmes';
import { followedProgrammeSelector } from '@ql/state/programmes';

import { IconProgrammes } from '../drawings';
import { Gone, useRecord } from '../widgets';

/** Nothing once it was given up, unless the same course runs again. */
export function useOpenedProgramme(id: string) {
  const programme = useRecord(
    (state) => followedProgrammeSelector(state, id),
    `Programme with id ${id} could not be found`,
  );
  return programme && getProgrammeStatus(programme) !== 'Abandoned' ? programme : undefined;
}

export const ProgrammeEnded = () => <Gone Icon={IconProgrammes}>This programme has ended</Gone>;
