import { LocalTime } from '@ql/core/dates';
import { xxHash32 } from 'js-xxhash';

import type { Theme } from '../theme';
import type { IconType } from '../widgets';

export type TodayCardIdentifierType =
  | 'ApplicationInfo'
  | 'Assessment'
  | 'PatientPlan'
  | 'Diaries'
  | 'TrackingDiaries'
  | 'Measurement'
  | 'Medication'
  | 'Messages'
  | 'User'
  | 'Goals'
  | 'Programme'
  | 'Setup'
  | 'ExternalApps'
  | 'Information';

export type HighlightCategory = keyof Theme['today']['highlightedCard'];

export const highlightCategories: readonly HighlightCategory[] = [
  'A',
  'B',
  'C',
  'D',
  'E',
  'F',
  'G',
  'PINCHLYCONNECT',
];

export interface TodayCardIdentifier {
  readonly type: TodayCardIdentifierType;
  readonly id: string;
}

/** By the time of day, then by priority: the lowest first. */
export interface TodayCardOrder {
  readonly when: LocalTime;
  readonly priority: number;
}

export interface TodayCardButton {
  readonly label: string;
  /** The one that the patient most likely wants. */
  readonly highlight: boolean;
  readonly action: () => void;
}

/** What the patient is asked to do today. Texts may hold `<b>bold</b>` and `<bi>bold italic</bi>`. */
export interface TodayCardModel {
  readonly identifier: TodayCardIdentifier;
  readonly order: TodayCardOrder;
  readonly title: string;
  readonly body: string;
  readonly Icon?: IconType;
  readonly highlight?: HighlightCategory;
  /** The first two are shown. */
  readonly buttons?: readonly TodayCardButton[];
}

export const todayCardKey = ({ type, id }: TodayCardIdentifier) => `${type}::${id}`;

/** Arbitrary, but the same on every device and at every start. */
const createStandardTodayCardPriority = (identifier: TodayCardIdentifier) =>
  xxHash32(todayCardKey(identifier));

type CardInputs = TodayCardIdentifier &
  Partial<TodayCardOrder> &
  Omit<TodayCardModel, 'identifier' | 'order'>;

/** A card about the whole day, without precedence, unless told otherwise. */
export function todayCard({ type, id, when, priority, ...shown }: CardInputs): TodayCardModel {
  const identifier = { type, id };
  return {
    identifier,
    order: {
      when: when ?? LocalTime.MIN,
      priority: priority ?? createStandardTodayCardPriority(identifier),
    },
    ...shown,
  };
}
