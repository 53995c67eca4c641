import { reporting } from '@ql/platform/reporting/memory';
import { expect, test } from 'vitest';

import { BaseExtendableError, IllegalStateError } from '../errors';
import { reportError } from '.';

class Reported extends BaseExtendableError {
  override reportError = true;
}

const own = [undefined, { a: '1', b: '1' }, { x: 1, y: 1 }] as const;

test('a report has what the error brings and, above it, what is given', () => {
  expect(reportError(new IllegalStateError('plain'), undefined, { a: '2' })).toBe('report-1');
  expect(reportError(new Reported('rich', ...own), { y: 2 }, { a: '2' })).toBe('report-2');
  expect(reportError(new BaseExtendableError('silent', ...own))).toBeUndefined();
  expect(reporting.reports).toMatchObject([
    { tags: { a: '2' }, contexts: {} },
    {
      tags: { a: '2', b: '1', displayedToUser: 'false' },
      contexts: { 'Extra exception data': { x: 1, y: 2 } },
    },
  ]);
});
