import { next } from './next';
import { schemaVersion35 } from './version-35';

export const schemaVersion36 = next(schemaVersion35, {});
