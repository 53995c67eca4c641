import { IllegalStateError } from '@ql/core/errors';
import { RealmNotification } from '@ql/persistence/notifications';
import {
  RealmKeyValueItem,
  RealmNewProduct,
  RealmProduct,
  RealmProductOptions,
} from '@ql/persistence/products';
import { deleteAll, replaceSingleRow } from '@ql/persistence/records';
import { analyticsActions } from '@ql/state/analytics';
import { notificationActions } from '@ql/state/notifications';
import { commonActions, type Assignment } from '@ql/state/products';
import { authenticationActions, loginSuccessActionTypes } from '@ql/state/sign-in';
import { put } from 'typed-redux-saga';

import { answerPdfRequests } from '../printing';
import type { SagaDependencies } from '../start-up';
import { answer, putAfter } from '../workflows';

/** Only databases of earlier versions still hold this notification. */
export const newProductsNotificationScheduleId = 'NEW_PRODUCTS';

/** Keeps what the clinic has assigned, and the small settings of the features. */
export function createCommonSaga(dependencies: SagaDependencies) {
  const { realm } = dependencies;
  const newProductIds = () => realm.objects(RealmNewProduct).map((row) => row.toDomainObject());

  /** Gives the products that were added for somebody who had others before. */
  function storeAssignment({ assignedProducts, options }: Assignment): readonly string[] {
    const previous = realm.objects(RealmProduct).map(({ id }) => id);
    const current = assignedProducts.map(({ id }) => id);
    const added = current.filter((id) => !previous.includes(id));
    const removed = previous.filter((id) => !current.includes(id));
    // To someone who has just arrived everything is new, and nothing worth telling.
    const news = previous.length > 0 ? added : [];

    realm.write(() => {
      deleteAll(realm, RealmProduct);
      for (const product of assignedProducts) realm.create(RealmProduct, product);
      for (const productId of news) realm.create(RealmNewProduct, { productId }, 'update');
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
    if (added.length + removed.length === 0) console.log('🎁 Product assignment unchanged');
    return news;
  }

  return {
    *run() {
      yield* answer(commonActions.loadAssignedProductsAndOptions, 'latest', function* () {
        const [options] = realm.objects(RealmProductOptions);
        if (!options) {
          console.log('🎁 No persisted product options, not emitting success action');
          throw new IllegalStateError('No product options are stored');
        }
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
          if (storeAssignment(assignment).length > 0) {
            yield* put(notificationActions.refresh.request());
          }
          const unseen = newProductIds();
          const newProducts = assignment.assignedProducts
            .map(({ id }) => id)
            .filter((id) => unseen.includes(id));
          return { ...assignment, newProducts };
        },
      );

      yield* answer(commonActions.clearNewProducts, 'latest', function* () {
        realm.write(() => deleteAll(realm, RealmNewProduct));
        if (realm.object(RealmNotification, newProductsNotificationScheduleId)) {
          yield* put(notificationActions.remove.request(newProductsNotificationScheduleId));
        }
      });

      yield* answer(commonActions.loadKeyValueItems, 'latest', function* () {
        return new Map(realm.objects(RealmKeyValueItem).map(({ key, value }) => [key, value]));
      });
      // Both write within the dispatch of their request, so none overtakes another.
      yield* answer(commonActions.setKeyValueItem, 'every', function* (item) {
        realm.write(() => realm.create(RealmKeyValueItem, item, 'update'));
        const { key, value } = item;
        const event = { name: 'common_KeyValueItemSet', parameters: { key, value } };
        yield* put(analyticsActions.logEvent.request(event));
        return item;
      });
      yield* answer(commonActions.deleteKeyValueItem, 'every', function* (key) {
        realm.write(() => realm.delete(realm.objects(RealmKeyValueItem, { where: { key } })));
        return key;
      });

      yield* answerPdfRequests(dependencies);

      yield* putAfter(loginSuccessActionTypes, () => commonActions.loadKeyValueItems.request());
      yield* putAfter(authenticationActions.logout.success, () => commonActions.reset());
    },
  };
}
