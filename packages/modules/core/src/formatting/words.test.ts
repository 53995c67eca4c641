import { expect, test } from 'vitest';

import { camelCase, kebabCase } from '.';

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
