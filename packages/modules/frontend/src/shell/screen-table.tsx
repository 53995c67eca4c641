import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';

import { routing, type Routes, type ScreenProps } from '../navigation';
import { Background, BodyText, WhiteNavButton } from '../widgets';

/** Functions, so that a screen's module runs when the screen is first opened. */
export interface ScreenRow<Name extends keyof Routes> {
  readonly screen: () => ComponentType<ScreenProps<Name>>;
  readonly title?: string;
  /** In place of the title, where a header shows more. */
  options?(inputs: ScreenProps<Name>): NativeStackNavigationOptions;
}

export type ScreenTable<Names extends keyof Routes> = {
  readonly [Name in Names]: ScreenRow<Name>;
};

function PendingScreen({ navigation }: { readonly navigation: NavigationProp<ParamListBase> }) {
  return (
    <Background>
      <BodyText style={{ padding: 40 }}>This part of the app is not available yet.</BodyText>
      {navigation.canGoBack() && (
        <WhiteNavButton title="Go back" onPress={() => routing(navigation).goBack()} />
      )}
    </Background>
  );
}

/** The row of a screen that this build lacks. */
export const pending = (title: string) => ({ screen: () => PendingScreen, title });
