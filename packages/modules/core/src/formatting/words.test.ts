import { expect, test } from 'vitest';

import { camelCase, kebabCase, lowercaseExcludingAcronyms, sentenceCase, startCase } from '.';

test.each([
  ["Don't panic: COVID-19 & you", 'dont-panic-covid-19-you', 'dontPanicCovid19You'],
  [
    'ADMINISTERED-PALVERON-INJECTION',
    'administered-palveron-injection',
    'administeredPalveronInjection',
  ],
  ['EventCreationAbandoned', 'event-creation-abandoned', 'eventCreationAbandoned'],
])('%s', (text, kebab, camel) => {
  expect([kebabCase(text), camelCase(text)]).toEqual([kebab, camel]);
});

test.each([
  ['Bowel  symptoms ', 'bowel  symptoms '],
  ['PSA, weight', 'PSA, weight'],
  ['A&E visit for COVID-19 or IgG', 'A&E visit for COVID-19 or IgG'],
  ['PSAs (PSA) in the U.K.', 'psas (psa) in the u.k.'],
  ['WEIGHT', 'WEIGHT'],
  ['WEIGHT LOSS', 'weight loss'],
  ['I', 'i'],
  ['', ''],
])('"%s" in running text is "%s"', (text, inText) => {
  expect(lowercaseExcludingAcronyms(text)).toBe(inText);
});

test('titles', () => {
  expect(sentenceCase('Record PSA Level')).toBe('Record PSA level');
  expect(startCase('flare-ups')).toBe('Flare Ups');
});
