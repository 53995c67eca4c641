import { LocalDateTime, ZonedDateTime } from '@ql/core/dates';
import {
  registerInvoluntaryEventType,
  type InvoluntaryEvent,
  type InvoluntaryEventType,
} from '@ql/domain/involuntary-events';
import { answeredForm, item, PlainTextQuestion } from '@ql/domain/questions';
import { expect, test } from 'vitest';

import { afterRestart } from '../testing';
import { StoredInvoluntaryEvent } from '.';

const note = new PlainTextQuestion('Note', '', 100);
const type: InvoluntaryEventType = {
  ...answeredForm([item(note)]),
  key: 'BOWEL-LEAK',
  createInvoluntaryEvent() {
    throw new Error('Not asked for');
  },
};
registerInvoluntaryEventType(type);

test('an event with its answers', async () => {
  const event: InvoluntaryEvent = {
    id: 'event',
    whenRecorded: ZonedDateTime.parse('2024-03-05T09:30Z'),
    whenOccurred: LocalDateTime.parse('2024-03-05T08:00'),
    type,
    responses: new Map([['Note', note.respond('On the bus')]]),
  };
  expect(await afterRestart(StoredInvoluntaryEvent, event)).toEqual(event);
});
