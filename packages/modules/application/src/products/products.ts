import { IllegalStateError } from '@ql/core/errors';
import {
  RealmKeyValueItem,
  RealmNewProduct,
  RealmProduct,
  RealmProductOptions,
} from '@ql/persistence/products';
import { replaceSingleRow } from '@ql/persistence/records';
import { commonActions, type Assignment } from '@ql/state/products';
import { authenticationActions, loginSuccessActionTypes } from '@ql/state/sign-in';
import { put, takeLatest } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { answer } from '../workflows';

/** Keeps what the clinic has assigned, and the small settings of the features. */
export function createCommonSaga({ realm }: SagaDependencies) {
  const newProductIds = () => realm.objects(RealmNewProduct).map((row) => row.toDomainObject());

  function storeAssignment({ assignedProducts, options }: Assignment) {
    const previous = realm.objects(RealmProduct).map(({ id }) => id);
    const current = assignedProducts.map(({ id }) => id);
    const added = current.filter((id) => !previous.includes(id));
    const removed = previous.filter((id) => !current.includes(id));

    realm.write(() => {
      realm.delete(realm.objects(RealmProduct));
      for (const product of assignedProducts) realm.create(RealmProduct, product);
      // To someone who has just arrived everything is new, and nothing worth telling.
      if (previous.length > 0) {
        for (const productId of added) realm.create(RealmNewProduct, { productId }, 'update');
      }
      realm.delete(realm.objects(RealmNewProduct, { where: { productId: { in: removed } } }));
      replaceSingleRow(
        realm,
        RealmProductOptions,
        RealmProductOptions.createUnmanagedObject(options),
      );
    });
    if (added.length > 0) {
      console.log('🎁 Product assignment changed, new products added: ', added);
    }
    if (removed.length > 0) {
      console.warn(
        '🎁 Product assignment changed, existing products removed (which is unsupported!): ',
        removed,
      );
    }
  }

  return {
    *run() {
      yield* answer(commonActions.loadAssignedProductsAndOptions, 'latest', function* () {
        const [options] = realm.objects(RealmProductOptions);
        if (!options) throw new IllegalStateError('No product options are stored');
        return {
          assignedProducts: realm.objects(RealmProduct).map((row) => row.toDomainObject()),
          newProducts: newProductIds(),
          options: options.toDomainObject(),
        };
      });
      yield* answer(
        commonActions.assignedProductsAndOptionsUpdated,
        'latest',
        function* (assignment) {
          storeAssignment(assignment);
          const unseen = newProductIds();
          const newProducts = assignment.assignedProducts
            .map(({ id }) => id)
            .filter((id) => unseen.includes(id));
          return { ...assignment, newProducts };
        },
      );
      yield* answer(commonActions.loadKeyValueItems, 'latest', function* () {
        return new Map(realm.objects(RealmKeyValueItem).map(({ key, value }) => [key, value]));
      });
      yield* takeLatest(loginSuccessActionTypes, function* () {
        yield* put(commonActions.loadKeyValueItems.request());
      });
      yield* takeLatest(authenticationActions.logout.success, function* () {
        yield* put(commonActions.reset());
      });
    },
  };
}
