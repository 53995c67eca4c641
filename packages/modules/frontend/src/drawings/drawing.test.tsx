import { render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import { IconQuenlowColour, IconTick } from '.';

test('screen readers hear a drawing that has a label, and pass over one that has none', () => {
  render(
    <>
      <IconTick testID="silent" />
      <IconTick accessibilityLabel="Complete" />
    </>,
  );

  expect(screen.getByTestId('silent').getAttribute('aria-hidden')).toBe('true');
  expect(screen.getByRole('img', { name: 'Complete' }).getAttribute('aria-hidden')).toBeNull();
});

test('each copy of the coloured mark is filled by a gradient of its own', () => {
  const { container } = render(
    <>
      <IconQuenlowColour />
      <IconQuenlowColour />
    </>,
  );

  const copies = [...container.querySelectorAll('svg')].map((copy) => ({
    gradient: copy.querySelector('linearGradient')?.id,
    fill: copy.querySelector('path')?.getAttribute('fill'),
  }));
  expect(new Set(copies.map(({ gradient }) => gradient)).size).toBe(2);
  for (const { gradient, fill } of copies) expect(fill).toBe(`url(#${gradient})`);
});
