import type { DiaryEntry } from '@ql/domain/diaries';

import type { Colour } from '../../theme';
import { activityLevelQuestion } from '../types/activity-level-entry';

export interface ActivityLevel {
  /** The answer. */
  readonly choice: string;
  /** Its first letter stands in a filled cell. */
  readonly label: string;
  readonly printedName: string;
  readonly printedClass: string;
  readonly colour: Colour;
  readonly description: string;
}

/** From the top of the matrix to its foot. */
export const activityLevels: readonly ActivityLevel[] = [
  {
    choice: 'Busy',
    label: 'Busy',
    printedName: 'Busy',
    printedClass: 'fatigueBusy',
    colour: '#cd3964',
    description: 'Busy time; doing a lot, few breaks',
  },
  {
    choice: 'ModeratelyActive',
    label: 'Moderately Active',
    printedName: 'Moderately active',
    printedClass: 'fatigueMActive',
    colour: '#EA6E10',
    description: "You're active but not madly busy",
  },
  {
    choice: 'Rest',
    label: 'Rest',
    printedName: 'Rest',
    printedClass: 'fatigueRest',
    colour: '#4796E6',
    description: 'Sitting or lying quietly, reading, watching TV, but not sleeping',
  },
  {
    choice: 'Asleep',
    label: 'Sleep',
    printedName: 'Sleep',
    printedClass: 'fatigueAsleep',
    colour: '#25507a',
    description: 'Sleeping',
  },
  {
    choice: 'Crash',
    label: 'Crash',
    printedName: 'Crash',
    printedClass: 'fatigueCrash',
    colour: '#1E2227',
    description: 'When fatigue stops you doing anything',
  },
];

export function levelOf({ responses }: DiaryEntry): ActivityLevel | undefined {
  const choice = responses.get(activityLevelQuestion.identifier)?.value;
  return activityLevels.find((level) => level.choice === choice);
}
