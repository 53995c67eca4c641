import { formatTime } from '@ql/core/formatting';
import {
  describeQuantity,
  isAdhocAdministration,
  isMissedAdministration,
  isPendingAdministration,
  medicationTakenPromptText,
  productOfAdministration,
  quantityOfAdministration,
  timeOfAdministration,
  type AdministrationEvent,
  type UserMedication,
} from '@ql/domain/medication';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { IconExclamation, IconMedication, IconTick } from '../drawings';
import { styled, useTheme } from '../theme';
import { defaultDropShadow, IconTitle, ThemedStyledText, type IconType } from '../widgets';
import { DoseButtons, isTimeToAnswer, type DoseAnswers } from './administration-item';
import { nameOfAdministration } from './details';
import { administrationFormIconSource, MedicinalProductFormIcon } from './form-icon';

/** The last slide, which sums up the day. */
export interface DayStatus {
  readonly title: string;
  readonly body: string;
  readonly Icon: IconType;
}

export function createDayStatus(
  events: readonly AdministrationEvent[],
  medication: readonly UserMedication[],
): DayStatus {
  if (medication.length === 0) {
    return {
      title: 'Setup your medication',
      body: "Tap 'Add medication' below to get started.",
      Icon: IconTick,
    };
  }
  if (!medication.some(({ schedule }) => schedule)) {
    return {
      title: 'Setup your medication schedules',
      body: "Tap 'Add medication' below to create a medication schedule.",
      Icon: IconMedication,
    };
  }
  if (events.length === 0) {
    return {
      title: 'Nothing today',
      body: "You've got no scheduled medications to record today.",
      Icon: IconTick,
    };
  }
  if (events.some(isPendingAdministration)) {
    return {
      title: 'Nearly there...',
      body: "But you've still got some scheduled medication to record for today.",
      Icon: IconExclamation,
    };
  }
  return {
    title: 'All done for today',
    body: "You've got no further scheduled medications to record today.",
    Icon: IconTick,
  };
}

const Card = styled(
  View,
  { flexGrow: 1, minHeight: 250, marginBottom: 5, ...defaultDropShadow },
  (_, { medication, primitives: { corners, spacing } }) => ({
    gap: spacing.default,
    padding: spacing.large,
    marginHorizontal: 2 * spacing.default,
    borderRadius: corners.largest,
    backgroundColor: medication.todayItemBackground,
  }),
);

const Middle = styled(View, { flexGrow: 1, justifyContent: 'center' });

const Body = styled(ThemedStyledText, { textAlign: 'center' }, (_, { text, primitives }) => ({
  ...primitives.font.size.default,
  color: text.defaultColor,
}));

interface SlideInputs {
  readonly title: string;
  readonly body: string;
  readonly Icon: IconType;
  readonly isScheduled?: boolean;
  readonly children?: ReactNode;
}

export function TodaySlide({ title, body, Icon, isScheduled = true, children }: SlideInputs) {
  const { medication, primitives, text } = useTheme();
  const { todayItemIconColor, todayItemIconBackgroundColor } = medication;
  return (
    <Card>
      <IconTitle
        icon={
          <MedicinalProductFormIcon
            Icon={Icon}
            isScheduled={isScheduled}
            iconColor={isScheduled ? todayItemIconColor : todayItemIconBackgroundColor}
            backgroundIconColor={todayItemIconBackgroundColor}
          />
        }
        gap={primitives.spacing.default}
        style={[
          primitives.font.size.large,
          primitives.font.weight.bold,
          { color: text.defaultColor },
        ]}
      >
        {title}
      </IconTitle>
      <Middle>
        <Body>{body}</Body>
      </Middle>
      {children}
    </Card>
  );
}

function describe(event: AdministrationEvent, name: string) {
  const time = formatTime(timeOfAdministration(event));
  if (isPendingAdministration(event)) {
    const canAnswer = isTimeToAnswer(event);
    return {
      title: `${canAnswer ? 'Scheduled for' : 'Due at'} ${time}`,
      body: medicationTakenPromptText(event, canAnswer, name),
    };
  }
  const isMissed = isMissedAdministration(event);
  const recorded = isMissed ? 'Missed' : 'Taken';
  const quantity = describeQuantity(quantityOfAdministration(event));
  const dose = [quantity, `<b>'${name}'</b>`].filter(Boolean).join(' ');
  return {
    title: `${time} - ${isAdhocAdministration(event) ? 'Unscheduled' : recorded}`,
    body: `You ${isMissed ? 'missed' : 'took'} ${dose} at ${time}`,
  };
}

interface DoseSlideInputs extends DoseAnswers {
  readonly event: AdministrationEvent;
  readonly userMedication: readonly UserMedication[];
}

/** A dose of today: the patient answers for it here, and sees afterwards what was answered. */
export const DoseSlide = ({ event, userMedication, ...answers }: DoseSlideInputs) => (
  <TodaySlide
    {...describe(event, nameOfAdministration(event, userMedication))}
    Icon={administrationFormIconSource(productOfAdministration(event))}
    isScheduled={!isAdhocAdministration(event)}
  >
    {isTimeToAnswer(event) && <DoseButtons dose={event} {...answers} />}
  </TodaySlide>
);
