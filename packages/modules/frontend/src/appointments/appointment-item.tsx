import { LocalDateTime } from '@ql/core/dates';
import { formatDate, formatTemporalAmount, formatTime } from '@ql/core/formatting';
import type { AppointmentAttachment, AppointmentType } from '@ql/domain/messages';
import { device } from '@ql/platform/device';
import { View } from 'react-native';

import { IconDiaries } from '../drawings';
import { styled, useTheme, type Theme } from '../theme';
import { AddToCalendarButton, DetectedText, Text, useClock } from '../widgets';

const Heading = styled(
  View,
  { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  (_, { primitives }) => ({ alignItems: 'center', columnGap: primitives.spacing.small }),
);

const Title = styled(Text, {}, (_, { text, primitives }) => ({
  ...primitives.font.size.large,
  color: text.defaultColor,
}));

const lineStyle = (_: object, { primitives }: Theme) => ({
  ...primitives.font.size.default,
  color: primitives.colors.black,
});

const Line = styled(Text, {}, lineStyle);
const DetectedLine = styled(DetectedText, {}, lineStyle);

const Box = styled(
  View,
  { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  ({ isPast }: { isPast: boolean }, { appointments, primitives: { corners, spacing } }) => ({
    gap: spacing.small,
    padding: spacing.small,
    marginVertical: spacing.small,
    borderRadius: corners.default,
    backgroundColor: isPast
      ? appointments.appointmentInPastCardBackground
      : appointments.cardBackground,
  }),
);

// No word of it is broken in large text.
const Lines = styled(View, { flexGrow: 1, maxWidth: '100%' }, () => ({
  flexBasis: 90 * device.fontScale(),
}));

const kinds: Readonly<Record<AppointmentType, string>> = {
  Outpatient: 'Outpatient appointment',
  Investigation: 'Investigation',
  Treatment: 'Treatment',
};

function describeTime({ when, duration }: AppointmentAttachment): string {
  const time = formatTime(when);
  return duration ? `${time} - ${formatTemporalAmount(duration, 'Short')}` : time;
}

interface AppointmentItemInputs {
  readonly appointment: AppointmentAttachment;
  /** For the list of messages, where nothing in it can be pressed. */
  readonly summary?: boolean;
}

export function AppointmentItem({ appointment, summary = false }: AppointmentItemInputs) {
  const { black } = useTheme().primitives.colors;
  const { name, when, duration, location, appointmentType } = appointment;
  const now = LocalDateTime.now(useClock());
  const Location = summary ? Line : DetectedLine;
  return (
    <View style={{ flex: 1 }}>
      <Heading>
        <Title>Appointment</Title>
        <Line selectable>{formatDate(when, 'eee, d MMM yyyy')}</Line>
      </Heading>
      <Box isPast={!when.isAfter(now)}>
        <IconDiaries width={30} height={30} fill={black} />
        <Lines>
          {location && <Location>{location}</Location>}
          <Line selectable>{appointmentType ? kinds[appointmentType] : 'General appointment'}</Line>
          <Line selectable>{describeTime(appointment)}</Line>
        </Lines>
      </Box>
      {!summary && (
        <AddToCalendarButton
          appointmentOriginator="messaging"
          name={name}
          when={when}
          duration={duration}
          location={location}
        />
      )}
    </View>
  );
}
