import { announceHomeNavigator } from '@ql/application/links';
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { useEffect, type ComponentType } from 'react';
import type { ColorValue } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import {
  IconHome,
  IconHomeStrong,
  IconLibrary,
  IconLibraryStrong,
  IconMyDuradu,
  IconMyDuraduStrong,
} from '../drawings';
import type { HomeRoutes, TabRoutes } from '../navigation';
import { ConnectedMyDuraduScreen, MyDuraduScreenDefaultTitle } from '../patient-plan';
import { quenlowBrandColors, QLThemePrimitives } from '../theme';
import { ConnectedTodayScreen, createTodayScreenDefaultNavigationOptions } from '../today';
import { UsePreventRemoveGroupDefaultNavigationOptions } from './guarded-screens';
import { guardedStack, mainStack } from './main-stack';
import { pending, type ScreenRow } from './screen-table';
import { inBoundary } from './screen-boundary';
import { createStack, QuenlowSharedStackNavigationOptions } from './stack';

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
        screen: () => ConnectedTodayScreen,
        options: (inputs) => createTodayScreenDefaultNavigationOptions(inputs),
      },
    },
    Icon: IconHome,
    FocusedIcon: IconHomeStrong,
  },
  MyDuraduTab: {
    label: 'My health',
    home: {
      User_MyDuradu: {
        screen: () => ConnectedMyDuraduScreen,
        options: () => ({ title: MyDuraduScreenDefaultTitle }),
      },
    },
    Icon: IconMyDuradu,
    FocusedIcon: IconMyDuraduStrong,
  },
  LibraryTab: {
    label: 'Library',
    home: { Content_ViewLibrary: pending('Library') },
    Icon: IconLibrary,
    FocusedIcon: IconLibraryStrong,
  },
};

/** Each tab has its own history, in which every screen of the main stack can be opened. */
function createTabStack({ home }: Tab) {
  const { Navigator, Group, screens } = createStack();
  return function TabStack() {
    return (
      <Navigator screenOptions={QuenlowSharedStackNavigationOptions} screenLayout={inBoundary}>
        {screens(home)}
        <Group screenOptions={{ animation: 'slide_from_right' }}>
          {screens(mainStack)}
          <Group screenOptions={UsePreventRemoveGroupDefaultNavigationOptions}>
            {screens(guardedStack)}
          </Group>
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

const { font, spacing } = QLThemePrimitives;

export function MainTabNavigator() {
  const { bottom } = useSafeAreaInsets();
  useEffect(announceHomeNavigator, []);
  return (
    <Tabs.Navigator
      screenLayout={inBoundary}
      screenOptions={{
        headerShown: false,
        tabBarActiveTintColor: quenlowBrandColors.purple,
        tabBarInactiveTintColor: quenlowBrandColors.darkGrey,
        tabBarHideOnKeyboard: true,
        // The bar has one height for all text sizes.
        tabBarAllowFontScaling: false,
        tabBarStyle: {
          backgroundColor: 'white',
          height: 65 + bottom,
          borderTopWidth: 1,
          borderTopColor: quenlowBrandColors.lightGrey,
        },
        tabBarLabelStyle: { fontSize: font.size.small.fontSize },
        tabBarItemStyle: { paddingVertical: spacing.smaller },
      }}
    >
      {tabScreens}
    </Tabs.Navigator>
  );
}
