import { ZonedDateTime } from '@ql/core/dates';
import { IllegalStateError } from '@ql/core/errors';
import { whenOccurredQuestionId, type InvoluntaryEventType } from '@ql/domain/involuntary-events';
import {
  answeredForm,
  answerTo,
  item,
  optional,
  pastMoment,
  PlainTextQuestion,
  type Item,
} from '@ql/domain/questions';
import { random } from '@ql/platform/random';

import type { Colour } from '../theme';
import { leakChoiceIcon, urgeChoiceIcon } from './choice-icons';
import { LeakIcon } from './leak-icon';
import { leakDrop, urgeRing } from './pictograms';
import type { InvoluntaryEventLook } from './registry';
import { scale, type Scale } from './scale';

interface Definition {
  readonly key: string;
  readonly look: Pick<InvoluntaryEventLook, 'name' | 'description'>;
  readonly colour: Colour;
  readonly whenText: string;
  readonly leak: Scale;
  readonly urge: Scale;
  readonly more: readonly Item[];
}

export const observations = (identifier: string, apiKey: string, text: string) =>
  optional(
    item(
      new PlainTextQuestion(
        identifier,
        text,
        1000,
        'Note: this is not for reporting urgent issues. If you have an urgent issue please contact your clinic.',
      ),
      apiKey,
    ),
  );

/** A kind of symptom that the patient notes whenever it happens. */
export function defineKeySymptom({
  key,
  look: words,
  colour,
  whenText,
  more,
  ...scales
}: Definition) {
  const when = pastMoment(whenOccurredQuestionId, whenText);
  const leak = scale(scales.leak, (level) => leakDrop(level, colour), leakChoiceIcon);
  const highest = scales.urge.levels.length - 1;
  const urge = scale(scales.urge, (level) => urgeRing(level, highest, colour), urgeChoiceIcon);
  const form = answeredForm([item(when), leak.row, urge.row, ...more]);

  const type: InvoluntaryEventType = {
    key,
    ...form,
    createInvoluntaryEvent(responses, clock) {
      const whenOccurred = answerTo(responses, when);
      if (!whenOccurred || !form.questionResponsesValidator.isValid(responses)) {
        throw new IllegalStateError(`Invalid responses for ${key} InvoluntaryEvent`);
      }
      const whenRecorded = ZonedDateTime.now(clock);
      return { id: random.uuid(), whenRecorded, whenOccurred, type, responses };
    },
  };
  const look: InvoluntaryEventLook = {
    ...words,
    summaryIconRenderer: ({ involuntaryEvent, aspectRatioPreference, labelPreference }) => (
      <LeakIcon
        leak={leak.levelIn(involuntaryEvent)}
        urge={urge.levelIn(involuntaryEvent)}
        isWide={aspectRatioPreference === 'wide'}
        showsLabels={labelPreference !== 'hidden'}
      />
    ),
  };
  return { type, look };
}
