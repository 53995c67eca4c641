import { LocalDate } from '@ql/core/dates';
import { expect, test } from 'vitest';

import { createSectionListDataGroupedByDay } from './list-sections';

test.each([
  { label: undefined, sections: ['March 2024: 2 30', 'April 2024: 1'] },
  { label: 'yyyy', sections: ['2024: 2 1 30'] },
  {
    label: (date: LocalDate) => (date.dayOfMonth() > 1 ? 'Later' : 'First'),
    sections: ['Later: 2 30', 'First: 1'],
  },
])('sections labelled by $label', ({ label, sections }) => {
  const items = ['2024-03-02', '2024-04-01', '2024-03-30'].map((day) => ({
    taken: LocalDate.parse(day),
  }));
  const shown = createSectionListDataGroupedByDay(items, 'taken', label).map(
    ({ title, data }) => `${title}: ${data.map(({ taken }) => taken.dayOfMonth()).join(' ')}`,
  );
  expect(shown).toEqual(sections);
});
