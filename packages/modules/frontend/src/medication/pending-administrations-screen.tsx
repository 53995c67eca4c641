import {
  nameOfMedication,
  summariseSchedule,
  type MedicationSchedule,
  type UserMedication,
} from '@ql/domain/medication';
import { hasFailed } from '@ql/state/failures';
import { quietly } from '@ql/state/kit';
import {
  medicationActions,
  pendingAdministrationsSelector,
  userMedicationSelector,
} from '@ql/state/medication';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { IconMedication } from '../drawings';
import type { ScreenProps } from '../navigation';
import { styled, useTheme } from '../theme';
import {
  BodyText,
  NoItemsText,
  PageContents,
  SectionHeader,
  SectionListWithFade,
  SheetAfterLoss,
  Text,
  useToday,
  VerticallyCenteredActivityIndicator,
} from '../widgets';
import { AdministrationItem, useDoseAnswers } from './administration-item';
import { groupByDay, keyOfAdministration } from './events';
import { administrationFormIconSource, MedicinalProductFormIcon } from './form-icon';
import { useFreshDoses } from './fresh-doses';

interface Scheduled extends UserMedication {
  readonly schedule: MedicationSchedule;
}

const isScheduled = (medication: UserMedication): medication is Scheduled =>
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

const { loadUserMedicationAndPendingAdministrationsForSchedule: loadDoses } = medicationActions;

/** What a reminder leads to: the doses of its schedule that wait for an answer. */
export function MedicationPendingAdministrationsScreen({
  route,
}: ScreenProps<'Medication_PendingAdministrations'>) {
  const { scheduleId } = route.params;
  const today = useToday();
  useFreshDoses(() => quietly(loadDoses.request(scheduleId)));
  const hasLoadFailed = useSelector(hasFailed(loadDoses));
  const answers = useDoseAnswers();
  const medication = useSelector(userMedicationSelector)
    .filter(isScheduled)
    .find(({ schedule }) => schedule.id === scheduleId);
  const pending = useSelector(pendingAdministrationsSelector);
  const sections = useMemo(() => {
    const doses = pending.filter(({ schedule }) => schedule.id === scheduleId);
    return groupByDay(doses, today, 'dd MMM yyyy').toReversed();
  }, [pending, scheduleId, today]);
  if (!medication) {
    // A reminder can be older than the end of its schedule.
    return hasLoadFailed ? (
      <NoItemsText Icon={IconMedication}>This medication schedule is no longer in use</NoItemsText>
    ) : (
      <VerticallyCenteredActivityIndicator />
    );
  }
  return (
    <>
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
      <SheetAfterLoss keys={sections.flatMap(({ data }) => data.map(keyOfAdministration))} />
    </>
  );
}
