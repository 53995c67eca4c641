import { styled, useTheme } from '@ql/frontend/theme';
import { Bold, Text } from '@ql/frontend/widgets';

import type { Joint, Limb } from './joints';

export type Symptom = 'swollen' | 'tender';

const count = (number: number, symptom: Symptom, noun: string) =>
  `${number || 'No'} ${symptom} ${noun}${number === 1 ? '' : 's'}`;

export const countJoints = (joints: readonly Joint[], symptom: Symptom) =>
  count(joints.length, symptom, 'joint');

function countToesAndAnkle(joints: readonly Joint[], symptom: Symptom) {
  if (joints.length === 0) return `No ${symptom} toes or ankle`;
  const toes = joints.filter(({ description }) => !description.endsWith('Ankle'));
  const ankle = `${symptom} ankle`;
  if (toes.length === 0) return ankle;
  const toesAlone = count(toes.length, symptom, 'toe');
  return toes.length === joints.length ? toesAlone : `${toesAlone} and a ${ankle}`;
}

/** "2 swollen joints on your left hand" */
export function describeLimb(
  { side, part }: Limb,
  joints: readonly Joint[],
  symptom: Symptom,
): string {
  const marked =
    part === 'hand' ? countJoints(joints, symptom) : countToesAndAnkle(joints, symptom);
  return `${marked} on your ${side} ${part}`;
}

const Line = styled(Text, { textAlign: 'center' }, (_, { primitives: { font } }) => ({
  ...font.size.large,
  ...font.weight.regular,
}));

/** The word for the symptom has its colour. */
export function Sentence({ children }: { readonly children: string }) {
  const { swollen, tender } = useTheme().jointAssessment;
  return (
    <Line>
      {children.split(/(swollen|tender)/).map((words, index) =>
        index % 2 === 1 ? (
          <Bold key={index} style={{ color: (words === 'swollen' ? swollen : tender).labelColor }}>
            {words}
          </Bold>
        ) : (
          words
        ),
      )}
    </Line>
  );
}
