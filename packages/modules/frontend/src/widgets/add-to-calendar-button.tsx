import { boundClock } from '@ql/core/container';
import { ChronoField, Duration, type LocalDateTime } from '@ql/core/dates';
import {
  addAppointmentToCalendar,
  type AppointmentRequest,
  type AppointmentStatusEnum,
} from '@ql/state/appointments';
import type { RootState } from '@ql/state/store';
import { useState } from 'react';
import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { IconTick } from '../drawings';
import { styled, useTheme } from '../theme/styled';
import { NavButton, type ButtonType } from './buttons';
import { Text } from './text';

interface AddToCalendarButtonProps {
  readonly appointmentOriginator: AppointmentRequest['appointmentOriginator'];
  readonly name: string;
  readonly when: LocalDateTime;
  readonly duration?: Duration | undefined;
  readonly location?: string | undefined;
  readonly details?: string | undefined;
  readonly buttonType?: ButtonType;
}

const Outcome = styled(
  View,
  { flexDirection: 'row', justifyContent: 'center', alignItems: 'center' },
  (_, { primitives }) => ({
    gap: primitives.spacing.small,
    padding: primitives.spacing.small,
  }),
);

const AddedText = styled(
  Text,
  { flexShrink: 1 },
  (_, { primitives }) => primitives.font.size.large,
);

const ErrorText = styled(
  Text,
  { flexShrink: 1, textAlign: 'center' },
  (_, { primitives }) => primitives.font.size.default,
);

/** The instant as the calendar takes it, always with a fraction of a second. */
function toCalendarEventDate(when: LocalDateTime): string {
  const zone = boundClock().zone();
  return when.atZone(zone).toInstant().with(ChronoField.NANO_OF_SECOND, 1).toString();
}

/** The application keeps one outcome, that of the last attempt: a button takes it for its own only. */
function useOwnOutcome() {
  const dispatch = useDispatch();
  const status = useSelector(
    ({ appointments }: RootState) => appointments.currentAppointmentStatus,
  );
  const [isWaiting, setWaiting] = useState(false);
  const [outcome, setOutcome] = useState<AppointmentStatusEnum>();
  if (isWaiting && status !== 'NoPendingAppointments') {
    setWaiting(false);
    setOutcome(status);
  }

  const request = (appointment: AppointmentRequest) => {
    setWaiting(true);
    dispatch(addAppointmentToCalendar.request(appointment));
  };

  return { outcome, request };
}

export function AddToCalendarButton({
  appointmentOriginator,
  name,
  when,
  duration = Duration.ofHours(1),
  location,
  details,
  buttonType: Button = NavButton,
}: AddToCalendarButtonProps) {
  const { text } = useTheme();
  const { outcome, request } = useOwnOutcome();
  if (outcome === 'AppointmentError') {
    return (
      <Outcome>
        <ErrorText>There was an error adding this to your phone calendar</ErrorText>
      </Outcome>
    );
  }
  if (outcome === 'AppointmentSaved') {
    return (
      <Outcome>
        <AddedText>Added to phone calendar</AddedText>
        <IconTick width={20} height={20} fill={text.defaultColor} />
      </Outcome>
    );
  }
  return (
    <Button
      title="Add to phone calendar"
      fullwidth
      onPress={() =>
        request({
          appointmentOriginator,
          appointmentInfo: {
            title: name,
            startDate: toCalendarEventDate(when),
            endDate: toCalendarEventDate(when.plus(duration)),
            location,
            notes: details,
          },
        })
      }
    />
  );
}
