import { expect, test } from 'vitest';

import { attachmentDeserialisers } from '.';

const read = (attachment: { readonly type: string }) => () =>
  attachmentDeserialisers.get(attachment.type)?.apiDeserialiser(attachment, 'message');

const appointment = { type: 'APPOINTMENT', name: 'Scan', whenStarting: '2024-03-05T09:30' };

test('what a clinic leaves out or calls otherwise is absent', () => {
  const received = { ...appointment, appointmentType: 'outpatient', duration: '', location: null };
  expect(read(received)()).toEqual({ type: 'APPOINTMENT', name: 'Scan', when: expect.anything() });
});

test.each([
  [{ ...appointment, whenStarting: '2024-03-05T09:30Z' }, 'whenStarting: expected a time'],
  [{ type: 'BASIC-EXERCISE-PLAN', exercises: [] }, 'exercises: expected >=1'],
  [{ type: 'FILES', files: [{ name: 'a.pdf', size: {} }] }, 'files.0.size.numberOfBytes'],
])('%j is refused', (attachment, problem) => {
  expect(read(attachment)).toThrow(problem);
});
