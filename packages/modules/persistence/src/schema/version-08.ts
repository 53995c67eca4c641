import { next } from './next';
import { schemaVersion7 } from './version-07';

export const schemaVersion8 = next(schemaVersion7, {
  realmGripStrengthMeasurement: null,
  realmQLRAGripStrengthMeasurement: {
    name: 'RealmQLRAGripStrengthMeasurement',
    primaryKey: 'id',
    properties: {
      id: 'string',
      whenCompleted: 'string',
      leftHandStrengthInGrams: 'int?',
      rightHandStrengthInGrams: 'int?',
    },
  },
  realmQLRAThermalImage: {
    name: 'RealmQLRAThermalImage',
    primaryKey: 'id',
    properties: {
      id: 'string',
      whenTaken: 'string',
      pathToFile: 'string',
      mimeType: 'string',
      whenCreated: 'string',
      comment: 'string?',
    },
  },
  realmSynchronisation: { add: { payloadTooLargeErrorCount: 'int' } },
});
