import { boundClock } from '@ql/core/container';
import { Clock, Duration, LocalDateTime } from '@ql/core/dates';
import { random } from '@ql/platform/random';

import type { Diary, EntryType } from './diary';
import { entryForm, type EntryFormDefinition } from './entry-form';
import { whenQuestion } from './when-question';

/** Now, but never before the diary begins: after a flight west its first day is still to come. */
function clockOf({ whenStarts }: Diary): Clock {
  const clock = boundClock();
  const start = whenStarts.atStartOfDay();
  if (!LocalDateTime.now(clock).isBefore(start)) return clock;
  return Clock.fixed(start.atZone(clock.zone()).toInstant(), clock.zone());
}

interface EntryTypeDefinition extends EntryFormDefinition {
  readonly whenHelpText?: string;
  /** How far ahead of now; without it only what has happened can be recorded. */
  readonly ahead?: (now: LocalDateTime) => Duration;
}

/** A kind of entry that the patient adds to a diary. */
export function entryType({
  whenHelpText,
  ahead = () => Duration.ZERO,
  ...definition
}: EntryTypeDefinition): EntryType {
  const { read, ...form } = entryForm(definition);
  const type: EntryType = {
    ...form,
    createWhenQuestion(diary) {
      const earliest = diary.whenStarts.atStartOfDay();
      const latest = [ahead(LocalDateTime.now(clockOf(diary)))];
      return whenQuestion('When', { earliest, latest }, whenHelpText, () => clockOf(diary));
    },
    create: (responses, whenRecorded) => ({
      id: random.uuid(),
      type,
      whenRecorded,
      ...read(responses),
    }),
  };
  return type;
}
