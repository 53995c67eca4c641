import { schemaVersion42 } from './version-42';

export const latestRealmSchema = schemaVersion42;
