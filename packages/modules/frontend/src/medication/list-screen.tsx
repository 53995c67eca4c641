import { boundClock } from '@ql/core/container';
import { todayBounds, type AdministrationEvent, type UserMedication } from '@ql/domain/medication';
import { medicationActions, userMedicationSelector } from '@ql/state/medication';
import { useEffect } from 'react';
import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { routing } from '../navigation';
import type { ScreenProps } from '../shell/screen-table';
import { styled } from '../theme';
import {
  ConnectedHeaderButtonHistory,
  PanelHeader,
  PlaceholderButton,
  ScrollViewWithFade,
} from '../widgets';
import { useDoseAnswers, type DoseAnswers } from './administration-item';
import { getAllTodaysAdministrationEvents, getCurrentUserMedication } from './events';
import { ConnectedMyMedicationItem } from './my-medication-item';
import { MedicationCarousel } from './today-carousel';
import { createDayStatus } from './today-slide';

type Inputs = ScreenProps<'Medication_List'>;

export const medicationListOptions = ({ navigation }: Inputs) => ({
  title: 'Medication',
  headerRight: () => (
    <ConnectedHeaderButtonHistory
      module="medication"
      navigateToHistoryScreen={() => routing(navigation).push('Medication_ViewHistory')}
    />
  ),
});

const AddButtonBox = styled(View, {}, (_, { layout }) => ({ padding: layout.screenPadding }));

const List = styled(View, {}, (_, { primitives }) => ({ paddingTop: primitives.spacing.default }));

interface MedicationListScreenInputs extends DoseAnswers {
  readonly events: readonly AdministrationEvent[];
  /** All that the patient has ever taken, for the names. */
  readonly userMedication: readonly UserMedication[];
  readonly current: readonly UserMedication[];
  readonly focusedId: string | undefined;
  readonly addMedication: () => void;
}

const keyOf = ({ product, schedule }: UserMedication) => `${product.id}::${schedule?.id}`;

/** Today's doses, and the medicines that they come from. */
export const MedicationListScreen = ({
  events,
  current,
  addMedication,
  ...carousel
}: MedicationListScreenInputs) => (
  <ScrollViewWithFade>
    <PanelHeader title="Today" />
    <MedicationCarousel events={events} status={createDayStatus(events, current)} {...carousel} />
    {current.length > 0 && (
      <>
        <PanelHeader title="My medication" />
        <List>
          {current.map((medication) => (
            <ConnectedMyMedicationItem key={keyOf(medication)} medication={medication} />
          ))}
        </List>
      </>
    )}
    <AddButtonBox>
      <PlaceholderButton fullwidth title="Add medication" onPress={addMedication} />
    </AddButtonBox>
  </ScrollViewWithFade>
);

export function ConnectedMedicationListScreen({ navigation, route }: Inputs) {
  const { focusedAdministrationId, isExclusivelyAdhocAdministration = false } = route.params ?? {};
  const dispatch = useDispatch();
  useEffect(() => {
    dispatch(medicationActions.loadPendingAdministrations.request(todayBounds(boundClock())));
  }, [dispatch]);
  return (
    <MedicationListScreen
      events={useSelector(getAllTodaysAdministrationEvents)}
      userMedication={useSelector(userMedicationSelector)}
      current={useSelector(getCurrentUserMedication)}
      focusedId={focusedAdministrationId}
      addMedication={() =>
        routing(navigation).push('Medication_Search', {
          screenKeyToNavigateToAfterAddingNewMedication: route.key,
          isExclusivelyAdhocAdministration,
        })
      }
      {...useDoseAnswers()}
    />
  );
}
