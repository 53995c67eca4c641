import { useState, type ComponentProps } from 'react';

import { AboveKeyboard, ModalSafeAreaSpacer, ScrollViewWithFade } from '../widgets';
import { DefaultCompletableInlineQuestionsView } from './form';

type FormInputs = ComponentProps<typeof DefaultCompletableInlineQuestionsView>;

/** A sheet that asks some questions, all on one page. */
export function QuestionsFormPage(form: FormInputs) {
  const [canScroll, setCanScroll] = useState(true);
  return (
    <AboveKeyboard>
      <ScrollViewWithFade
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ flexGrow: 1 }}
        scrollEnabled={canScroll}
      >
        <DefaultCompletableInlineQuestionsView
          {...form}
          setCanScrollParentContainer={setCanScroll}
        />
        <ModalSafeAreaSpacer />
      </ScrollViewWithFade>
    </AboveKeyboard>
  );
}
