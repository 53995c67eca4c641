import { schemaVersion42 } from './version-42';

export const latestSchema = schemaVersion42;
