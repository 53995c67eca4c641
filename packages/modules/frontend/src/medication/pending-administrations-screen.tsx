import {
  nameOfMedication,
  summariseSchedule,
  type MedicationSchedule,
  type PendingAdministration,
  type UserMedication,
} from '@ql/domain/medication';
import {
  medicationActions,
  pendingAdministrationsSelector,
  userMedicationSelector,
} from '@ql/state/medication';
import { useEffect, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import type { ScreenProps } from '../shell/screen-table';
import { styled, useTheme } from '../theme';
import {
  BodyText,
  DeprecatedDateFormat,
  PageContents,
  SectionHeader,
  SectionListWithFade,
  Text,
  VerticallyCenteredActivityIndicator,
} from '../widgets';
import { AdministrationItem, useDoseAnswers, type DoseAnswers } from './administration-item';
import { groupByDay, keyOfAdministration } from './events';
import { administrationFormIconSource, MedicinalProductFormIcon } from './form-icon';

export const MedicationPendingAdministrationsDefaultTitle = 'Scheduled medication';

interface Scheduled extends UserMedication {
  readonly schedule: MedicationSchedule;
}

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

function ScheduleSummary({ medication }: { readonly medication: Scheduled }) {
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

const ItemBox = styled(View, {}, (_, { layout, primitives }) => ({
  paddingHorizontal: layout.screenPadding,
  paddingVertical: primitives.spacing.small,
}));

interface PendingAdministrationsScreenInputs extends DoseAnswers {
  /** Absent until it is loaded. */
  readonly medication: Scheduled | undefined;
  /** The latest first. */
  readonly doses: readonly PendingAdministration[];
}

/** What a reminder leads to: the doses of its schedule that wait for an answer. */
export function MedicationPendingAdministrationsScreen({
  medication,
  doses,
  ...answers
}: PendingAdministrationsScreenInputs) {
  const sections = useMemo(
    () =>
      groupByDay(doses, DeprecatedDateFormat.ShortDateWithYearAndLeadingZeroForDay).toReversed(),
    [doses],
  );
  if (!medication) return <VerticallyCenteredActivityIndicator />;
  return (
    <SectionListWithFade
      sections={sections}
      keyExtractor={keyOfAdministration}
      ListHeaderComponent={<ScheduleSummary medication={medication} />}
      renderSectionHeader={({ section }) => <SectionHeader title={section.title} />}
      renderItem={({ item: dose }) => (
        <ItemBox>
          <AdministrationItem event={dose} userMedications={[medication]} {...answers} />
        </ItemBox>
      )}
      ListEmptyComponent={
        <PageContents>
          <BodyText>
            You&apos;ve got no medication to record for this schedule at this time.
          </BodyText>
        </PageContents>
      }
    />
  );
}

const isScheduled = (medication: UserMedication): medication is Scheduled =>
  medication.schedule !== undefined;

export function ConnectedMedicationPendingAdministrationsScreen({
  route,
}: ScreenProps<'Medication_PendingAdministrations'>) {
  const { scheduleId } = route.params;
  const dispatch = useDispatch();
  useEffect(() => {
    const load = medicationActions.loadUserMedicationAndPendingAdministrationsForSchedule;
    dispatch(load.request(scheduleId));
  }, [dispatch, scheduleId]);
  const userMedication = useSelector(userMedicationSelector);
  const pending = useSelector(pendingAdministrationsSelector);
  return (
    <MedicationPendingAdministrationsScreen
      medication={userMedication
        .filter(isScheduled)
        .find(({ schedule }) => schedule.id === scheduleId)}
      doses={useMemo(
        () => pending.filter(({ schedule }) => schedule.id === scheduleId),
        [pending, scheduleId],
      )}
      {...useDoseAnswers()}
    />
  );
}
