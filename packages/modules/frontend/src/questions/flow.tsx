import { isQuestion, type QuestionFlowViewProps, type QuestionSetItem } from '@ql/domain/questions';
import { alert } from '@ql/platform/dialogs';
import { useMemo, useRef, useState } from 'react';
import { Keyboard, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { IconArrowBulletNext, IconArrowBulletPrevious } from '../drawings';
import { styled, useTheme } from '../theme';
import {
  AboveKeyboard,
  ConfirmButton,
  NavButton,
  PagedList,
  ThemedPressable,
  type PagedListHandle,
} from '../widgets';
import { ConfirmationPage } from './confirmation-page';
import { QuestionInformationView } from './information';
import { PageIndicator } from './page-indicator';
import { questionsAndInformationAsMemoizedArray } from './question-items';
import { QuestionViewPaged } from './question-page';

const CONFIRMATION = 'confirmation';
type FlowPage = QuestionSetItem | typeof CONFIRMATION;

const keyOf = (page: FlowPage) => (page === CONFIRMATION ? page : page.identifier);

const FooterRow = styled(
  View,
  {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 70,
    borderTopWidth: 1,
  },
  (_, { assessment, primitives }) => ({
    borderTopColor: primitives.colors.grey.light,
    backgroundColor: assessment.footerBackgroundColor,
  }),
);

const arrows = {
  Previous: IconArrowBulletPrevious,
  Next: IconArrowBulletNext,
};

interface ArrowProps {
  readonly name: keyof typeof arrows;
  readonly isOffered: boolean;
  readonly onPress: () => void;
}

function Arrow({ name, isOffered, onPress }: ArrowProps) {
  const { footerButtonTint } = useTheme().assessment;
  const Icon = arrows[name];
  return (
    <View style={{ width: 65 }}>
      {isOffered && (
        <ThemedPressable
          accessibilityLabel={name}
          onPress={onPress}
          borderless
          style={{ height: 65, alignItems: 'center', justifyContent: 'center' }}
        >
          <Icon width={30} height={30} fill={footerButtonTint} />
        </ThemedPressable>
      )}
    </View>
  );
}

/** Asks one question on each page; the last page shows what is missing. */
export function QuestionFlowView({
  questions,
  responses,
  respond,
  removeResponse,
  isCompletable,
  errors,
  onComplete,
  questionResponseCustomisations,
  questionInformationCustomisations,
}: QuestionFlowViewProps) {
  const { assessment } = useTheme();
  const list = useRef<PagedListHandle>(null);
  const [page, setPage] = useState(0);
  const [canSwipe, setCanSwipe] = useState(true);
  const [isCompleted, setCompleted] = useState(false);
  const items = questionsAndInformationAsMemoizedArray(questions);
  const pages = useMemo((): readonly FlowPage[] => [...items, CONFIRMATION], [items]);
  const isLast = page === items.length;
  const showPage = (index: number) => list.current?.scrollToPage(index);

  const complete = () => {
    if (!isCompletable) {
      void alert('Incomplete', 'Questionnaire is not yet complete', [
        { title: 'Ok', style: 'cancel' },
      ]);
      return;
    }
    setCompleted(true);
    onComplete(() => setCompleted(false));
  };

  const renderPage = (item: FlowPage, index: number) => {
    if (item === CONFIRMATION) {
      return <ConfirmationPage {...{ items, isCompletable, errors, showPage }} />;
    }
    const { identifier } = item;
    if (!isQuestion(item)) {
      return (
        <QuestionInformationView
          displayMode="Paged"
          information={item}
          questionInformationLook={questionInformationCustomisations?.looks?.get(identifier)}
          moveToNextPage={() => showPage(index + 1)}
        />
      );
    }
    return (
      <QuestionViewPaged
        question={item}
        response={responses.get(identifier)}
        respond={respond}
        removeResponse={removeResponse}
        setCanSwipeBetweenQuestions={setCanSwipe}
        CustomQuestionResponseView={questionResponseCustomisations?.customViews?.get(identifier)}
        responseLook={questionResponseCustomisations?.looks?.get(identifier)}
      />
    );
  };

  const CompleteButton = errors.size > 0 ? NavButton : ConfirmButton;

  return (
    <View style={{ flex: 1 }}>
      <AboveKeyboard>
        <View style={{ flex: 1, backgroundColor: assessment.responseBackground }}>
          <PagedList
            ref={list}
            items={pages}
            keyOf={keyOf}
            renderItem={renderPage}
            visiblePercent={95}
            onPage={(index) => {
              setPage(index);
              Keyboard.dismiss();
            }}
            scrollEnabled={canSwipe}
          />
        </View>
        <FooterRow>
          <Arrow name="Previous" isOffered={page > 0} onPress={() => showPage(page - 1)} />
          {isLast ? (
            <CompleteButton title="Complete" isProcessing={isCompleted} onPress={complete} />
          ) : (
            <PageIndicator page={page + 1} total={items.length} />
          )}
          <Arrow name="Next" isOffered={!isLast} onPress={() => showPage(page + 1)} />
        </FooterRow>
      </AboveKeyboard>
      <SafeAreaView edges={['bottom']} style={{ backgroundColor: 'white' }} />
    </View>
  );
}
