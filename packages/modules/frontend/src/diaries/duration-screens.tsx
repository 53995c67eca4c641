import { diaryType } from '@ql/domain/diaries';
import { activeDiaryByIdSelector, diariesActions } from '@ql/state/diaries';

import { routing, type ScreenProps } from '../navigation';
import { useRecord, useRequest } from '../widgets';
import { DurationForm } from './duration-form';

/** Starts a diary. What opens it closes this screen. */
export function SetDurationScreen({ route }: ScreenProps<'Diaries_SetTargetDuration'>) {
  const { diaryTypeKey, startNavigationActionType } = route.params;
  const type = diaryType(diaryTypeKey);
  const start = useRequest(diariesActions.startDiary);
  return (
    <DurationForm
      type={type}
      buttonTitle="Continue"
      save={(targetDuration) =>
        start({ diaryType: type, startNavigationActionType, targetDuration })
      }
    />
  );
}

export function AmendDurationScreen({
  navigation,
  route,
}: ScreenProps<'Diaries_AmendTargetDuration'>) {
  const { id } = route.params;
  const amend = useRequest(diariesActions.amendDiaryTargetDuration);
  const diary = useRecord(
    (state) => activeDiaryByIdSelector(state, id),
    `No active diary was found with id ${id}`,
  );
  return (
    diary && (
      <DurationForm
        type={diary.type}
        diary={diary}
        buttonTitle="Change duration"
        save={(newDuration) => amend({ diary, newDuration })}
        onDone={() => routing(navigation).goBack()}
      />
    )
  );
}
