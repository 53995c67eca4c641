import { alert } from '@ql/platform/dialogs/memory';
import { expect, test } from 'vitest';

import { mayReply } from './draft';

const draftAbout = (subject?: string) => ({ subject, draftAttachedFiles: [] });

test.each([
  [undefined, false],
  [draftAbout(), false],
  [draftAbout('Re: Results'), false],
  [draftAbout('My diet'), true],
])('a reply about results beside %j: the patient is asked: %s', async (draft, isAsked) => {
  alert.shown.length = 0;
  const answer = mayReply(draft, 'Re: Results ');
  expect(alert.shown).toHaveLength(isAsked ? 1 : 0);
  alert.shown[0]?.press('Cancel');
  expect(await answer).toBe(!isAsked);
});
