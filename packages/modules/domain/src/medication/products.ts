import { IllegalArgumentError } from '@ql/core/errors';

export interface MedicinalProductForm {
  readonly id: string;
  readonly name: string;
}

export type MedicinalProductRoute = MedicinalProductForm;

export interface MedicinalProductDosage {
  readonly drug: { readonly name: string };
  readonly measure?: { readonly amount: number; readonly unit: string };
}

export interface MedicinalProduct {
  readonly id: string;
  /** What names the product outside this device. */
  readonly identity: {
    readonly sourceId: string;
    readonly sourceVersion: string;
    readonly identifier: string;
  };
  readonly name: string;
  readonly form?: MedicinalProductForm;
  readonly routes: readonly MedicinalProductRoute[];
  readonly dosages: readonly MedicinalProductDosage[];
}

/** A name under which the product is found. */
export interface MedicinalProductAlias {
  readonly id: string;
  readonly name: string;
  readonly medicinalProduct: MedicinalProduct;
}

export type MatchedMedicinalProductAlias = MedicinalProductAlias;

/** The patient's own name for the product. */
export type UserMedicationName = MedicinalProductAlias;

export function createMedicinalProductForm({
  id,
  name,
}: MedicinalProductForm): MedicinalProductForm {
  if (!id) throw new IllegalArgumentError('Id must have at least one character');
  if (!name) throw new IllegalArgumentError('Name must have at least one character');
  return { id, name };
}

export const createMedicinalProductRoute = createMedicinalProductForm;
