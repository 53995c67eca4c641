import { IllegalStateError } from '@ql/core/errors';
import {
  answeredDoses,
  schedulesOf,
  type PendingAdministration,
  type UserMedication,
} from '@ql/domain/medication';

import { latestFirst, reducer, withEntries, without } from '../kit';
import { assignmentChanged } from '../products/actions';
import {
  medicationActions,
  type AdministrationRecord,
  type MedicationHistory,
  type MedicationSearch,
} from './actions';

export interface MedicationState {
  readonly available: boolean;
  readonly userMedication: readonly UserMedication[];
  /** The latest first. */
  readonly pendingAdministrations: readonly PendingAdministration[];
  /** Those loaded or recorded since the login. */
  readonly administrations: ReadonlyMap<string, AdministrationRecord>;
  /** Absent until the history is opened. */
  readonly history?: MedicationHistory;
  readonly medicationSearch?: MedicationSearch;
  readonly disclaimerUnderstood: boolean;
}

const initial: MedicationState = {
  available: false,
  userMedication: [],
  pendingAdministrations: [],
  administrations: new Map(),
  disclaimerUnderstood: false,
};

/** What is known to be answered is due no more. */
function withRecords(
  slice: MedicationState,
  records: readonly AdministrationRecord[],
): MedicationState {
  const isAnswered = answeredDoses(records, schedulesOf(slice.userMedication));
  return {
    ...slice,
    pendingAdministrations: without(slice.pendingAdministrations, ({ date, schedule }) =>
      isAnswered(schedule, date.toLocalDateTime()),
    ),
    administrations: withEntries(slice.administrations, records, ({ id }) => id),
  };
}

export const medicationReducer = reducer<MedicationState>(initial, (when) => {
  when(medicationActions.loadUserMedication.success, (slice, userMedication) => ({
    ...slice,
    userMedication,
  }));
  when(medicationActions.loadAdministrations.success, withRecords);
  when(medicationActions.loadPendingAdministrations.success, (slice, pending) => ({
    ...slice,
    pendingAdministrations: latestFirst(pending, ({ date }) => date),
  }));
  when(medicationActions.loadHistory.success, (slice, history) => ({ ...slice, history }));
  when(medicationActions.createSchedule.success, (slice, schedule) => {
    // A reload that was faster brought it with its name and its reminders.
    if (slice.userMedication.some((held) => held.schedule?.id === schedule.id)) return slice;
    const added = { product: schedule.medicinalProduct, schedule };
    return { ...slice, userMedication: [...slice.userMedication, added] };
  });
  when(medicationActions.finishSchedule.success, (slice, { id, endDate }) => {
    if (!endDate) {
      throw new IllegalStateError(
        'No end date on schedule when attempting to finish that schedule',
      );
    }
    return {
      ...slice,
      userMedication: without(slice.userMedication, ({ schedule }) => schedule?.id === id),
    };
  });
  when(medicationActions.recordTakenAdministration.success, (slice, { administration }) =>
    withRecords(slice, [administration]),
  );
  when(medicationActions.recordMissedAdministration.success, (slice, { missedAdministration }) =>
    withRecords(slice, [missedAdministration]),
  );
  when(medicationActions.recordAdhocAdministration.success, (slice, administration) =>
    withRecords(slice, [administration]),
  );
  when(medicationActions.searchMedication.success, (slice, medicationSearch) => ({
    ...slice,
    medicationSearch,
  }));
  when(medicationActions.clearMedicationSearchResults, (slice) => ({
    ...slice,
    medicationSearch: undefined,
  }));
  when(medicationActions.disclaimerUnderstood, (slice) => ({
    ...slice,
    disclaimerUnderstood: true,
  }));
  when(assignmentChanged, (slice, { options }) => ({ ...slice, available: options.medication }));
});
