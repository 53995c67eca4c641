import { next } from './next';
import { schemaVersion34 } from './version-34';

export const schemaVersion35 = next(schemaVersion34, {});
