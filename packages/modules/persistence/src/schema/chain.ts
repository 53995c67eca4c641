import type { ObjectSchema } from '../database/types';
import type { Version } from '../database/migration';
import type { SchemaMap } from './next';
import { schemaVersion0 } from './version-00';
import { schemaVersion1 } from './version-01';
import { schemaVersion2 } from './version-02';
import { schemaVersion3 } from './version-03';
import { schemaVersion4 } from './version-04';
import { schemaVersion5 } from './version-05';
import { schemaVersion6 } from './version-06';
import { schemaVersion7 } from './version-07';
import { schemaVersion8 } from './version-08';
import { schemaVersion9 } from './version-09';
import { schemaVersion10 } from './version-10';
import { schemaVersion11 } from './version-11';
import { schemaVersion12 } from './version-12';
import { schemaVersion13 } from './version-13';
import { schemaVersion14 } from './version-14';
import { schemaVersion15 } from './version-15';
import { schemaVersion16 } from './version-16';
import { schemaVersion17 } from './version-17';
import { schemaVersion18 } from './version-18';
import { schemaVersion19 } from './version-19';
import { schemaVersion20 } from './version-20';
import { schemaVersion21 } from './version-21';
import { schemaVersion22 } from './version-22';
import { schemaVersion23 } from './version-23';
import { schemaVersion24 } from './version-24';
import { schemaVersion25 } from './version-25';
import { schemaVersion26 } from './version-26';
import { schemaVersion27 } from './version-27';
import { schemaVersion28 } from './version-28';
import { schemaVersion29 } from './version-29';
import { schemaVersion30 } from './version-30';
import { schemaVersion31 } from './version-31';
import { schemaVersion32 } from './version-32';
import { schemaVersion33 } from './version-33';
import { schemaVersion34 } from './version-34';
import { schemaVersion35 } from './version-35';
import { schemaVersion36 } from './version-36';
import { schemaVersion37 } from './version-37';
import { schemaVersion38 } from './version-38';
import { schemaVersion39 } from './version-39';
import { schemaVersion40 } from './version-40';
import { schemaVersion41 } from './version-41';
import { schemaVersion42 } from './version-42';

export const schemaToArray = (map: SchemaMap): readonly ObjectSchema[] => Object.values(map);

export const noOpMigrationFunction = () => undefined;

const chain: readonly (Omit<Version, 'schema' | 'schemaVersion'> & { map: SchemaMap })[] = [
  { map: schemaVersion0, migration: noOpMigrationFunction },
  { map: schemaVersion1, migration: noOpMigrationFunction },
  { map: schemaVersion2 },
  { map: schemaVersion3 },
  { map: schemaVersion4 },
  { map: schemaVersion5 },
  { map: schemaVersion6 },
  { map: schemaVersion7 },
  { map: schemaVersion8 },
  { map: schemaVersion9 },
  { map: schemaVersion10 },
  { map: schemaVersion11 },
  { map: schemaVersion12 },
  { map: schemaVersion13 },
  { map: schemaVersion14 },
  { map: schemaVersion15 },
  { map: schemaVersion16 },
  { map: schemaVersion17 },
  { map: schemaVersion18, migration: noOpMigrationFunction },
  { map: schemaVersion19 },
  { map: schemaVersion20 },
  { map: schemaVersion21 },
  { map: schemaVersion22 },
  { map: schemaVersion23 },
  { map: schemaVersion24 },
  { map: schemaVersion25 },
  { map: schemaVersion26, migration: noOpMigrationFunction },
  { map: schemaVersion27 },
  { map: schemaVersion28 },
  { map: schemaVersion29 },
  { map: schemaVersion30 },
  { map: schemaVersion31 },
  { map: schemaVersion32 },
  { map: schemaVersion33, migration: noOpMigrationFunction },
  { map: schemaVersion34, migration: noOpMigrationFunction },
  { map: schemaVersion35 },
  { map: schemaVersion36 },
  { map: schemaVersion37 },
  { map: schemaVersion38 },
  { map: schemaVersion39 },
  { map: schemaVersion40, resolveEmbeddedConstraints: true },
  { map: schemaVersion41, migration: noOpMigrationFunction },
  { map: schemaVersion42 },
];

/** The entry of each version stands at its number. */
export const schemaConfigurations: readonly Version[] = chain.map(
  ({ map, ...rest }, schemaVersion) => ({
    ...rest,
    schema: schemaToArray(map),
    schemaVersion,
  }),
);
