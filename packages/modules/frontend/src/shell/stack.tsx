import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import { Platform } from 'react-native';

import { ScreenTitle } from '../widgets';
import { backArrow } from './back-arrow';

/** Phones lay out headers and draw the arrow themselves. */
const browserHeader = {
  ...backArrow,
  // A long title ends before the buttons, however wide they are.
  headerTitleContainerStyle: { flexShrink: 1 },
  headerRightContainerStyle: { minWidth: 'auto' },
};

/** What the screens of every stack start from. */
export const sharedScreenOptions: NativeStackNavigationOptions = {
  headerShown: true,
  headerShadowVisible: false,
  headerTintColor: '#000',
  headerTitle: ({ children }) => (children ? <ScreenTitle>{children}</ScreenTitle> : null),
  ...Platform.select<object>({ native: {}, default: browserHeader }),
  orientation: 'portrait_up',
};

interface AnyScreenRow {
  readonly screen: () => ComponentType;
  readonly title?: string;
  readonly options?: () => NativeStackNavigationOptions;
}

/** A navigator of its own, whose screens come from tables. */
export function createStack() {
  const { Navigator, Group, Screen } = createNativeStackNavigator();

  // The table's type has matched each screen with its route.
  const screens = (table: object) =>
    Object.entries(table as Readonly<Record<string, AnyScreenRow>>).map(
      ([name, { screen, title, options }]) => (
        <Screen key={name} name={name} getComponent={screen} options={options ?? { title }} />
      ),
    );

  return { Navigator, Group, screens };
}
