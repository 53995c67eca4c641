import { IllegalStateError } from '@ql/core/errors';
import { readable } from '@ql/core/reporting';
import { StoredNotification } from '@ql/persistence/notifications';
import {
  StoredKeyValueItem,
  StoredNewProduct,
  StoredProduct,
  StoredProductOptions,
} from '@ql/persistence/products';
import { deleteAll, replaceSingleRow } from '@ql/persistence/records';
import { analyticsActions } from '@ql/state/analytics';
import { notificationActions } from '@ql/state/notifications';
import { commonActions, type Assignment } from '@ql/state/products';
import { loginSuccessActionTypes } from '@ql/state/sign-in';
import { put } from 'typed-redux-saga';

import type { SagaDependencies } from '../start-up';
import { answer, putAfter } from '../workflows';
import { optionsOfBuild } from './modules';

/** Only databases of earlier versions still hold this notification. */
export const newProductsNotificationScheduleId = 'NEW_PRODUCTS';

/** Keeps what the clinic has assigned, and the small settings of the features. */
export function* commonSaga(dependencies: SagaDependencies) {
  const { database, buildConfiguration } = dependencies;
  const newProductIds = () =>
    readable(database.objects(StoredNewProduct), (row) => row.toDomainObject());

  /** Says whether somebody who had others before has to be reminded of other things now. */
  function storeAssignment({ assignedProducts, options }: Assignment): boolean {
    const [optionsBefore] = database.objects(StoredProductOptions);
    const newOptions = StoredProductOptions.from(options);
    const previous = database.objects(StoredProduct).map(({ id }) => id);
    const current = assignedProducts.map(({ id }) => id);
    const added = current.filter((id) => !previous.includes(id));
    const removed = previous.filter((id) => !current.includes(id));
    // To someone who has just arrived everything is new, and nothing worth telling.
    const news = previous.length > 0 ? added : [];

    database.write(() => {
      deleteAll(database, StoredProduct);
      for (const product of assignedProducts) database.create(StoredProduct, product);
      for (const productId of news) database.create(StoredNewProduct, { productId }, 'update');
      database.delete(
        database.objects(StoredNewProduct, { where: { productId: { in: removed } } }),
      );
      replaceSingleRow(database, StoredProductOptions, newOptions);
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
    const haveOptionsChanged =
      optionsBefore !== undefined && optionsBefore.json !== newOptions.json;
    return news.length > 0 || haveOptionsChanged;
  }

  yield* answer(commonActions.loadAssignedProductsAndOptions, 'latest', function* () {
    const [options] = database.objects(StoredProductOptions);
    if (!options) {
      console.log('🎁 No persisted product options, not emitting success action');
      throw new IllegalStateError('No product options are stored');
    }
    return {
      assignedProducts: readable(database.objects(StoredProduct), (row) => row.toDomainObject()),
      newProducts: newProductIds(),
      options: optionsOfBuild(options.toDomainObject(), buildConfiguration),
    };
  });

  yield* answer(commonActions.assignedProductsAndOptionsUpdated, 'latest', function* (assignment) {
    if (storeAssignment(assignment)) {
      yield* put(notificationActions.refresh.request());
    }
    const unseen = newProductIds();
    const newProducts = assignment.assignedProducts
      .map(({ id }) => id)
      .filter((id) => unseen.includes(id));
    const options = optionsOfBuild(assignment.options, buildConfiguration);
    return { ...assignment, newProducts, options };
  });

  yield* answer(commonActions.clearNewProducts, 'latest', function* () {
    database.write(() => deleteAll(database, StoredNewProduct));
    if (database.object(StoredNotification, newProductsNotificationScheduleId)) {
      yield* put(notificationActions.remove.request(newProductsNotificationScheduleId));
    }
  });

  yield* answer(commonActions.loadKeyValueItems, 'latest', function* () {
    return new Map(database.objects(StoredKeyValueItem).map(({ key, value }) => [key, value]));
  });
  // Both write within the dispatch of their request, so none overtakes another.
  yield* answer(commonActions.setKeyValueItem, 'every', function* (item) {
    database.write(() => database.create(StoredKeyValueItem, item, 'update'));
    const { key, value } = item;
    const event = { name: 'common_KeyValueItemSet', parameters: { key, value } };
    yield* put(analyticsActions.logEvent.request(event));
    return item;
  });
  yield* answer(commonActions.deleteKeyValueItem, 'every', function* (key) {
    database.write(() => database.delete(database.objects(StoredKeyValueItem, { where: { key } })));
    return key;
  });

  yield* putAfter(loginSuccessActionTypes, () => commonActions.loadKeyValueItems.request());
}
