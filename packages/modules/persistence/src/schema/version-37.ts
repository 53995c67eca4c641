import type { MigrationFunction } from '../database/migration';
import { next } from './next';
import { schemaVersion36 } from './version-36';

export const schemaVersion37 = next(schemaVersion36, {});

export const schemaVersion37MigrationFunction: MigrationFunction = (_, now) => {
  now.delete(now.objects('RealmPackage'));
  now.delete(now.objects('RealmAssessmentRelatedArticle'));
};
