import type { MigrationFunction } from '../database/migration';
import { next } from './next';
import { changeProductOptions, forgetUnknownErrors } from './steps';
import { schemaVersion15 } from './version-15';

export const schemaVersion16 = next(schemaVersion15, {
  realmDraftMessageToClinic: { add: { draftAttachedFiles: 'string[]' } },
  realmCbtSymptomTracker: {
    name: 'RealmCBTSymptomTracker',
    primaryKey: 'id',
    properties: {
      id: 'string',
      instructions: 'string?',
      start: 'string',
      end: 'string?',
      observations: 'RealmCBTSymptomObservation[]',
      name: 'string',
      situation: 'string',
      location: 'string?',
    },
  },
  realmCbtSymptomObservation: {
    name: 'RealmCBTSymptomObservation',
    primaryKey: 'id',
    properties: { id: 'string', whenObserved: 'string', intensity: 'int' },
  },
  realmAssessmentRelatedArticle: {
    name: 'RealmAssessmentRelatedArticle',
    properties: {
      packageId: { type: 'string', indexed: true },
      articleId: 'string',
      assessmentType: 'string',
      scoreJson: 'string?',
    },
  },
  realmFileUploadConfiguration: {
    name: 'RealmFileUploadConfiguration',
    properties: { maxSizeInBytes: 'int', extensionAllowList: 'string[]' },
  },
});

export const schemaVersion16MigrationFunction: MigrationFunction = (_, now) => {
  forgetUnknownErrors(now, 3);
  changeProductOptions(now, (options) => ({
    ...options,
    mentalDuradu: { cbtSymptomTrackers: false },
  }));
};
