import type { MigrationFunction } from '../database/migration';
import { next } from './next';
import { changeProductOptions } from './steps';
import { schemaVersion38 } from './version-38';

export const schemaVersion39 = next(schemaVersion38, {
  realmPackage: { remove: ['resourceLocation'] },
});

interface Options {
  readonly content?: readonly { readonly id: string }[];
}

export const schemaVersion39MigrationFunction: MigrationFunction = (_, now) =>
  changeProductOptions(now, (options: Options) => ({
    ...options,
    content: options.content?.map((entry) => {
      const id = entry.id.toUpperCase();
      return { ...entry, id, packageId: id.toLowerCase() };
    }),
  }));
