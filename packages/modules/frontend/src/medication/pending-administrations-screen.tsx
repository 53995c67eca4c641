import { nameOfMedication, summariseSchedule, type UserMedication } from '@ql/domain/medication';
import { hasFailed } from '@ql/state/failures';
import { quietly } from '@ql/state/kit';
import { medicationActions, userMedicationSelector } from '@ql/state/medication';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { IconMedication } from '../drawings';
import type { ScreenProps } from '../navigation';
import { styled, useTheme } from '../theme';
import { NoItemsText, Text, VerticallyCenteredActivityIndicator } from '../widgets';
import { DoseList, type ScheduledMedication } from './dose-list';
import { administrationFormIconSource, MedicinalProductFormIcon } from './form-icon';
import { useFreshDoses } from './fresh-doses';

const isScheduled = (medication: UserMedication): medication is ScheduledMedication =>
  medication.schedule !== undefined;

const Summary = styled(View, {}, (_, { layout, primitives: { spacing } }) => ({
  gap: spacing.default,
  paddingHorizontal: layout.screenPadding,
  paddingVertical: spacing.large,
}));

const SummaryHeader = styled(
  View,
  { flexDirection: 'row', alignItems: 'center', borderBottomWidth: StyleSheet.hairlineWidth },
  (_, { medication, primitives: { spacing } }) => ({
    gap: spacing.default,
    paddingBottom: spacing.default,
    borderBottomColor: medication.scheduleAccentColor,
  }),
);

const Name = styled(Text, { flex: 1, textAlign: 'center' }, (_, { text, primitives }) => ({
  ...primitives.font.size.large,
  color: text.defaultColor,
}));

const Times = styled(Text, { textAlign: 'center' }, (_, { text, primitives }) => ({
  ...primitives.font.size.small,
  color: text.defaultColor,
}));

function ScheduleSummary({ medication }: { readonly medication: ScheduledMedication }) {
  const theme = useTheme();
  return (
    <Summary>
      <SummaryHeader>
        <MedicinalProductFormIcon
          compact
          isScheduled
          Icon={administrationFormIconSource(medication.product)}
          iconColor={theme.primitives.colors.white}
          backgroundIconColor={theme.medication.scheduleAccentColor}
        />
        <Name role="heading">{nameOfMedication(medication)}</Name>
      </SummaryHeader>
      <Times>{summariseSchedule(medication.schedule)}</Times>
    </Summary>
  );
}

const { loadUserMedicationAndPendingAdministrationsForSchedule: loadDoses } = medicationActions;

/** What a reminder leads to: the doses of its schedule that wait for an answer. */
export function MedicationPendingAdministrationsScreen({
  route,
}: ScreenProps<'Medication_PendingAdministrations'>) {
  const { scheduleId, reminderId, tappedAt } = route.params;
  useFreshDoses(() => quietly(loadDoses.request(scheduleId)));
  const hasLoadFailed = useSelector(hasFailed(loadDoses));
  const medication = useSelector(userMedicationSelector)
    .filter(isScheduled)
    .find(({ schedule }) => schedule.id === scheduleId);
  if (medication) {
    return (
      <DoseList
        key={tappedAt}
        medication={medication}
        reminderId={reminderId}
        summary={<ScheduleSummary medication={medication} />}
      />
    );
  }
  // A reminder can be older than the end of its schedule.
  return hasLoadFailed ? (
    <NoItemsText Icon={IconMedication}>This medication schedule is no longer in use</NoItemsText>
  ) : (
    <VerticallyCenteredActivityIndicator />
  );
}
