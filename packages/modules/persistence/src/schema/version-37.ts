import { next } from './next';
import { schemaVersion36 } from './version-36';

export const schemaVersion37 = next(schemaVersion36, {});
