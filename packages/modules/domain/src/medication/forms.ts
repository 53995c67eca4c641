import { IllegalArgumentError } from '@ql/core/errors';

import type { MedicinalProduct, MedicinalProductForm } from './products';

interface Group {
  /** What one dose of it is called; the name of the form where there is no such word. */
  readonly unit?: string;
  /** A dose says how many. */
  readonly isCounted?: boolean;
  /** Names are compared to the letter. */
  readonly forms: readonly string[];
}

const groups = {
  CAPSULES: {
    unit: 'capsule',
    isCounted: true,
    forms: ['Chewable capsule', 'Capsule', 'Gastro-resistant capsule'],
  },
  TABLETS: {
    unit: 'tablet',
    isCounted: true,
    forms: [
      'Modified-release muco-adhesive buccal tablet',
      'Soluble tablet',
      'Tablet',
      'Sublingual tablet',
      'Buccal tablet',
      'Chewable tablet',
      'Homeopathic tablet',
      'Homeopathic pillule',
      'Gastro-resistant tablet',
      'Pillules',
      'Pastille',
      'Tablet for cutaneous solution',
      'Dispersible tablet',
      'Cachet',
      'Lozenge',
      'Modified-release capsule',
      'Modified-release tablet',
      'Orodispersible tablet',
      'Muco-adhesive buccal tablet',
      'Oral lyophilisate',
    ],
  },
  GUMS: {
    isCounted: true,
    forms: ['Oral gum', 'Medicated chewing-gum'],
  },
  SPRAYS: {
    unit: 'spray',
    isCounted: true,
    forms: [
      'Aerosol generator',
      'Nasal spray suspension',
      'Spray',
      'Sublingual spray',
      'Cutaneous spray solution',
      'Pressurised inhalation',
    ],
  },
  INHALANT: {
    unit: 'puff',
    forms: ['Inhalation gas', 'Inhalation vapour'],
  },
  DROPS: {
    unit: 'drop',
    isCounted: true,
    forms: [
      'Homeopathic drops',
      'Eye drops',
      'Ear drops',
      'Nasal drops',
      'Ear/eye drops solution',
      'Ear/eye/nose drops solution',
      'Drops',
      'Modified-release drops',
    ],
  },
  PATCHES_AND_FILMS: {
    forms: [
      'Impregnated dressing',
      'Transdermal patch',
      'Cutaneous patch',
      'Orodispersible film',
      'Buccal film',
      'Ophthalmic strip',
      'Medicated plaster',
    ],
  },
  INTERNALS: {
    forms: [
      'Ophthalmic insert',
      'Vaginal delivery system',
      'Implant',
      'Suppository',
      'Tampon',
      'Vaginal device',
      'Pessary',
      'Periodontal insert',
      'Dental insert',
    ],
  },
  CREAMS_GELS_AND_OINTMENTS: {
    forms: [
      'Bath additive',
      'Dental gel',
      'Eye gel',
      'Oral gel',
      'Oromucosal gel',
      'Vaginal gel',
      'Oral drops',
      'Eye ointment',
      'Nasal ointment',
      'Rectal ointment',
      'Cream',
      'Gel',
      'Ointment',
      'Intestinal gel',
      'Medicated nail lacquer',
      'Paint',
      'Paste',
      'Homeopathic cream',
      'Homeopathic ointment',
      'Eye lotion',
      'Poultice',
      'Gel for injection',
      'Nasal gel',
      'Foam',
    ],
  },
  POWDERS_AND_GRANULES: {
    forms: [
      'Powder and gel for gel',
      'Powder for solution for injection',
      'Powder for suspension for injection',
      'Powder and solvent for solution for injection',
      'Powder and solvent for suspension for injection',
      'Powder for injection',
      'Powder and solvent for dispersion for injection',
      'Powder for reconstitution for instillation',
      'Powder',
      'Gastro-resistant granules',
      'Granules',
      'Modified-release granules',
      'Cement',
      'Powder for nebuliser solution',
      'Homeopathic granules',
      'Homeopathic oral powder',
      'Inhalation powder',
      'Effervescent granules',
      'Effervescent powder',
      'Powder for solution for infusion',
      'Powder and solvent for solution for infusion',
      'Powder for suspension for infusion',
      'Granules for oral suspension',
      'Powder and solvent for nebuliser solution',
      'Powder and solvent for suspension for infusion',
      'Powder and suspension for suspension for injection',
      'Powder and solvent for intravesical solution',
      'Powder and solvent for suspension for instillation',
      'Powder and solvent for prolonged-release suspension for inj',
      'Powder and solvent for solution for instillation',
    ],
  },
  LIQUIDS: {
    forms: [
      'Emulsion for infusion',
      'Homeopathic elixir',
      'Suspension for infusion',
      'Oral emulsion',
      'Irrigation',
      'Epidural infusion',
      'Solution for skin-prick test',
      'Cutaneous emulsion',
      'Dispersion for infusion',
      'Collodion',
      'Solution for cardioplegia',
      'Gargle',
      'Instant herbal tea',
      'Liquid',
      'Solution for iontophoresis',
      'Solution for blood fraction modification',
      'Solution for sealant',
      'Cutaneous solution',
      'Concentrate for oral solution',
      'Intravesical solution',
      'Powder for solution for iontophoresis',
      'Homeopathic liquid',
      'Effervescent tablet',
      'Effervescent vaginal tablet',
      'Herbal tea',
      'Oral solution',
      'Oral suspension',
      'Nebuliser liquid',
      'Mouthwash',
      'Enema',
      'Shampoo',
      'Colloidal suspension for injection',
      'Sterile solution',
      'Wash',
      'Emulsion for injection',
      'Solution for peritoneal dialysis',
      'Solution for haemodialysis',
      'Solution for haemofiltration',
      'Solution for infusion',
      'Homeopathic liquid potency',
      'Bladder irrigation',
      'Gastroenteral liquid',
      'Powder for gastroenteral liquid',
      'Solution for dispersion for injection',
      'Oromucosal solution',
      'Infusion',
      'Implantation suspension',
      'Irrigation solution',
    ],
  },
  INJECTIONS: {
    forms: [
      'Prolonged-release solution for injection',
      'Solution for injection',
      'Suspension for injection',
      'Gas and solvent for dispersion for injection/infusion',
      'Dispersion for injection',
      'Obsolete - Injection',
      'Emulsion and suspension for emulsion for injection',
    ],
  },
  OTHER: {
    forms: [
      'Radionuclide generator',
      'Intrauterine device',
      'Transdermal system',
      'Impregnated cigarette',
      'Prolonged-release suspension for injection',
      'Kit for radiopharmaceutical preparation',
      'Living tissue equivalent',
      'Stick',
      'Cutaneous sponge',
      'Vaginal sponge',
      'Not applicable',
      'Obsolete - Intravenous infusion',
    ],
  },
  UNDEFINED: { forms: [] },
} satisfies Readonly<Record<string, Group>>;

export type FormGroup = keyof typeof groups;

const groupsByName: Readonly<Record<FormGroup, Group>> = groups;
const isGroup = (name: string): name is FormGroup => name in groups;
const groupNames = Object.keys(groups).filter(isGroup);

export const formGroupForForm = (form: Pick<MedicinalProductForm, 'name'> | undefined): FormGroup =>
  groupNames.find((name) => form && groupsByName[name].forms.includes(form.name)) ?? 'UNDEFINED';

const groupOf = ({ form }: MedicinalProduct) => groupsByName[formGroupForForm(form)];

/** The word for one dose, such as "tablet". */
export const describeForm = (product: MedicinalProduct): string =>
  groupOf(product).unit ?? product.form?.name ?? 'unknown';

export const requiresQuantity = (product: MedicinalProduct): boolean =>
  groupOf(product).isCounted === true;

export function checkQuantity(product: MedicinalProduct, quantity: number | undefined) {
  if (!requiresQuantity(product)) {
    if (!quantity) return;
    throw new IllegalArgumentError('Quantity must not be present for this medicinal product');
  }
  if (quantity === undefined) throw new IllegalArgumentError('Quantity is required');
  if (quantity < 0.5) throw new IllegalArgumentError('Quantity must not be less than 0.5');
}
