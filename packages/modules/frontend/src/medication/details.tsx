import { formatTime, withCapital } from '@ql/core/formatting';
import {
  describeQuantity,
  isAdhocAdministration,
  isMissedAdministration,
  isPendingAdministration,
  nameOfMedication,
  productOfAdministration,
  quantityOfAdministration,
  timeOfAdministration,
  type AdministrationEvent,
  type UserMedication,
} from '@ql/domain/medication';

import { IconScheduleOutline } from '../drawings';
import { styled, useTheme } from '../theme';
import { Row, Text } from '../widgets';
import { administrationFormIconSource, MedicinalProductFormIcon } from './form-icon';

/** The patient's own name for the medicine of a dose. */
export function nameOfAdministration(
  event: AdministrationEvent,
  userMedications: readonly UserMedication[],
): string {
  const { id, name } = productOfAdministration(event);
  const own = userMedications.find(({ product }) => product.id === id);
  if (own) return nameOfMedication(own);
  console.warn('No UserMedication for an AdministrationEvent, falling back to medication name');
  return name;
}

function whatHappened(event: AdministrationEvent) {
  if (isPendingAdministration(event)) return 'scheduled';
  return isMissedAdministration(event) ? 'missed' : 'taken';
}

const Description = styled(Text, { flex: 1 }, (_, { text, primitives }) => ({
  ...primitives.font.size.default,
  color: text.defaultColor,
  marginHorizontal: primitives.spacing.default,
}));

/** "2 taken at 8:00 am - Paracetamol" */
export function describeAdministration(
  event: AdministrationEvent,
  userMedications: readonly UserMedication[],
  happened = whatHappened(event),
): string {
  const action = [describeQuantity(quantityOfAdministration(event)), happened]
    .filter(Boolean)
    .join(' ');
  const time = formatTime(timeOfAdministration(event));
  return `${withCapital(action)} at ${time} - ${nameOfAdministration(event, userMedications)}`;
}

interface MedicationDetailsInputs {
  readonly event: AdministrationEvent;
  readonly userMedications: readonly UserMedication[];
}

export function MedicationDetails({ event, userMedications }: MedicationDetailsInputs) {
  const { scheduleAccentColor } = useTheme().medication;
  return (
    <Row gap="none">
      <MedicinalProductFormIcon
        compact
        Icon={administrationFormIconSource(productOfAdministration(event))}
        BackgroundIcon={IconScheduleOutline}
        isScheduled={!isAdhocAdministration(event)}
        iconColor={scheduleAccentColor}
        backgroundIconColor={scheduleAccentColor}
      />
      <Description>{describeAdministration(event, userMedications)}</Description>
    </Row>
  );
}
