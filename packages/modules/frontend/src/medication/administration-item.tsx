import { boundClock } from '@ql/core/container';
import {
  canRecordTakenOrMissedAdministration,
  isPendingAdministration,
  type AdministrationEvent,
  type PendingAdministration,
  type UserMedication,
} from '@ql/domain/medication';
import { medicationActions } from '@ql/state/medication';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { styled } from '../theme';
import {
  AdjacentButtonContainer,
  ConfirmButton,
  defaultDropShadow,
  LeftSide,
  RightSide,
} from '../widgets';
import { describeAdministration, MedicationDetails } from './details';

export interface DoseAnswers {
  readonly recordTakenAdministration: (dose: PendingAdministration) => void;
  readonly recordMissedAdministration: (dose: PendingAdministration) => void;
}

export function useDoseAnswers(): DoseAnswers {
  const dispatch = useDispatch();
  return useMemo(
    () => ({
      recordTakenAdministration: (dose) =>
        dispatch(medicationActions.recordTakenAdministration.request(dose)),
      recordMissedAdministration: (dose) =>
        dispatch(medicationActions.recordMissedAdministration.request(dose)),
    }),
    [dispatch],
  );
}

export const isTimeToAnswer = (event: AdministrationEvent): event is PendingAdministration =>
  isPendingAdministration(event) && canRecordTakenOrMissedAdministration(event, boundClock());

interface DoseButtonsInputs extends DoseAnswers {
  readonly dose: PendingAdministration;
  readonly subject?: string;
}

export const DoseButtons = ({
  dose,
  subject,
  recordTakenAdministration,
  recordMissedAdministration,
}: DoseButtonsInputs) => (
  <AdjacentButtonContainer>
    <LeftSide>
      <ConfirmButton
        fullwidth
        title="Missed"
        subject={subject}
        onPress={() => recordMissedAdministration(dose)}
      />
    </LeftSide>
    <RightSide>
      <ConfirmButton
        fullwidth
        title="Taken"
        subject={subject}
        onPress={() => recordTakenAdministration(dose)}
      />
    </RightSide>
  </AdjacentButtonContainer>
);

const Card = styled(View, defaultDropShadow, (_, { primitives }) => {
  const { colors, corners, spacing } = primitives;
  return {
    gap: spacing.default,
    padding: spacing.default,
    borderRadius: corners.large,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.grey.light,
    backgroundColor: colors.white,
  };
});

interface AdministrationItemInputs extends DoseAnswers {
  readonly event: AdministrationEvent;
  readonly userMedications: readonly UserMedication[];
}

/** A dose that the patient can answer for as soon as it is time. */
export const AdministrationItem = ({
  event,
  userMedications,
  ...answers
}: AdministrationItemInputs) => (
  <Card>
    <MedicationDetails event={event} userMedications={userMedications} />
    {isTimeToAnswer(event) && (
      <DoseButtons
        dose={event}
        subject={describeAdministration(event, userMedications)}
        {...answers}
      />
    )}
  </Card>
);
