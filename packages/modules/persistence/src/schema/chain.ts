import type { ObjectSchema } from '../database/types';
import type { MigrationFunction, Version } from '../database/migration';
import type { SchemaMap } from './next';
import { schemaVersion0 } from './version-00';
import { schemaVersion1 } from './version-01';
import { schemaVersion2, schemaVersion2MigrationFunction } from './version-02';
import { schemaVersion3, schemaVersion3MigrationFunction } from './version-03';
import { schemaVersion4, schemaVersion4MigrationFunction } from './version-04';
import { schemaVersion5, schemaVersion5MigrationFunction } from './version-05';
import { schemaVersion6 } from './version-06';
import { schemaVersion7, schemaVersion7MigrationFunction } from './version-07';
import { schemaVersion8, schemaVersion8MigrationFunction } from './version-08';
import { schemaVersion9, schemaVersion9MigrationFunction } from './version-09';
import { schemaVersion10, schemaVersion10MigrationFunction } from './version-10';
import { schemaVersion11, schemaVersion11MigrationFunction } from './version-11';
import { schemaVersion12, schemaVersion12MigrationFunction } from './version-12';
import { schemaVersion13, schemaVersion13MigrationFunction } from './version-13';
import { schemaVersion14, schemaVersion14MigrationFunction } from './version-14';
import { schemaVersion15, schemaVersion15MigrationFunction } from './version-15';
import { schemaVersion16, schemaVersion16MigrationFunction } from './version-16';
import { schemaVersion17, schemaVersion17MigrationFunction } from './version-17';
import { schemaVersion18 } from './version-18';
import { schemaVersion19, schemaVersion19MigrationFunction } from './version-19';
import { schemaVersion20, schemaVersion20MigrationFunction } from './version-20';
import { schemaVersion21, schemaVersion21MigrationFunction } from './version-21';
import { schemaVersion22, schemaVersion22MigrationFunction } from './version-22';
import { schemaVersion23, schemaVersion23MigrationFunction } from './version-23';
import { schemaVersion24, schemaVersion24MigrationFunction } from './version-24';
import { schemaVersion25, schemaVersion25MigrationFunction } from './version-25';
import { schemaVersion26 } from './version-26';
import { schemaVersion27, schemaVersion27MigrationFunction } from './version-27';
import { schemaVersion28, schemaVersion28MigrationFunction } from './version-28';
import { schemaVersion29, schemaVersion29MigrationFunction } from './version-29';
import { schemaVersion30, schemaVersion30MigrationFunction } from './version-30';
import { schemaVersion31, schemaVersion31MigrationFunction } from './version-31';
import { schemaVersion32, schemaVersion32MigrationFunction } from './version-32';
import { schemaVersion33 } from './version-33';
import { schemaVersion34 } from './version-34';
import { schemaVersion35, schemaVersion35MigrationFunction } from './version-35';
import { schemaVersion36, schemaVersion36MigrationFunction } from './version-36';
import { schemaVersion37, schemaVersion37MigrationFunction } from './version-37';
import { schemaVersion38, schemaVersion38MigrationFunction } from './version-38';
import { schemaVersion39, schemaVersion39MigrationFunction } from './version-39';
import { schemaVersion40, schemaVersion40MigrationFunction } from './version-40';
import { schemaVersion41 } from './version-41';
import { schemaVersion42, schemaVersion42MigrationFunction } from './version-42';

const schemaToArray = (map: SchemaMap): readonly ObjectSchema[] => Object.values(map);

export const noOpMigrationFunction = () => undefined;

interface Link extends Pick<Version, 'resolveEmbeddedConstraints'> {
  readonly map: SchemaMap;
  readonly migration: MigrationFunction;
}

const chain: readonly Link[] = [
  { map: schemaVersion0, migration: noOpMigrationFunction },
  { map: schemaVersion1, migration: noOpMigrationFunction },
  { map: schemaVersion2, migration: schemaVersion2MigrationFunction },
  { map: schemaVersion3, migration: schemaVersion3MigrationFunction },
  { map: schemaVersion4, migration: schemaVersion4MigrationFunction },
  { map: schemaVersion5, migration: schemaVersion5MigrationFunction },
  { map: schemaVersion6, migration: noOpMigrationFunction },
  { map: schemaVersion7, migration: schemaVersion7MigrationFunction },
  { map: schemaVersion8, migration: schemaVersion8MigrationFunction },
  { map: schemaVersion9, migration: schemaVersion9MigrationFunction },
  { map: schemaVersion10, migration: schemaVersion10MigrationFunction },
  { map: schemaVersion11, migration: schemaVersion11MigrationFunction },
  { map: schemaVersion12, migration: schemaVersion12MigrationFunction },
  { map: schemaVersion13, migration: schemaVersion13MigrationFunction },
  { map: schemaVersion14, migration: schemaVersion14MigrationFunction },
  { map: schemaVersion15, migration: schemaVersion15MigrationFunction },
  { map: schemaVersion16, migration: schemaVersion16MigrationFunction },
  { map: schemaVersion17, migration: schemaVersion17MigrationFunction },
  { map: schemaVersion18, migration: noOpMigrationFunction },
  { map: schemaVersion19, migration: schemaVersion19MigrationFunction },
  { map: schemaVersion20, migration: schemaVersion20MigrationFunction },
  { map: schemaVersion21, migration: schemaVersion21MigrationFunction },
  { map: schemaVersion22, migration: schemaVersion22MigrationFunction },
  { map: schemaVersion23, migration: schemaVersion23MigrationFunction },
  { map: schemaVersion24, migration: schemaVersion24MigrationFunction },
  { map: schemaVersion25, migration: schemaVersion25MigrationFunction },
  { map: schemaVersion26, migration: noOpMigrationFunction },
  { map: schemaVersion27, migration: schemaVersion27MigrationFunction },
  { map: schemaVersion28, migration: schemaVersion28MigrationFunction },
  { map: schemaVersion29, migration: schemaVersion29MigrationFunction },
  { map: schemaVersion30, migration: schemaVersion30MigrationFunction },
  { map: schemaVersion31, migration: schemaVersion31MigrationFunction },
  { map: schemaVersion32, migration: schemaVersion32MigrationFunction },
  { map: schemaVersion33, migration: noOpMigrationFunction },
  { map: schemaVersion34, migration: noOpMigrationFunction },
  { map: schemaVersion35, migration: schemaVersion35MigrationFunction },
  { map: schemaVersion36, migration: schemaVersion36MigrationFunction },
  { map: schemaVersion37, migration: schemaVersion37MigrationFunction },
  { map: schemaVersion38, migration: schemaVersion38MigrationFunction },
  { map: schemaVersion39, migration: schemaVersion39MigrationFunction },
  {
    map: schemaVersion40,
    migration: schemaVersion40MigrationFunction,
    resolveEmbeddedConstraints: true,
  },
  { map: schemaVersion41, migration: noOpMigrationFunction },
  { map: schemaVersion42, migration: schemaVersion42MigrationFunction },
];

/** The entry of each version stands at its number. */
export const schemaConfigurations: readonly Version[] = chain.map(
  ({ map, ...rest }, schemaVersion) => ({
    ...rest,
    schema: schemaToArray(map),
    schemaVersion,
  }),
);
