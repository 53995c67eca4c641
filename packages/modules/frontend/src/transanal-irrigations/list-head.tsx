import { hasMedicationSelector } from '@ql/state/medication';
import type { RootState } from '@ql/state/store';
import { offeredIrrigationTypeSelector } from '@ql/state/transanal-irrigations';
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { useSelector } from 'react-redux';

import { IconIrrigation } from '../drawings';
import { routing } from '../navigation';
import { styled } from '../theme';
import {
  AdjacentButtonContainer,
  ConfirmButton,
  Gone,
  Introduction,
  LeftSide,
  RightSide,
  WhiteNavButton,
} from '../widgets';
import { useOfferedType } from './offered-type';
import { transanalIrrigationLook } from './registry';

const Below = styled(View, {}, (_, { layout, primitives: { spacing } }) => ({
  paddingHorizontal: layout.screenPadding,
  paddingBottom: spacing.default,
}));

/** What irrigations are recorded for, and the buttons that record. */
export function IrrigationListHead() {
  const { push } = routing(useNavigation());
  const { description, extendedDescription } = transanalIrrigationLook(useOfferedType());
  const isOffered = useSelector(offeredIrrigationTypeSelector) !== undefined;
  const hasMedication = useSelector(hasMedicationSelector);
  const isEmpty = useSelector(
    ({ transanalIrrigations }: RootState) => transanalIrrigations.recorded.byId.size === 0,
  );
  const canExpand = hasMedication && extendedDescription !== '';
  return (
    <>
      <Introduction
        heading={description}
        paragraphs={canExpand ? extendedDescription.split('\n\n') : []}
        notice="Any serious issues should be reported directly to your clinical team."
        Icon={isEmpty ? IconIrrigation : undefined}
        disabled={!canExpand}
        shouldStartExpanded={isEmpty}
      />
      {isOffered ? (
        <Below>
          <AdjacentButtonContainer>
            {hasMedication && (
              <LeftSide>
                <WhiteNavButton
                  fullwidth
                  title="Record medication"
                  onPress={() => push('Medication_List')}
                />
              </LeftSide>
            )}
            <RightSide>
              <ConfirmButton
                fullwidth
                title="Record irrigation"
                onPress={() => push('TransanalIrrigations_RecordIrrigation')}
              />
            </RightSide>
          </AdjacentButtonContainer>
        </Below>
      ) : (
        <Gone>Irrigations can no longer be recorded</Gone>
      )}
    </>
  );
}
