import { expect, test } from 'vitest';

import { replySubjectOf } from './reply-subject';

test.each([
  ['', ''],
  ['Re:Scan', 'Re:Scan'],
  ['re: Scan', 'Re: re: Scan'],
  ['x'.repeat(96), `Re: ${'x'.repeat(96)}`],
  ['x'.repeat(97), `Re: ${'x'.repeat(95)}…`],
])('"%s" is answered as "%s"', (subject, reply) => {
  expect(replySubjectOf(subject)).toBe(reply);
});
