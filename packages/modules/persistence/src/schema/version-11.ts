import { next } from './next';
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
