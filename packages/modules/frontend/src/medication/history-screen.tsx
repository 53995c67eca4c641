import { StandardDateFormat } from '@ql/core/formatting';
import { medicationActions, userMedicationSelector } from '@ql/state/medication';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { IconMedication } from '../drawings';
import { styled } from '../theme';
import { NoItemsText, PanelHeader, SectionListWithFade, useToday } from '../widgets';
import { AdministrationItem, isTimeToAnswer, useDoseAnswers } from './administration-item';
import { MedicationDetails } from './details';
import { getAdministrationHistory, groupByDay, keyOfAdministration } from './events';
import { useFreshDoses } from './fresh-doses';

const Band = styled(View, {}, (_, { layout, medication, primitives }) => ({
  paddingHorizontal: layout.screenPadding,
  paddingVertical: primitives.spacing.small,
  backgroundColor: medication.carouselBackgroundColor,
}));

const PlainRow = styled(
  View,
  { borderBottomWidth: StyleSheet.hairlineWidth },
  (_, { layout, primitives: { colors, spacing } }) => ({
    paddingHorizontal: layout.screenPadding,
    paddingVertical: spacing.small,
    borderBottomColor: colors.grey.light,
    backgroundColor: colors.white,
  }),
);

/** Every dose ever recorded, and those that wait for an answer. */
export function MedicationHistoryScreen() {
  const today = useToday();
  useFreshDoses(() => medicationActions.loadPendingAdministrations.request(undefined));
  const userMedication = useSelector(userMedicationSelector);
  const answers = useDoseAnswers();
  const events = useSelector(getAdministrationHistory);
  const sections = useMemo(
    () => groupByDay(events, today, StandardDateFormat.LongDateWithYear),
    [events, today],
  );
  return (
    <SectionListWithFade
      sections={sections}
      keyExtractor={keyOfAdministration}
      contentContainerStyle={{ flexGrow: 1 }}
      renderSectionHeader={({ section }) => <PanelHeader title={section.title} />}
      renderItem={({ item: event }) =>
        isTimeToAnswer(event) ? (
          <Band>
            <AdministrationItem event={event} userMedications={userMedication} {...answers} />
          </Band>
        ) : (
          <PlainRow>
            <MedicationDetails event={event} userMedications={userMedication} />
          </PlainRow>
        )
      }
      ListEmptyComponent={
        <NoItemsText Icon={IconMedication}>You have no medication history.</NoItemsText>
      }
    />
  );
}
