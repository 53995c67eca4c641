import type { Diary, DiaryEntry } from '@ql/domain/diaries';
import { appState } from '@ql/platform/app-state';
import { diariesActions, diaryByIdSelector } from '@ql/state/diaries';
import { quietly } from '@ql/state/kit';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { useDispatch } from 'react-redux';

import { routing, type ScreenProps } from '../navigation';
import { useRecord } from '../widgets';
import { diaryLook } from './registry';
import { StandardDiaryView } from './standard-view';

/** Tells that the patient looks at the diary: what lies below a form or in another tab isn't seen. */
function useViewed(diary: Diary) {
  const dispatch = useDispatch();
  const shown = useRef(diary);
  useEffect(() => {
    shown.current = diary;
  }, [diary]);
  useFocusEffect(
    useCallback(() => {
      const tell = () => void dispatch(quietly(diariesActions.diaryViewed.request(shown.current)));
      tell();
      return appState.onChange((isInFront) => {
        if (isInFront) tell();
      });
    }, [dispatch]),
  );
}

interface DiaryViewInputs extends Pick<ScreenProps<'Diaries_ViewDiary'>, 'navigation'> {
  readonly diary: Diary;
}

function DiaryView({ navigation, diary }: DiaryViewInputs) {
  const { id: diaryId, type } = diary;
  const { navigate, push } = routing(navigation);
  useEffect(() => navigation.setOptions({ title: type.name }), [navigation, type]);
  useViewed(diary);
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
  return diary && <DiaryView navigation={navigation} diary={diary} />;
}
