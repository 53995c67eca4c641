import type { MigrationFunction } from '../database/migration';
import { next } from './next';
import { changeProductOptions } from './steps';
import { schemaVersion35 } from './version-35';

export const schemaVersion36 = next(schemaVersion35, {});

interface Options {
  readonly content?: readonly { readonly id: string }[];
}

export const schemaVersion36MigrationFunction: MigrationFunction = (_, now) =>
  changeProductOptions(now, (options: Options) => ({
    ...options,
    content: options.content?.map((entry) => ({ ...entry, id: entry.id.toLowerCase() })),
  }));
