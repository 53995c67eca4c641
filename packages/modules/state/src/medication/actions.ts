import type { LocalDate, ZonedDateTime } from '@ql/core/dates';
import type {
  Administration,
  MatchedMedicinalProductAlias,
  MedicationSchedule,
  MissedAdministration,
  PendingAdministration,
  UserMedication,
} from '@ql/domain/medication';

import { action, asyncAction } from '../kit';

export type AdministrationRecord = Administration | MissedAdministration;

/** Records made at or after the earliest time, and before the latest. */
export interface TimeRange {
  readonly earliest: ZonedDateTime;
  readonly latest: ZonedDateTime;
}

/** How far back the state has every record and every dose that waits for an answer. */
export interface MedicationHistory {
  readonly since: LocalDate;
  /** There is nothing before. */
  readonly isWhole: boolean;
}

export interface MedicationSearch {
  readonly results: readonly MatchedMedicinalProductAlias[];
  readonly searchTerm: string;
}

/** The name is the patient's own for the product. */
interface Named {
  readonly name: string;
}

interface Answered {
  /** The very object that the request carried. */
  readonly pendingAdministration: PendingAdministration;
}

export interface EndOfSchedule {
  readonly medicationScheduleId: string;
  readonly ends: ZonedDateTime;
}

export const medicationActions = {
  disclaimerUnderstood: action('@@medication/DISCLAIMER_UNDERSTOOD'),
  clearMedicationSearchResults: action('@@medication/CLEAR_MEDICATION_SEARCH'),
  searchMedication: asyncAction<string, MedicationSearch>('@@medication/SEARCH_MEDICATION'),
  recordAdhocAdministration: asyncAction<
    Named & { readonly administration: Administration },
    Administration
  >('@@medication/RECORD_ADHOC_ADMINISTRATION'),
  recordTakenAdministration: asyncAction<
    PendingAdministration,
    Answered & { readonly administration: Administration }
  >('@@medication/RECORD_TAKEN_ADMINISTRATION'),
  recordMissedAdministration: asyncAction<
    PendingAdministration,
    Answered & { readonly missedAdministration: MissedAdministration }
  >('@@medication/RECORD_MISSED_ADMINISTRATION'),
  finishSchedule: asyncAction<EndOfSchedule, MedicationSchedule>('@@medication/FINISH_SCHEDULE'),
  createSchedule: asyncAction<
    Named & { readonly schedule: MedicationSchedule; readonly replaced?: EndOfSchedule },
    MedicationSchedule
  >('@@medication/CREATE_SCHEDULE'),
  loadAdministrations: asyncAction<TimeRange, readonly AdministrationRecord[]>(
    '@@medication/LOAD_ADMINISTRATIONS',
  ),
  loadMedicationData: asyncAction('@@medication/LOAD_MEDICATION_DATA'),
  loadUserMedication: asyncAction<void, readonly UserMedication[]>(
    '@@medication/LOAD_USER_MEDICATION',
  ),
  /** Back to so many doses, recorded or not, unless there are fewer. */
  loadHistory: asyncAction<number, MedicationHistory>('@@medication/LOAD_HISTORY'),
  loadPendingAdministrations: asyncAction<TimeRange, readonly PendingAdministration[]>(
    '@@medication/LOAD_PENDING_ADMINISTRATIONS',
  ),
  loadUserMedicationAndPendingAdministrationsForSchedule: asyncAction<string, string>(
    '@@medication/LOAD_USER_MEDICATION_AND_PENDING_ADMINISTRATIONS_FOR_SCHEDULE',
  ),
};
