import type { QuestionResponseCustomisations } from '@ql/domain/questions';
import { createConfigRegistry } from '@ql/domain/registries';
import type {
  TrackingDiaryEntryRevision,
  TrackingDiaryEntryType,
  TrackingDiaryType,
} from '@ql/domain/tracking-diaries';
import type { ComponentType } from 'react';

import type { EntryLook } from '../diaries';
import type { IconType } from '../widgets';

export interface TrackingDiaryLook {
  readonly PlannedEntryIcon: IconType;
  readonly plannedEntryLabel: string;
  readonly weeklyTrackingPlanActiveDaysLabel: string;
  readonly questionResponseCustomisations?: QuestionResponseCustomisations;
}

export const { register: registerTrackingDiaryLook, get: trackingDiaryLook } = createConfigRegistry<
  TrackingDiaryType,
  TrackingDiaryLook
>('Tracking Diary Type Frontend Config not registered for type:');

type EntryPart = ComponentType<{ readonly revision: TrackingDiaryEntryRevision }>;

/** On the screen a card may have more than its answers. */
export interface TrackingEntryLook extends EntryLook {
  /** The question whose answer stands with the label, as in "Injection - left arm". */
  readonly labelQuestion?: string;
  readonly AboveAnswers?: EntryPart;
  readonly BelowAnswers?: EntryPart;
}

export const { register: registerTrackingEntryLook, get: trackingEntryLook } = createConfigRegistry<
  TrackingDiaryEntryType,
  TrackingEntryLook
>('Entry Type Frontend Config not registered for type:');
