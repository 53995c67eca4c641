import { isFinishedDiary } from '@ql/domain/diaries';
import { diariesActions, diaryByIdSelector } from '@ql/state/diaries';
import type { RootState } from '@ql/state/store';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ColorValue } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { routing, type ScreenProps } from '../navigation';
import { Menu, NavHeaderMoreMenuButton } from '../widgets';
import { isDeletionConfirmed } from './delete-diary';

const print = { id: 'Print', title: 'Print diary' } as const;

const whileOpen = [
  { id: 'AmendDuration', title: 'Change diary duration' },
  { id: 'Abandon', title: 'Delete diary', destructive: true },
] as const;

interface MoreMenuInputs extends ScreenProps<'Diaries_ViewDiary'> {
  readonly tintColor: ColorValue | undefined;
}

function MoreMenu({ navigation, route, tintColor }: MoreMenuInputs) {
  const { id } = route.params;
  const dispatch = useDispatch();
  const diary = useSelector((state: RootState) => diaryByIdSelector(state, id));
  if (!diary) return null;

  const { goBack, push } = routing(navigation);
  const actions = {
    Print: () => dispatch(diariesActions.printDiary(diary)),
    AmendDuration: () => push('Diaries_AmendTargetDuration', { id }),
    async Abandon() {
      if (!(await isDeletionConfirmed())) return;
      goBack();
      dispatch(diariesActions.abandonDiary.request(diary));
    },
  };
  return (
    <Menu
      actions={isFinishedDiary(diary) ? [print] : [print, ...whileOpen]}
      onAction={(action) => void actions[action]()}
    >
      {(open) => <NavHeaderMoreMenuButton tintColor={tintColor} onPress={open} />}
    </Menu>
  );
}

export const viewDiaryOptions = (
  inputs: ScreenProps<'Diaries_ViewDiary'>,
): NativeStackNavigationOptions => ({
  title: 'Diary',
  headerRight: ({ tintColor }) => <MoreMenu {...inputs} tintColor={tintColor} />,
});
