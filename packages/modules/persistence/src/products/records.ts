import { nothingAssigned, type AssignedProduct, type ProductOptions } from '@ql/domain/products';

import { bool, json, mapped, recordOf, text } from '../records';

export class StoredProduct extends recordOf<AssignedProduct>()('realmProduct', {
  id: text,
  name: text,
  logo: text,
  hidden: bool,
}) {}

export class StoredNewProduct extends mapped<string>()(
  'realmNewProduct',
  { productId: text },
  { store: (productId) => ({ productId }), restore: ({ productId }) => productId },
) {}

export class StoredProductOptions extends mapped<ProductOptions>()(
  'realmProductOptions',
  { json: json<ProductOptions>() },
  {
    store: (options) => ({ json: options }),
    // An earlier version stored them without the features that came later.
    restore: ({ json: options }) => ({ ...nothingAssigned, ...options }),
  },
) {}

interface KeyValueItem {
  readonly key: string;
  readonly value: string;
}

/** A small setting of the installation. */
export class StoredKeyValueItem extends recordOf<KeyValueItem>()('realmKeyValueItem', {
  key: text,
  value: text,
}) {}
