import type { MedicationDataFactories } from '@ql/domain/medication';

import forms from './medicines/forms.json';
import products from './medicines/products.json';
import routes from './medicines/routes.json';

/**
 * The products are a selection for development, with identifiers of their own: no platform knows them.
 * A release needs the platform's whole list, which has the same form.
 */
export const medicationDataFactories: MedicationDataFactories = {
  forms: () => forms,
  routes: () => routes,
  products: () => products,
};
