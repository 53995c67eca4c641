import { getProgrammeStatus } from '@ql/domain/programmes';
import { followedProgrammeSelector } from '@ql/state/programmes';
import type { RootState } from '@ql/state/store';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ColorValue } from 'react-native';
import { useSelector } from 'react-redux';

import { routing, type ScreenProps } from '../navigation';
import { Menu, NavHeaderMoreMenuButton } from '../widgets';
import { programmesHelpId } from './help';

const about = { id: 'ViewFindOutMore', title: 'About programmes' } as const;

const whileStarted = [
  about,
  { id: 'ViewAbandonConfirmation', title: 'Abandon programme', destructive: true },
] as const;

interface MoreMenuInputs extends ScreenProps<'Programmes_ViewActive'> {
  readonly tintColor: ColorValue | undefined;
}

function MoreMenu({ navigation, route, tintColor }: MoreMenuInputs) {
  const { id } = route.params;
  const programme = useSelector((state: RootState) => followedProgrammeSelector(state, id));
  if (!programme) return null;

  const { push } = routing(navigation);
  const actions = {
    ViewFindOutMore: () =>
      push('Common_InformationCard', { informationCardConfigId: programmesHelpId }),
    ViewAbandonConfirmation: () => push('Programmes_AbandonProgramme', { id: programme.id }),
  };
  return (
    <Menu
      actions={getProgrammeStatus(programme) === 'Started' ? whileStarted : [about]}
      onAction={(action) => actions[action]()}
    >
      {(open) => <NavHeaderMoreMenuButton tintColor={tintColor} onPress={open} />}
    </Menu>
  );
}

export const activeProgrammeOptions = (
  inputs: ScreenProps<'Programmes_ViewActive'>,
): NativeStackNavigationOptions => ({
  title: 'Active programme',
  headerRight: ({ tintColor }) => <MoreMenu {...inputs} tintColor={tintColor} />,
});
