import { formatDate, StandardDateFormat } from '@ql/core/formatting';
import type {
  DiaryDay,
  TrackingDiary,
  TrackingDiaryEntry,
  WeeklyTrackingPlan,
} from '@ql/domain/tracking-diaries';
import { device } from '@ql/platform/device';
import { memo } from 'react';
import { View } from 'react-native';

import { FilledEntryIcon, SignedPanel } from '../diaries';
import { IconPlanChange, IconPlanStart } from '../drawings';
import { styled, useTheme } from '../theme';
import { hasLargeText, Text } from '../widgets';
import { EntryItem } from './entry-item';
import { PlanFields } from './plan-fields';
import { trackingDiaryLook } from './registry';

const Row = styled(View, {}, (_, { layout, primitives: { spacing } }) => ({
  flexDirection: hasLargeText() ? 'column' : 'row',
  gap: spacing.default,
  paddingHorizontal: layout.screenPadding,
  paddingTop: spacing.small,
}));

const DateBox = styled(View, { alignItems: 'center' }, (_, { primitives: { spacing } }) =>
  hasLargeText()
    ? { flexDirection: 'row', gap: spacing.small }
    : { width: 36 * device.fontScale(), marginBottom: spacing.default },
);

const DayNumber = styled(Text, {}, (_, { primitives: { font } }) => ({
  ...font.size.larger,
  ...font.weight.semibold,
}));

const DayName = styled(Text, {}, (_, { primitives }) => primitives.font.size.small);

/** For the screen readers of browsers, which pass over the label of a plain box. */
const SpokenDate = styled(Text, { position: 'absolute', fontSize: 1, color: 'transparent' });

const Items = styled(View, { flexGrow: 1, flexShrink: 1, justifyContent: 'center' }, () => ({
  flexBasis: hasLargeText() ? 'auto' : 0,
}));

const Rule = styled(View, { height: 1 }, (_, { primitives }) => ({
  marginBottom: primitives.spacing.default,
  backgroundColor: primitives.colors.grey.lighter,
}));

interface PlanItemInputs {
  readonly diary: TrackingDiary;
  readonly plan: WeeklyTrackingPlan;
}

function PlanItem({ diary: { type, plans }, plan }: PlanItemInputs) {
  const { light } = useTheme().primitives.colors.grey;
  const [title, Icon] =
    plan.id === plans.at(-1)?.id
      ? ['Diary started', IconPlanStart]
      : ['Plan changed', IconPlanChange];
  return (
    <SignedPanel
      label={title}
      icon={<FilledEntryIcon Icon={Icon} size="Default" background={light} />}
    >
      <PlanFields type={type} plan={plan} />
    </SignedPanel>
  );
}

function PlannedItem({ type }: Pick<TrackingDiary, 'type'>) {
  const { plannedEntryIconBackground } = useTheme().diaries.calendarPlanEntryIconTheme;
  const { PlannedEntryIcon, plannedEntryLabel } = trackingDiaryLook(type);
  return (
    <SignedPanel
      label={plannedEntryLabel}
      icon={
        <FilledEntryIcon
          Icon={PlannedEntryIcon}
          size="Large"
          background={plannedEntryIconBackground}
        />
      }
    />
  );
}

interface AgendaDayInputs {
  readonly diary: TrackingDiary;
  readonly day: DiaryDay;
  readonly onAmend: (entry: TrackingDiaryEntry) => void;
}

const isSame = (a: readonly object[], b: readonly object[]) =>
  a.length === b.length && a.every((one, place) => one === b[place]);

/** Plans that begin, what was recorded, and what is planned. */
export const AgendaDay = memo(
  ({ diary, day, onAmend }: AgendaDayInputs) => {
    const { date, plans, entries, isPlanned } = day;
    const name = formatDate(date, StandardDateFormat.LongDateWithDay);
    const isEmpty = plans.length + entries.length === 0 && !isPlanned;
    return (
      <Row>
        <DateBox accessible accessibilityLabel={name}>
          <SpokenDate allowFontScaling={false}>{name}</SpokenDate>
          <DayNumber aria-hidden>{date.dayOfMonth()}</DayNumber>
          <DayName aria-hidden>{formatDate(date, StandardDateFormat.ShortDayName)}</DayName>
        </DateBox>
        <Items>
          {isEmpty && <Rule />}
          {plans.map((plan) => (
            <PlanItem key={plan.id} diary={diary} plan={plan} />
          ))}
          {entries.map((entry) => (
            <EntryItem key={entry.id} entry={entry} onAmend={() => onAmend(entry)} />
          ))}
          {isPlanned && <PlannedItem type={diary.type} />}
        </Items>
      </Row>
    );
  },
  (before, after) =>
    before.onAmend === after.onAmend &&
    before.day.isPlanned === after.day.isPlanned &&
    isSame(before.day.plans, after.day.plans) &&
    isSame(before.day.entries, after.day.entries),
);
