import type { AssignedProduct, ProductOptions } from '@ql/domain/products';

import { bool, json, mapped, recordOf, text } from '../records';

export class RealmProduct extends recordOf<AssignedProduct>()('realmProduct', {
  id: text,
  name: text,
  logo: text,
  hidden: bool,
}) {}

export class RealmNewProduct extends mapped<string>()(
  'realmNewProduct',
  { productId: text },
  { store: (productId) => ({ productId }), restore: ({ productId }) => productId },
) {}

export class RealmProductOptions extends mapped<ProductOptions>()(
  'realmProductOptions',
  { json: json<ProductOptions>() },
  { store: (options) => ({ json: options }), restore: ({ json: options }) => options },
) {}

interface KeyValueItem {
  readonly key: string;
  readonly value: string;
}

/** A small setting of the installation. */
export class RealmKeyValueItem extends recordOf<KeyValueItem>()('realmKeyValueItem', {
  key: text,
  value: text,
}) {}
