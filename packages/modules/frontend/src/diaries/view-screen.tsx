import type { Diary, DiaryEntry } from '@ql/domain/diaries';
import { diariesActions, diaryByIdSelector } from '@ql/state/diaries';
import { quietly } from '@ql/state/kit';
import { useCallback, useEffect } from 'react';
import { useDispatch } from 'react-redux';

import { IconDiaries } from '../drawings';
import { routing, useArrival, type ScreenProps } from '../navigation';
import { Gone, useRecord } from '../widgets';
import { diaryLook } from './registry';
import { StandardDiaryView } from './standard-view';

interface DiaryViewInputs extends Pick<ScreenProps<'Diaries_ViewDiary'>, 'navigation'> {
  readonly diary: Diary;
}

function DiaryView({ navigation, diary }: DiaryViewInputs) {
  const { id: diaryId, type } = diary;
  const dispatch = useDispatch();
  const { navigate, push } = routing(navigation);
  useEffect(() => navigation.setOptions({ title: type.name }), [navigation, type]);
  // What lies below a form or in another tab isn't seen.
  useArrival(() => void dispatch(quietly(diariesActions.diaryViewed.request(diary))));
  const amend = useCallback(
    ({ id: entryId }: DiaryEntry) =>
      routing(navigation).navigate('Diaries_AddAmendEntry', { formType: 'edit', entryId, diaryId }),
    [navigation, diaryId],
  );
  const { customUI: View = StandardDiaryView } = diaryLook(type);
  return (
    <View
      diary={diary}
      onPressAddEntry={({ key: entryTypeKey }) =>
        navigate('Diaries_AddAmendEntry', { formType: 'add', entryTypeKey, diaryId })
      }
      onPressEditEntry={amend}
      onPressFinishDiary={() => push('Diaries_FinishDiary', { id: diaryId })}
    />
  );
}

/** One diary, open or finished. */
export function ViewDiaryScreen({ navigation, route }: ScreenProps<'Diaries_ViewDiary'>) {
  const { id } = route.params;
  const diary = useRecord(
    (state) => diaryByIdSelector(state, id),
    `No active or completed diary was found with id ${id}`,
  );
  if (!diary) return <Gone Icon={IconDiaries}>This diary has been deleted</Gone>;
  return <DiaryView navigation={navigation} diary={diary} />;
}
