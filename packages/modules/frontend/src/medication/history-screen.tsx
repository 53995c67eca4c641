import { StandardDateFormat } from '@ql/core/formatting';
import type { AdministrationEvent, UserMedication } from '@ql/domain/medication';
import { medicationActions, userMedicationSelector } from '@ql/state/medication';
import { useEffect, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { styled } from '../theme';
import { BodyText, PageContents, PanelHeader, SectionListWithFade } from '../widgets';
import {
  AdministrationItem,
  isTimeToAnswer,
  useDoseAnswers,
  type DoseAnswers,
} from './administration-item';
import { MedicationDetails } from './details';
import { getAdministrationHistory, groupByDay, keyOfAdministration } from './events';

export const MedicationHistoryScreenDefaultTitle = 'Medication history';

const Band = styled(View, {}, (_, { layout, medication }) => ({
  padding: layout.screenPadding,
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

interface MedicationHistoryScreenInputs extends DoseAnswers {
  readonly events: readonly AdministrationEvent[];
  readonly userMedication: readonly UserMedication[];
}

/** Every dose ever recorded, and those that wait for an answer. */
export function MedicationHistoryScreen({
  events,
  userMedication,
  ...answers
}: MedicationHistoryScreenInputs) {
  const sections = useMemo(() => groupByDay(events, StandardDateFormat.LongDateWithYear), [events]);
  return (
    <SectionListWithFade
      sections={sections}
      keyExtractor={keyOfAdministration}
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
        <PageContents>
          <BodyText>You have no medication history.</BodyText>
        </PageContents>
      }
    />
  );
}

export function ConnectedMedicationHistoryScreen() {
  const dispatch = useDispatch();
  useEffect(
    () => void dispatch(medicationActions.loadPendingAdministrations.request(undefined)),
    [dispatch],
  );
  return (
    <MedicationHistoryScreen
      events={useSelector(getAdministrationHistory)}
      userMedication={useSelector(userMedicationSelector)}
      {...useDoseAnswers()}
    />
  );
}
