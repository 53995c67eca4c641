import {
  onlyQuestions,
  type AnyQuestion,
  type QuestionFlowViewProps,
  type QuestionResponse,
} from '@ql/domain/questions';
import { PageLayout, QuestionAnswer, QuestionTextPaged } from '@ql/frontend/questions';
import { styled, useTheme } from '@ql/frontend/theme';
import {
  AdjacentButtonContainer,
  ConfirmButton,
  LeftSide,
  RightSide,
  WhiteNavButton,
} from '@ql/frontend/widgets';
import { alert } from '@ql/platform/dialogs';
import { useState } from 'react';
import { Modal, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { WordPill } from './word-pill';

interface SheetProps extends Pick<QuestionFlowViewProps, 'respond' | 'removeResponse'> {
  readonly question: AnyQuestion;
  readonly response: QuestionResponse | undefined;
  readonly onClose: () => void;
}

function Sheet({ question, response, respond, removeResponse, onClose }: SheetProps) {
  const { layout, navigationTheme } = useTheme();
  const [chosen, choose] = useState<QuestionResponse>();
  const [canScroll, setCanScroll] = useState(true);
  const shown = chosen ?? response;

  const clear = () => {
    choose(undefined);
    if (response) removeResponse(response);
  };

  const confirm = () => {
    if (chosen) respond(chosen);
    onClose();
  };

  return (
    <SafeAreaView style={{ flex: 1, backgroundColor: navigationTheme.colors.background }}>
      <PageLayout
        scrollEnabled={canScroll}
        heading={
          <QuestionTextPaged>{`How <b>${question.text}</b> do you feel?`}</QuestionTextPaged>
        }
      >
        <QuestionAnswer
          question={question}
          response={shown}
          respond={choose}
          removeResponse={clear}
          displayMode="Paged"
          setScrollingEnabled={setCanScroll}
        />
      </PageLayout>
      <AdjacentButtonContainer style={{ padding: layout.screenPadding }}>
        <LeftSide style={{ opacity: shown ? 1 : 0.5 }}>
          <WhiteNavButton title="Clear" onPress={clear} fullwidth />
        </LeftSide>
        <RightSide>
          <ConfirmButton
            title="Done"
            accessibilityHint="Confirm answer"
            onPress={confirm}
            fullwidth
          />
        </RightSide>
      </AdjacentButtonContainer>
    </SafeAreaView>
  );
}

const ratingOf = (response: QuestionResponse | undefined) =>
  typeof response?.value === 'number' ? response.value : undefined;

const Pills = styled(
  View,
  { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  (_, { primitives }) => ({
    marginTop: primitives.spacing.large,
    rowGap: primitives.spacing.default,
  }),
);

const Footer = styled(
  SafeAreaView,
  { minHeight: 70, justifyContent: 'center' },
  (_, { assessment }) => ({ backgroundColor: assessment.footerBackgroundColor }),
);

/** Offers words for what the patient feels; those that fit are rated one by one. */
export function AttitudinalAssessmentView({
  questions,
  responses,
  respond,
  removeResponse,
  isCompletable,
  errors,
  onComplete,
}: QuestionFlowViewProps) {
  const [open, setOpen] = useState<AnyQuestion>();
  const [isCompleted, setCompleted] = useState(false);

  const complete = () => {
    if (isCompletable) {
      setCompleted(true);
      onComplete(() => setCompleted(false));
    } else {
      const message = `Questionnaire is not yet complete. \n\n${[...errors.values()].join('\n')}`;
      void alert('Incomplete', message, [{ title: 'Ok', style: 'cancel' }]);
    }
  };

  return (
    <View style={{ flex: 1 }}>
      <PageLayout
        heading={
          <QuestionTextPaged>
            Which of these words describe how you feel about your health condition at the moment?
          </QuestionTextPaged>
        }
      >
        <QuestionTextPaged>Please choose every word that fits.</QuestionTextPaged>
        <Pills>
          {onlyQuestions(questions).map((question) => (
            <WordPill
              key={question.identifier}
              question={question}
              rating={ratingOf(responses.get(question.identifier))}
              onPress={() => setOpen(question)}
            />
          ))}
        </Pills>
      </PageLayout>
      <Footer edges={['bottom']}>
        <ConfirmButton
          title="Complete"
          accessibilityHint="Complete questionnaire"
          isProcessing={isCompleted}
          onPress={complete}
        />
      </Footer>
      <Modal
        visible={open !== undefined}
        animationType="slide"
        onRequestClose={() => setOpen(undefined)}
      >
        {open && (
          <Sheet
            question={open}
            response={responses.get(open.identifier)}
            respond={respond}
            removeResponse={removeResponse}
            onClose={() => setOpen(undefined)}
          />
        )}
      </Modal>
    </View>
  );
}
