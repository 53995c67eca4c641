import type { MigrationFunction } from '../database/migration';
import { next } from './next';
import { forgetUnknownErrors } from './steps';
import { schemaVersion10 } from './version-10';

export const schemaVersion11 = next(schemaVersion10, {
  realmAssignedProduct: null,
  realmProduct: {
    name: 'RealmProduct',
    primaryKey: 'id',
    properties: { id: 'string', name: 'string', logo: 'string' },
  },
  realmNewProduct: {
    name: 'RealmNewProduct',
    primaryKey: 'productId',
    properties: { productId: 'string' },
  },
});

interface AssignedProduct {
  readonly id: string;
  readonly name: string;
  readonly logo: string;
  readonly newlyAssigned: boolean;
}

export const schemaVersion11MigrationFunction: MigrationFunction = (old, now) => {
  const products = old.objects<AssignedProduct>('RealmAssignedProduct');
  for (const { newlyAssigned, ...product } of products) {
    now.create('RealmProduct', product);
    if (newlyAssigned) now.create('RealmNewProduct', { productId: product.id });
  }
  now.deleteType('RealmAssignedProduct');
  forgetUnknownErrors(now, 1);
};
