import type { QuestionResponseCustomisations } from '@ql/domain/questions';
import { createConfigRegistry } from '@ql/domain/registries';
import type {
  TrackingDiaryEntry,
  TrackingDiaryEntryRevision,
  TrackingDiaryEntryType,
  TrackingDiaryType,
} from '@ql/domain/tracking-diaries';
import type { ComponentType } from 'react';
import type { ViewProps } from 'react-native';

import type { Theme } from '../theme';
import type { IconType } from '../widgets';

export interface TrackingDiaryTypeFrontendConfig {
  readonly PlannedEntryIcon: IconType;
  readonly plannedEntryLabel: string;
  /** Needed by a diary with a weekly plan. */
  readonly weeklyTrackingPlanActiveDaysLabel?: string;
  readonly questionResponseCustomisations?: QuestionResponseCustomisations;
}

export interface TrackingDiaryEntryCardProps extends ViewProps {
  readonly entry: TrackingDiaryEntry;
  readonly onEditPress: (entry: TrackingDiaryEntry) => void;
}

/** The cells of an entry's printed row, as SVG and HTML. */
export interface TrackingDiaryEntryPrintRenderer {
  readonly renderEntryTypeIcon: () => string;
  readonly renderSpecificEntry?: (revision: TrackingDiaryEntryRevision) => string;
}

export interface TrackingDiaryEntryTypeFrontendConfig {
  readonly name: string;
  readonly icon: {
    readonly Icon: IconType;
    readonly iconTheme?: keyof Theme['diaries']['filledEntryIconThemes'];
  };
  readonly renderEntry: {
    readonly screen: { readonly renderer: ComponentType<TrackingDiaryEntryCardProps> };
    readonly print: TrackingDiaryEntryPrintRenderer;
  };
  readonly questionResponseCustomisations?: QuestionResponseCustomisations;
}

export const {
  register: registerTrackingDiaryTypeFrontendConfig,
  get: trackingDiaryTypeFrontendConfigFromType,
  clear: clearTrackingDiaryTypeFrontendConfigs,
} = createConfigRegistry<TrackingDiaryType, TrackingDiaryTypeFrontendConfig>(
  'Tracking Diary Type Frontend Config not registered for type:',
);

export const {
  register: registerTrackingDiaryEntryTypeFrontendConfig,
  get: trackingDiaryEntryTypeFrontendConfigFromType,
  clear: clearTrackingDiaryEntryTypeFrontendConfigs,
} = createConfigRegistry<TrackingDiaryEntryType, TrackingDiaryEntryTypeFrontendConfig>(
  'Entry Type Frontend Config not registered for type:',
);
