import { expect, test } from 'vitest';

import { medicationDataFactories } from './medication';

test('the dictionary holds together', () => {
  const products = medicationDataFactories.products();
  const forms = new Set(medicationDataFactories.forms());
  const routes = new Set(medicationDataFactories.routes());
  const isSound = ({ form, routes: own = [] }: (typeof products)[number]) =>
    (!form || forms.has(form)) && own.every((route) => routes.has(route));
  expect(products.filter((product) => !isSound(product))).toEqual([]);

  const identifiers = new Set(products.map(({ identity }) => identity.identifier));
  expect(identifiers.size).toBe(products.length);
});
