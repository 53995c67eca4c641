import type { MedicinalProduct, MedicinalProductForm, MedicinalProductRoute } from './products';

type Loader<Item> = () => readonly Item[];

/** Each loads its list when it is first called. */
export interface MedicationDataFactories {
  readonly forms: Loader<MedicinalProductForm>;
  readonly routes: Loader<MedicinalProductRoute>;
  readonly products: Loader<MedicinalProduct>;
}

function createSlot<Item>() {
  let loader: Loader<Item> | null = null;
  return {
    register: (registered: Loader<Item>) => (loader = registered),
    get: () => loader,
    clear: () => (loader = null),
  };
}

export const {
  register: registerFormsDataFetch,
  get: getRegisteredFormsDataFetch,
  clear: clearFormsDataFetch,
} = createSlot<MedicinalProductForm>();

export const {
  register: registerRoutesDataFetch,
  get: getRegisteredRoutesDataFetch,
  clear: clearRoutesDataFetch,
} = createSlot<MedicinalProductRoute>();

export const {
  register: registerProductsDataFetch,
  get: getRegisteredProductsDataFetch,
  clear: clearProductsDataFetch,
} = createSlot<MedicinalProduct>();
