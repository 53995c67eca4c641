import type { AnsweredForm } from '../questions';
import { createConfigRegistry, createTypeRegistry } from '../registries';
import type { TrackingDiaryEntryType, TrackingDiaryType } from './tracking-diary';

export type TrackingDiaryEntryTypeSerialisationConfig = Pick<
  AnsweredForm,
  'persistenceEnumValueMappers' | 'apiSerialisationConfig'
>;

export const {
  register: registerTrackingDiaryType,
  get: trackingDiaryType,
  clear: clearTrackingDiaryTypes,
} = createTypeRegistry<TrackingDiaryType>('TrackingDiaryType');

export const {
  register: registerTrackingDiaryEntryType,
  get: trackingDiaryEntryType,
  clear: clearTrackingDiaryEntryTypes,
} = createTypeRegistry<TrackingDiaryEntryType>('TrackingDiaryEntryType');

export const {
  register: registerTrackingDiaryEntryTypeSerialisationConfig,
  get: trackingDiaryEntryTypeSerialisationConfigFromType,
  values: trackingDiaryEntryTypeSerialisationConfigs,
  clear: clearTrackingDiaryEntryTypeSerialisationConfigs,
} = createConfigRegistry<TrackingDiaryEntryType, TrackingDiaryEntryTypeSerialisationConfig>(
  'No TrackingDiaryEntryTypeSerialisationConfig for',
);
