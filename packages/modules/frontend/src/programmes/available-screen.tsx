import {
  availableProgrammePlansSelector,
  programmesActions,
  startedProgrammesSelector,
} from '@ql/state/programmes';
import type { RootState } from '@ql/state/store';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { View } from 'react-native';
import { useSelector } from 'react-redux';

import { IconProgrammes } from '../drawings';
import { routing, type ScreenProps } from '../navigation';
import { styled, useTheme } from '../theme';
import {
  Background,
  ConfirmButton,
  Gone,
  ScrollViewWithFade,
  useRecord,
  useRequest,
} from '../widgets';
import { ProgrammeDescription } from './description';

const StartBox = styled(View, {}, (_, { primitives }) => ({
  padding: primitives.spacing.largest,
}));

/** What a course is about, before the patient starts it. */
export function AvailableProgrammeScreen({
  navigation,
  route,
}: ScreenProps<'Programmes_ViewAvailable'>) {
  const { id } = route.params;
  const { activeProgrammesBackgroundColor } = useTheme().programmes;
  const start = useRequest(programmesActions.start);
  const [isStarting, setStarting] = useState(false);
  const plan = useRecord(
    (state) => availableProgrammePlansSelector(state).find((each) => each.id === id),
    `No programme found with id ${id}`,
  );
  const name = plan?.name;
  useEffect(() => {
    if (name !== undefined) navigation.setOptions({ title: name });
  }, [navigation, name]);
  const runningId = useSelector(
    (state: RootState) =>
      startedProgrammesSelector(state).find((programme) => programme.plan.id === id)?.id,
  );
  // It was started in another tab.
  useFocusEffect(
    useCallback(() => {
      if (runningId) routing(navigation).replace('Programmes_ViewActive', { id: runningId });
    }, [navigation, runningId]),
  );
  if (!plan) {
    return <Gone Icon={IconProgrammes}>This programme is no longer available</Gone>;
  }

  // The started programme takes the place of this screen.
  const press = async () => {
    setStarting(true);
    if (!(await start(plan))) setStarting(false);
  };
  return (
    <Background backgroundColor={activeProgrammesBackgroundColor}>
      <ScrollViewWithFade contentContainerStyle={{ flexGrow: 1 }}>
        <View style={{ flexGrow: 1 }}>
          <ProgrammeDescription plan={plan} />
        </View>
        <StartBox>
          <ConfirmButton
            title="Start programme"
            isProcessing={isStarting}
            onPress={() => void press()}
          />
        </StartBox>
      </ScrollViewWithFade>
    </Background>
  );
}
