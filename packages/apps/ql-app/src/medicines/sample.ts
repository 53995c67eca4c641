import { throwIfUndefined } from '@ql/core/errors';
import type { MedicinalProductDataItem } from '@ql/domain/medication';

import forms from './forms.json';

const PRODUCTS = 6000;
const LONGEST_NAME = 243;

/** Each value as often as it comes among all. */
const inShares = <Value>(...shares: readonly (readonly [value: Value, share: number])[]) =>
  shares.flatMap(([value, share]) => Array.from({ length: share }, () => value));

const shownForms = inShares<string>(
  ['Tablet', 220],
  ['Solution for injection', 145],
  ['Solution for infusion', 70],
  ['Capsule', 65],
  ['Oral solution', 45],
  ['Modified-release tablet', 25],
  ['Cream', 20],
  ['Eye drops', 20],
  ...forms.map((form) => [form, 3] as const),
);

const routesOfForms: readonly (readonly [form: RegExp, ...routes: string[]])[] = [
  [/injection|infusion/i, 'Intravenous', 'Subcutaneous', 'Intramuscular', 'Intraarticular'],
  [/^(eye|ear)/i, 'Ocular', 'Auricular'],
  [/nasal|inhal|nebul/i, 'Nasal', 'Inhalation'],
  [/cream|ointment|gel|cutaneous|patch|plaster|shampoo|bath/i, 'Cutaneous', 'Transdermal'],
  [/./, 'Oral', 'Sublingual', 'Buccal', 'Oromucosal', 'Gastroenteral'],
];

const numbersOfRoutes = inShares([1, 88], [2, 9], [4, 2], [5, 1]);
const numbersOfAliases = inShares([0, 11], [1, 62], [2, 14], [4, 7], [8, 4], [20, 1], [39, 1]);
const numbersOfIngredients = inShares([0, 2], [1, 82], [2, 10], [4, 3], [8, 2], [28, 1]);
const units = inShares(['mg', 69], ['gram', 13], ['microgram', 11], ['unit', 6], ['ml', 1]);
const measured = inShares([true, 98], [false, 2]);
const amounts = [0.42, 0.5, 1, 2.5, 5, 7.125, 10, 20, 25, 50, 100, 250, 500, 1000, 750_000];

const syllables = [
  ['Bru', 'Fla', 'Gri', 'Jun', 'Mub', 'Ols', 'Pra', 'Quo', 'Tro', 'Vel', 'Wem', 'Zim'],
  ['blu', 'do', 'gle', 'mo', 'ne', 'pu', 'ra', 'sti', 'wi', 'xa', 'yo', 'zi'],
  ['bel', 'dorf', 'lune', 'mond', 'nock', 'pim', 'quist', 'ten', 'vane', 'wick', 'wump', 'zart'],
];

/** They stay, whatever becomes of the others. */
const fixed: readonly (readonly [substance: string, mg: number, form: string, brand: string])[] = [
  ['Praxaten', 5, 'Tablet', 'Tumblewick'],
  ['Praxaten', 10, 'Tablet', 'Tumblewick'],
  ['Praxaten', 5, 'Capsule', 'Pillowmond'],
  ['Praxaten', 5, 'Oral solution', 'Tumblewick'],
  ['Zimdolune', 200, 'Tablet', 'Marblequist'],
  ['Zimdolune', 400, 'Tablet', 'Marblequist'],
  ['Zimdolune', 50, 'Gel', 'Marblequist'],
  ['Velmopim', 1, 'Cream', 'Butterzart'],
  ['Velmopim', 1, 'Ointment', 'Butterzart'],
  ['Grixanock', 100, 'Pressurised inhalation', 'Whistlevane'],
  ['Grixanock', 200, 'Inhalation powder', 'Whistlevane'],
  ['Troyobel', 25, 'Transdermal patch', 'Lanternbel'],
  ['Troyobel', 2.5, 'Modified-release tablet', 'Lanternbel'],
  ['Quoblumond', 40, 'Solution for injection', 'Kettledorf'],
  ['Quoblumond', 20, 'Solution for injection', 'Kettledorf'],
  ['Flaneten', 0.5, 'Eye drops', 'Pebblelune'],
  ['Flaneten', 0.5, 'Ear drops', 'Pebblelune'],
  ['Junwivane', 500, 'Effervescent tablet', 'Biscuitwump'],
  ['Junwivane', 120, 'Oral suspension', 'Biscuitwump'],
  ['Olspuzart', 10, 'Suppository', 'Cushionpim'],
];

type Ingredient = NonNullable<MedicinalProductDataItem['ingredients']>[number];

const strengthOf = ({ measure }: Ingredient) =>
  measure ? ` ${measure.amount}${measure.unit}` : '';

/** "Praxaten 5mg / Velmopim 1mg tablets" */
function nameOf(ingredients: readonly Ingredient[], form: string) {
  const end = ` ${form.toLowerCase().replace(/(tablet|capsule)$/, '$1s')}`;
  const contents = ingredients.map((one) => one.ingredient + strengthOf(one)).join(' / ');
  return contents.slice(0, LONGEST_NAME - end.length) + end;
}

/** Chance that falls the same way each time. */
function createChance() {
  let state = 1;
  return <Value>(values: readonly Value[]): Value => {
    state = (Math.imul(state, 1_664_525) + 1_013_904_223) >>> 0;
    return throwIfUndefined(values[Math.floor((state / 2 ** 32) * values.length)]);
  };
}

/**
 * As many medicines as the real list has, of the same kinds, and none that exists: with them a
 * patient could record nothing that a clinic understands.
 */
export function products(
  source = { sourceId: 'sample', sourceVersion: 'sample' },
): readonly MedicinalProductDataItem[] {
  const oneOf = createChance();
  const names = new Set<string>();
  const made: MedicinalProductDataItem[] = [];
  const invent = () => syllables.map(oneOf).join('');
  const several = <Value>(numbers: readonly number[], create: () => Value) =>
    Array.from({ length: oneOf(numbers) }, create);

  function add(ingredients: readonly Ingredient[], form: string, brands: readonly string[]) {
    const [first = { ingredient: invent() }] = ingredients;
    const name = nameOf(ingredients.length > 0 ? ingredients : [first], form);
    if (names.has(name)) return;
    names.add(name);
    const aliases = brands
      .map((ingredient) => nameOf([{ ...first, ingredient }], form))
      .filter((alias) => !names.has(alias) && names.add(alias));
    const [, ...routes] = routesOfForms.find(([pattern]) => pattern.test(form)) ?? [];
    made.push({
      aliases,
      form,
      identity: {
        identifier: `00000000-0000-4000-8000-${made.length.toString(16).padStart(12, '0')}`,
        ...source,
      },
      routes: routes.slice(0, oneOf(numbersOfRoutes)),
      ...(ingredients.length > 0 && { ingredients }),
      name,
    });
  }

  for (const [ingredient, amount, form, brand] of fixed) {
    add([{ ingredient, measure: { unit: 'mg', amount } }], form, [brand]);
  }
  while (made.length < PRODUCTS) {
    const isMeasured = oneOf(measured);
    const ingredients = several(numbersOfIngredients, () => ({
      ingredient: invent(),
      ...(isMeasured && { measure: { unit: oneOf(units), amount: oneOf(amounts) } }),
    }));
    add(ingredients, oneOf(shownForms), several(numbersOfAliases, invent));
  }
  return made;
}
