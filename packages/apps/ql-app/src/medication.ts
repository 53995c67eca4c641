import type { MedicationDataFactories } from '@ql/domain/medication';

import forms from './medicines/forms.json';
import routes from './medicines/routes.json';
import { products } from './medicines/sample';

/** In place of the sample the bundler puts the list that MEDICINES_FILE names. */
export const medicationDataFactories: MedicationDataFactories = {
  forms: () => forms,
  routes: () => routes,
  products: () => products(),
};
