import { LocalTime, type LocalDateTime } from '@ql/core/dates';
import {
  remindersOfSchedule,
  type MedicationSchedule,
  type PendingAdministration,
  type UserMedication,
} from '@ql/domain/medication';
import { pendingAdministrationsSelector } from '@ql/state/medication';
import { useMemo, useState, type ReactElement } from 'react';
import { View } from 'react-native';
import { useSelector } from 'react-redux';

import { styled } from '../theme';
import {
  BodyText,
  PageContents,
  SectionHeader,
  ScrollViewWithFade,
  Sheet,
  useToday,
} from '../widgets';
import { AdministrationItem } from './administration-item';
import { groupByDay, keyOfAdministration, titleOfDay } from './events';
import { useOpenedAtEnd } from './opened-at-end';
import { RecordedDose, useRecordedDose } from './recorded-dose';

const ItemBox = styled(View, {}, (_, { layout, primitives }) => ({
  paddingHorizontal: layout.screenPadding,
  paddingVertical: primitives.spacing.small,
}));

/** The last time of a reminder. */
const whenAsked = (schedule: MedicationSchedule, reminderId: string | undefined) =>
  remindersOfSchedule(schedule)
    .find(({ id }) => id === reminderId)
    ?.getNext()
    .getPrevious()?.when;

/** In the order of the list: day by day, and the latest of a day first. */
function isAtOrBelow(place: LocalDateTime, { date }: PendingAdministration): boolean {
  const day = date.toLocalDate();
  return day.equals(place.toLocalDate())
    ? !date.toLocalDateTime().isAfter(place)
    : day.isAfter(place.toLocalDate());
}

export interface ScheduledMedication extends UserMedication {
  readonly schedule: MedicationSchedule;
}

interface DoseListInputs {
  readonly medication: ScheduledMedication;
  readonly reminderId: string | undefined;
  /** Stands above the doses. */
  readonly summary: ReactElement;
}

const DAYS_AT_ONCE = 14;

/** The doses that wait for an answer. It opens at the one that a reminder asks about, or at the latest day. */
export function DoseList({ medication, reminderId, summary }: DoseListInputs) {
  const { schedule } = medication;
  const today = useToday();
  const pending = useSelector(pendingAdministrationsSelector);
  const doses = useMemo(
    () => pending.filter((dose) => dose.schedule.id === schedule.id),
    [pending, schedule],
  );
  const [place, setPlace] = useState(
    () => whenAsked(schedule, reminderId) ?? today.atTime(LocalTime.MAX),
  );
  const [above = [], below = []] = useMemo(
    () =>
      [false, true].map((isBelow) => {
        const part = doses.filter((dose) => isAtOrBelow(place, dose) === isBelow);
        return groupByDay(part).toReversed();
      }),
    [doses, place],
  );
  const { view, end } = useOpenedAtEnd(above.length > 0);
  const [drawnDays, setDrawnDays] = useState(DAYS_AT_ONCE);

  const { recorded, answers } = useRecordedDose(medication, doses);
  if (!recorded && below.length === 0 && doses[0]) setPlace(doses[0].date.toLocalDateTime());

  const renderDay = ({ day, data }: (typeof below)[number]) => (
    <View key={day}>
      <SectionHeader title={titleOfDay(day, today, 'dd MMM yyyy')} />
      {data.map((dose) => (
        <ItemBox key={keyOfAdministration(dose)}>
          <AdministrationItem event={dose} userMedications={[medication]} {...answers} />
        </ItemBox>
      ))}
    </View>
  );
  return (
    <ScrollViewWithFade
      {...view}
      // The days that come above them move none.
      maintainVisibleContentPosition={{ minIndexForVisible: 1 }}
      onScroll={(event) => {
        view.onScroll(event);
        const { contentOffset, layoutMeasurement } = event.nativeEvent;
        const isNearTop = contentOffset.y < layoutMeasurement.height;
        if (isNearTop && drawnDays < above.length) setDrawnDays(drawnDays + DAYS_AT_ONCE);
      }}
    >
      {summary}
      {above.slice(-drawnDays).map(renderDay)}
      <View {...end}>
        {recorded && <RecordedDose text={recorded} />}
        {below.map(renderDay)}
        {doses.length === 0 && (
          <PageContents>
            <BodyText>
              You&apos;ve got no medication to record for this schedule at this time.
            </BodyText>
          </PageContents>
        )}
      </View>
      {/* A dose that has become due moves the others, too. */}
      <Sheet key={doses.map(keyOfAdministration).join()} />
    </ScrollViewWithFade>
  );
}
