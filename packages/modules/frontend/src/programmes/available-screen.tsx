import { availableProgrammePlansSelector, programmesActions } from '@ql/state/programmes';
import { useEffect, useState } from 'react';
import { View } from 'react-native';

import type { ScreenProps } from '../navigation';
import { styled, useTheme } from '../theme';
import { Background, ConfirmButton, ScrollViewWithFade, useRecord, useRequest } from '../widgets';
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
  if (!plan) return null;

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
