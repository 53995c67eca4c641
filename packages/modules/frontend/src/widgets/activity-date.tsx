import type { LocalDate, LocalDateTime, ZonedDateTime } from '@ql/core/dates';
import { formatDate } from '@ql/core/formatting';
import { View } from 'react-native';

import { IconCalendarPage } from '../drawings';
import type { Colour } from '../theme/brand-colors';
import { styled, useTheme } from '../theme/styled';
import { Text } from './text';

interface ActivityDateProps {
  date: LocalDate | LocalDateTime | ZonedDateTime;
  /** Stands in capitals below the calendar page. */
  label?: string;
  iconColor?: Colour;
  textColor?: Colour;
  /** Only for a date that has a time. */
  displayTime?: boolean;
}

const Column = styled(View, { alignItems: 'center' });

const Page = styled(View, {
  position: 'absolute',
  top: 8,
  bottom: 0,
  left: 0,
  right: 0,
  justifyContent: 'center',
});

const OnPage = styled(Text, { textAlign: 'center' }, (_, { primitives }) => ({
  ...primitives.font.weight.bold,
  color: primitives.colors.white,
}));

const Month = styled(OnPage, { textTransform: 'uppercase' }, (_, { primitives }) => ({
  ...primitives.font.size.smallest,
}));

const Day = styled(OnPage, { marginTop: -1 }, (_, { primitives }) => ({
  ...primitives.font.size.large,
}));

const Label = styled(
  Text,
  { textAlign: 'center', textTransform: 'uppercase' },
  (_, { upcomingActivities, primitives }) => ({
    ...primitives.font.size.smallest,
    color: upcomingActivities.color,
  }),
);

const Time = styled(Text, { textAlign: 'center' }, (_, { upcomingActivities, primitives }) => ({
  ...primitives.font.size.smaller,
  ...primitives.font.weight.bold,
  marginTop: primitives.spacing.smallest,
  color: upcomingActivities.color,
}));

/** A small calendar page with the month and the day on it. */
export function ActivityDate({
  date,
  label,
  iconColor,
  textColor,
  displayTime,
}: ActivityDateProps) {
  const { activityDate } = useTheme();
  const onPage = { allowFontScaling: false, style: textColor && { color: textColor } };
  return (
    <Column>
      <View>
        <IconCalendarPage width={43} height={43} fill={iconColor ?? activityDate.iconColor} />
        <Page>
          <Month {...onPage}>{formatDate(date, 'MMM')}</Month>
          <Day {...onPage}>{formatDate(date, 'd')}</Day>
        </Page>
      </View>
      {label && <Label>{label}</Label>}
      {displayTime && <Time>{formatDate(date, 'HH:mm')}</Time>}
    </Column>
  );
}
