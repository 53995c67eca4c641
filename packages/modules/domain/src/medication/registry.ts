/** A row of the built-in dictionary. */
export interface MedicinalProductDataItem {
  readonly aliases?: readonly string[];
  /** Named as in the list of forms, like the routes in theirs. */
  readonly form?: string;
  readonly identity: {
    readonly identifier: string;
    readonly sourceVersion: string;
    readonly sourceId: string;
  };
  readonly routes?: readonly string[];
  readonly ingredients?: readonly {
    readonly ingredient: string;
    readonly measure?: { readonly unit: string; readonly amount: number };
  }[];
  readonly name: string;
}

type Loader<Item> = () => readonly Item[];

/** Each loads its list when it is first called. */
export interface MedicationDataFactories {
  readonly forms: Loader<string>;
  readonly routes: Loader<string>;
  readonly products: Loader<MedicinalProductDataItem>;
}

function createSlot<Item>() {
  let loader: Loader<Item> | null = null;
  return {
    register: (registered: Loader<Item>) => (loader = registered),
    get: () => loader,
    clear: () => (loader = null),
  };
}

export const { register: registerFormsDataFetch, get: getRegisteredFormsDataFetch } =
  createSlot<string>();

export const { register: registerRoutesDataFetch, get: getRegisteredRoutesDataFetch } =
  createSlot<string>();

export const { register: registerProductsDataFetch, get: getRegisteredProductsDataFetch } =
  createSlot<MedicinalProductDataItem>();
