import { createTypeRegistry } from '../registries';
import type { TrackingDiaryEntryType, TrackingDiaryType } from './tracking-diary';

export const { register: registerTrackingDiaryType, get: trackingDiaryType } =
  createTypeRegistry<TrackingDiaryType>('TrackingDiaryType');

export const { register: registerTrackingDiaryEntryType, get: trackingDiaryEntryType } =
  createTypeRegistry<TrackingDiaryEntryType>('TrackingDiaryEntryType');
