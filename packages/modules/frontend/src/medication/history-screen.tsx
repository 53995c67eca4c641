import { StandardDateFormat } from '@ql/core/formatting';
import { quietly } from '@ql/state/kit';
import {
  medicationActions,
  medicationStateSelector,
  userMedicationSelector,
} from '@ql/state/medication';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { IconMedication } from '../drawings';
import { styled } from '../theme';
import { NoItemsText, PanelHeader, SectionListWithFade, useToday } from '../widgets';
import { AdministrationItem, isTimeToAnswer, useDoseAnswers } from './administration-item';
import { MedicationDetails } from './details';
import { getAdministrationHistory, groupByDay, keyOfAdministration, titleOfDay } from './events';
import { useFreshDoses } from './fresh-doses';

const { loadHistory } = medicationActions;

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

const EVENTS_AT_ONCE = 50;

/** Every dose ever recorded, and those that wait for an answer. Further back it goes as the patient does. */
export function MedicationHistoryScreen() {
  const today = useToday();
  useFreshDoses(() => loadHistory.request(EVENTS_AT_ONCE));
  const dispatch = useDispatch();
  const userMedication = useSelector(userMedicationSelector);
  const answers = useDoseAnswers();
  const events = useSelector(getAdministrationHistory);
  const sections = useMemo(() => groupByDay(events), [events]);
  const { history } = useSelector(medicationStateSelector);
  return (
    <SectionListWithFade
      sections={sections}
      keyExtractor={keyOfAdministration}
      contentContainerStyle={{ flexGrow: 1 }}
      onEndReached={() => {
        const wanted = events.length + EVENTS_AT_ONCE;
        if (history?.isWhole === false) dispatch(quietly(loadHistory.request(wanted)));
      }}
      renderSectionHeader={({ section: { day } }) => (
        <PanelHeader title={titleOfDay(day, today, StandardDateFormat.LongDateWithYear)} />
      )}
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
        history?.isWhole ? (
          <NoItemsText Icon={IconMedication}>You have no medication history.</NoItemsText>
        ) : null
      }
    />
  );
}
