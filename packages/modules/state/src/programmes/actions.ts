import type { ZonedDateTime } from '@ql/core/dates';
import type {
  Programme,
  ProgrammeAbandonmentReason,
  ProgrammePlan,
  ProgrammeTaskIdentity,
  ProgrammeTaskRecord,
} from '@ql/domain/programmes';

import { action, asyncAction } from '../kit';

export const programmesActions = {
  load: asyncAction<void, readonly Programme[]>('@@programmes/LOAD'),
  start: asyncAction<ProgrammePlan, Programme>('@@programmes/START'),
  finish: asyncAction<Programme, Programme>('@@programmes/FINISH'),
  abandon: asyncAction<
    { readonly programme: Programme; readonly reason: ProgrammeAbandonmentReason },
    Programme
  >('@@programmes/ABANDON'),
  changeAvailability: action<readonly ProgrammePlan[]>('@@programmes/CHANGE_AVAILABILITY'),
  startTask: asyncAction<ProgrammeTaskIdentity, ProgrammeTaskIdentity>('@@programmes/START_TASK'),
  /** Without a time it is completed now. */
  completeTask: asyncAction<
    { readonly programmeTaskIdentity: ProgrammeTaskIdentity; readonly when?: ZonedDateTime },
    { readonly completedTask: ProgrammeTaskRecord; readonly programmeId: string }
  >('@@programmes/COMPLETE_TASK'),
  skipTask: asyncAction<
    ProgrammeTaskIdentity,
    { readonly skippedTask: ProgrammeTaskRecord; readonly programmeId: string }
  >('@@programmes/SKIP_TASK'),
  abandonedTask: action<ProgrammeTaskIdentity>('@@programmes/ABANDONED_TASK'),
};
