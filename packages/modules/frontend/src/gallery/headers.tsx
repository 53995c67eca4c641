import { NavigationContainer } from '@react-navigation/native';
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { useState } from 'react';
import { View } from 'react-native';

import { IconEdit } from '../drawings';
import { sharedScreenOptions } from '../shell/stack';
import { useTheme } from '../theme';
import {
  BasicText,
  CarouselPagination,
  HeaderButtonHistory,
  HeaderButtonResults,
  Menu,
  modalOptions,
  NavButton,
  NavHeaderMoreMenuButton,
  NavigationHeaderButton,
} from '../widgets';
import { Example, Ground } from './section';

const { Navigator, Screen } = createNativeStackNavigator();

function MoreMenu({ onAction }: { onAction: (id: string) => void }) {
  const actions = [
    { id: 'print', title: 'Print diary' },
    { id: 'abandon', title: 'Abandon diary', destructive: true },
  ];
  return (
    <Menu title="Diary" actions={actions} onAction={onAction}>
      {(open) => <NavHeaderMoreMenuButton onPress={open} />}
    </Menu>
  );
}

function HeaderExample({ name, options }: { name: string; options: NativeStackNavigationOptions }) {
  const { navigationTheme } = useTheme();
  return (
    <Example name={name}>
      <View style={{ height: 110 }}>
        <NavigationContainer theme={navigationTheme} documentTitle={{ enabled: false }}>
          <Navigator screenOptions={sharedScreenOptions}>
            <Screen name="Screen" options={options}>
              {() => <BasicText style={{ padding: 15 }}>The screen</BasicText>}
            </Screen>
          </Navigator>
        </NavigationContainer>
      </View>
    </Example>
  );
}

function Pagination() {
  const { medication, informationScreen } = useTheme();
  const [page, setPage] = useState(3);
  return (
    <Example name="CarouselPagination, with few pages and with many">
      <CarouselPagination
        numberOfDots={4}
        activeDotIndex={page % 4}
        incompleteIndexes={[1, 3]}
        dotColor={medication.todayPaginationDotColor}
        inactiveDotColor={medication.todayPaginationInactiveDotColor}
      />
      <Ground>
        <CarouselPagination
          numberOfDots={40}
          activeDotIndex={page}
          dotColor={informationScreen.paginationActiveColor}
          inactiveDotColor={informationScreen.paginationInactiveDotColor}
        />
      </Ground>
      <NavButton title="Next page" onPress={() => setPage((page + 1) % 40)} />
    </Example>
  );
}

export function Headers() {
  const [chosen, setChosen] = useState('nothing yet');
  return (
    <>
      <HeaderExample
        name="ModalDefaultNavigationOptions"
        options={{ ...modalOptions, title: 'Send a message' }}
      />
      <HeaderExample
        name="HeaderButtonHistory"
        options={{
          title: 'Medication',
          headerRight: () => (
            <HeaderButtonHistory module="medication" navigateToHistoryScreen={() => {}} />
          ),
        }}
      />
      <HeaderExample
        name="HeaderButtonResults and a long title"
        options={{
          title: 'Questionnaires of your clinic and of its partners',
          headerRight: () => (
            <HeaderButtonResults module="assessments" navigateToHistoryScreen={() => {}} />
          ),
        }}
      />
      <HeaderExample
        name={`Menu on a NavHeaderMoreMenuButton, chosen: ${chosen}`}
        options={{ title: 'Diary', headerRight: () => <MoreMenu onAction={setChosen} /> }}
      />
      <HeaderExample
        name="NavigationHeaderButton without a label"
        options={{
          title: 'Goal progress',
          headerRight: () => (
            <NavigationHeaderButton icon={IconEdit} accessibilityLabel="Amend Goal" />
          ),
        }}
      />
      <Pagination />
    </>
  );
}
