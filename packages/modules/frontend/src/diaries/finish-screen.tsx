import { isFinishedDiary, type Diary } from '@ql/domain/diaries';
import { diariesActions, diaryByIdSelector } from '@ql/state/diaries';
import { useState } from 'react';
import { View } from 'react-native';

import { routing, type ScreenProps } from '../navigation';
import { styled } from '../theme';
import {
  CriticalButton,
  ModalSafeAreaSpacer,
  ScrollViewWithFade,
  ThemedStyledText,
  useRecord,
  useRequest,
} from '../widgets';
import { isStandalone } from './standalone';

const Page = styled(
  View,
  { flexGrow: 1, justifyContent: 'space-between' },
  (_, { layout, primitives: { spacing } }) => ({
    gap: spacing.large,
    paddingTop: spacing.default,
    paddingHorizontal: layout.screenPadding,
  }),
);

const Explanation = styled(
  ThemedStyledText,
  { textAlign: 'center' },
  (_, { text, primitives }) => ({ ...primitives.font.size.large, color: text.defaultColor }),
);

function FinishDiary({ diary, onDone }: { readonly diary: Diary; readonly onDone: () => void }) {
  const finish = useRequest(diariesActions.finishDiary);
  const [isBusy, setBusy] = useState(false);
  const press = async () => {
    setBusy(true);
    if (await finish(diary)) onDone();
    else setBusy(false);
  };
  const meaning = isStandalone() ? '' : ', and it is ready to be shared with your clinic';
  return (
    <Page>
      <Explanation>
        {`<b>Finishing your ${diary.type.name.toLowerCase()} indicates you will not add any further entries${meaning}.</b>\n\nA finished diary can still be printed.`}
      </Explanation>
      <CriticalButton
        title={isStandalone() ? 'Finish' : 'Finish and share'}
        isProcessing={isBusy}
        disabled={isFinishedDiary(diary)}
        onPress={() => void press()}
      />
    </Page>
  );
}

/** What finishing means. Once that is done the text stays until the screen has gone. */
export function FinishDiaryScreen({ navigation, route }: ScreenProps<'Diaries_FinishDiary'>) {
  const { id } = route.params;
  const diary = useRecord(
    (state) => diaryByIdSelector(state, id),
    `No diary was found with id ${id}`,
  );
  return (
    diary && (
      <ScrollViewWithFade contentContainerStyle={{ flexGrow: 1 }}>
        <FinishDiary diary={diary} onDone={() => routing(navigation).goBack()} />
        <ModalSafeAreaSpacer />
      </ScrollViewWithFade>
    )
  );
}
