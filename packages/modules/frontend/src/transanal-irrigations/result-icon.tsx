import { throwIfUndefined } from '@ql/core/errors';
import { answerTo } from '@ql/domain/questions';
import type { TransanalIrrigation } from '@ql/domain/transanal-irrigations';

import { useTheme, type Theme } from '../theme';
import { ActivityResultIcon } from '../widgets';
import { completeness } from './questions';

function colourOf(score: number, { red, amber, green }: Theme['rag']) {
  if (score < 4) return red;
  return score < 7 ? amber : green;
}

/** How complete the evacuation was. */
export function IrrigationResultIcon({ irrigation }: { readonly irrigation: TransanalIrrigation }) {
  const { rag } = useTheme();
  const score = throwIfUndefined(answerTo(irrigation.responses, completeness));
  return (
    <ActivityResultIcon
      score={String(score)}
      backgroundColor={colourOf(score, rag)}
      iconSize="Compact"
      title="completeness"
      accessibilityLabel={`completeness ${score} of ${completeness.maximum}`}
    />
  );
}
