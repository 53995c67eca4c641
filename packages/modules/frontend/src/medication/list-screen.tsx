import { boundClock } from '@ql/core/container';
import { todayBounds, type UserMedication } from '@ql/domain/medication';
import { medicationActions, userMedicationSelector } from '@ql/state/medication';
import { View } from 'react-native';
import { useSelector } from 'react-redux';

import { routing, type ScreenProps } from '../navigation';
import { styled } from '../theme';
import {
  listOptions,
  PanelHeader,
  PlaceholderButton,
  ScrollViewWithFade,
  SheetAfterLoss,
} from '../widgets';
import { useDoseAnswers } from './administration-item';
import { getAllTodaysAdministrationEvents, getCurrentUserMedication } from './events';
import { useFreshDoses } from './fresh-doses';
import { MyMedicationItem } from './my-medication-item';
import { MedicationCarousel } from './today-carousel';
import { createDayStatus } from './today-slide';

type Inputs = ScreenProps<'Medication_List'>;

export const medicationListOptions = listOptions({
  title: 'Medication',
  module: 'medication',
  history: 'Medication_ViewHistory',
});

const AddButtonBox = styled(View, {}, (_, { layout }) => ({ padding: layout.screenPadding }));

const List = styled(View, {}, (_, { primitives }) => ({ paddingTop: primitives.spacing.default }));

const keyOf = ({ product, schedule }: UserMedication) => `${product.id}::${schedule?.id}`;

/** Today's doses, and the medicines that they come from. */
export function MedicationListScreen({ navigation, route }: Inputs) {
  const { focusedAdministrationId, isExclusivelyAdhocAdministration = false } = route.params ?? {};
  useFreshDoses(() =>
    medicationActions.loadPendingAdministrations.request(todayBounds(boundClock())),
  );
  const events = useSelector(getAllTodaysAdministrationEvents);
  const current = useSelector(getCurrentUserMedication);
  return (
    <ScrollViewWithFade>
      <PanelHeader title="Today" />
      <MedicationCarousel
        events={events}
        status={createDayStatus(events, current)}
        userMedication={useSelector(userMedicationSelector)}
        focusedId={focusedAdministrationId}
        {...useDoseAnswers()}
      />
      {current.length > 0 && (
        <>
          <PanelHeader title="My medication" />
          <List>
            {current.map((medication) => (
              <MyMedicationItem key={keyOf(medication)} medication={medication} />
            ))}
          </List>
        </>
      )}
      <AddButtonBox>
        <PlaceholderButton
          fullwidth
          title="Add medication"
          onPress={() =>
            routing(navigation).push('Medication_Search', {
              screenKeyToNavigateToAfterAddingNewMedication: route.key,
              isExclusivelyAdhocAdministration,
            })
          }
        />
      </AddButtonBox>
      <SheetAfterLoss keys={current.map(keyOf)} />
    </ScrollViewWithFade>
  );
}
