import { announceHomeNavigator } from '@ql/application/links';
import {
  createBottomTabNavigator,
  type BottomTabNavigationProp,
} from '@react-navigation/bottom-tabs';
import { StackActions, type ParamListBase } from '@react-navigation/native';
import { useEffect, type ComponentType } from 'react';
import type { ColorValue } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { LibraryScreen } from '../content/library';
import {
  IconHome,
  IconHomeStrong,
  IconLibrary,
  IconLibraryStrong,
  IconMyHealth,
  IconMyHealthStrong,
} from '../drawings';
import type { HomeRoutes, TabRoutes } from '../navigation';
import { MyHealthScreen } from '../patient-plan';
import { brandColors, themePrimitives } from '../theme';
import { todayOptions, TodayScreen } from '../today';
import { backArrow } from './back-arrow';
import { guardedStack, mainStack } from './main-stack';
import type { ScreenRow } from './screen-table';
import { inBoundary } from './screen-boundary';
import { createStack, sharedScreenOptions } from './stack';
import { TabContent } from './tab-content';

interface IconProps {
  readonly fill: ColorValue;
  readonly width: number;
  readonly height: number;
}

interface Tab {
  readonly label: string;
  readonly home: { readonly [Name in keyof HomeRoutes]?: ScreenRow<Name> };
  readonly Icon: ComponentType<IconProps>;
  readonly FocusedIcon: ComponentType<IconProps>;
}

const tabs: Readonly<Record<keyof TabRoutes, Tab>> = {
  HomeTab: {
    label: 'Today',
    home: {
      Quenlow_Today: {
        screen: () => TodayScreen,
        options: (inputs) => todayOptions(inputs),
      },
    },
    Icon: IconHome,
    FocusedIcon: IconHomeStrong,
  },
  MyDuraduTab: {
    label: 'My health',
    home: {
      User_MyDuradu: { screen: () => MyHealthScreen, title: 'My health' },
    },
    Icon: IconMyHealth,
    FocusedIcon: IconMyHealthStrong,
  },
  LibraryTab: {
    label: 'Library',
    home: { Content_ViewLibrary: { screen: () => LibraryScreen, title: 'Library' } },
    Icon: IconLibrary,
    FocusedIcon: IconLibraryStrong,
  },
};

/** The system's own back button and gesture would take the screen away before it could ask. */
const guardedScreens = { ...backArrow, gestureEnabled: false };

/** Each tab has its own history, in which every screen of the main stack can be opened. */
function createTabStack({ home }: Tab) {
  const { Navigator, Group, screens } = createStack();
  return function TabStack() {
    return (
      <Navigator screenOptions={sharedScreenOptions} screenLayout={inBoundary}>
        {screens(home)}
        <Group screenOptions={{ animation: 'slide_from_right' }}>
          {screens(mainStack)}
          <Group screenOptions={guardedScreens}>{screens(guardedStack)}</Group>
        </Group>
      </Navigator>
    );
  };
}

const Tabs = createBottomTabNavigator();

const tabScreens = Object.entries(tabs).map(([name, tab]) => (
  <Tabs.Screen
    key={name}
    name={name}
    component={createTabStack(tab)}
    options={{
      title: tab.label,
      tabBarIcon: ({ focused, color, size }) => {
        const Icon = focused ? tab.FocusedIcon : tab.Icon;
        return <Icon fill={color} width={size} height={size} />;
      },
    }}
  />
));

/** By itself a stack would return a frame later, and close what was opened meanwhile. */
function returnAtOnce(navigation: BottomTabNavigationProp<ParamListBase>) {
  const { index, routes } = navigation.getState();
  const stack = routes[index]?.state;
  if (!navigation.isFocused() || !stack?.index) return;
  navigation.dispatch({ ...StackActions.popToTop(), target: stack.key });
}

const { font, spacing } = themePrimitives;

export function MainTabNavigator() {
  const { bottom } = useSafeAreaInsets();
  useEffect(announceHomeNavigator, []);
  return (
    <Tabs.Navigator
      screenLayout={(inputs) => <TabContent>{inBoundary(inputs)}</TabContent>}
      screenListeners={({ navigation }) => ({ tabPress: () => returnAtOnce(navigation) })}
      screenOptions={{
        headerShown: false,
        tabBarRepeatedPressBehavior: { popToTop: false },
        tabBarActiveTintColor: brandColors.purple,
        tabBarInactiveTintColor: brandColors.darkGrey,
        tabBarHideOnKeyboard: true,
        // The bar has one height for all text sizes.
        tabBarAllowFontScaling: false,
        tabBarStyle: {
          backgroundColor: 'white',
          height: 65 + bottom,
          borderTopWidth: 1,
          borderTopColor: brandColors.lightGrey,
        },
        tabBarLabelStyle: { fontSize: font.size.small.fontSize },
        tabBarItemStyle: { paddingVertical: spacing.smaller },
      }}
    >
      {tabScreens}
    </Tabs.Navigator>
  );
}
