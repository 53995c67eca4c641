import type { DiaryDay, TrackingDiary } from '@ql/domain/tracking-diaries';

import { IconPlanChange, IconPlanStart } from '../drawings';
import type { Theme } from '../theme';
import type { IconType } from '../widgets';
import { trackingDiaryLook, trackingEntryLook } from './registry';

export interface Sign {
  /** For who can't see it. */
  readonly name: string;
  readonly Icon: IconType;
  readonly background: string;
}

function signsByKind(
  { type, plans }: TrackingDiary,
  { date, plans: begun, entries, isPlanned }: DiaryDay,
  { diaries, primitives }: Theme,
) {
  const { planIconBackground, plannedEntryIconBackground } = diaries.calendarPlanEntryIconTheme;
  const { PlannedEntryIcon, plannedEntryLabel } = trackingDiaryLook(type);
  const plan = plans.at(-1)?.effectiveFrom.equals(date)
    ? { name: 'Initial plan set', Icon: IconPlanStart }
    : { name: 'Plan changed', Icon: IconPlanChange };
  const planned = {
    name: plannedEntryLabel,
    Icon: PlannedEntryIcon,
    background: plannedEntryIconBackground,
  };
  const looks = new Set(entries.map((entry) => trackingEntryLook(entry.type)));
  return {
    plan: begun.length > 0 ? [{ ...plan, background: planIconBackground }] : [],
    planned: isPlanned ? [planned] : [],
    /** One for each kind. */
    entries: [...looks].map(({ name, Icon, iconTheme }) => ({
      name: `${name} entry`,
      Icon,
      background: iconTheme
        ? diaries.filledEntryIconThemes[iconTheme]
        : primitives.colors.transparent,
    })),
  };
}

/** What marks a day in the calendar. */
export function signsOf(diary: TrackingDiary, day: DiaryDay, theme: Theme): readonly Sign[] {
  const { plan, planned, entries } = signsByKind(diary, day, theme);
  return [...plan, ...planned, ...entries];
}

export type Dot = Pick<Sign, 'name' | 'background'>;

/** The same in small, above the agenda. */
export function dotsOf(diary: TrackingDiary, day: DiaryDay, theme: Theme): readonly Dot[] {
  const { plan, planned, entries } = signsByKind(diary, day, theme);
  const background = theme.primitives.colors.grey.base;
  const isStart = plan.length === 0 && diary.whenStarted.equals(day.date);
  return [
    ...plan,
    ...(isStart ? [{ name: 'Diary started', background }] : []),
    ...entries,
    ...planned.map(({ name }) => ({ name, background })),
  ];
}
