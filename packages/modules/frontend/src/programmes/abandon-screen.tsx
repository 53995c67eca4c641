import { getProgrammeStatus, ProgrammeAbandonmentReason } from '@ql/domain/programmes';
import {
  answerTo,
  createChoicesFromTsEnum,
  createQuestionMapEntry,
  createValidator,
  MultipleChoiceQuestion,
  unanswered,
} from '@ql/domain/questions';
import { programmesActions } from '@ql/state/programmes';

import { routing, type ScreenProps } from '../navigation';
import { DefaultCompletableInlineQuestionsView, MultipleChoiceLook } from '../questions';
import { styled } from '../theme';
import { Bold, ModalSafeAreaSpacer, ScrollViewWithFade, Text, useRequest } from '../widgets';
import { ProgrammeEnded, useOpenedProgramme } from './opened-programme';

const REASON = 'ProgrammeAbandonmentQuestionIdentifier';

const reasonQuestion = new MultipleChoiceQuestion(
  REASON,
  'Reason for abandoning programme',
  createChoicesFromTsEnum(ProgrammeAbandonmentReason),
);

const form = {
  questions: {
    questionsAndInformation: new Map([createQuestionMapEntry(reasonQuestion)]),
  },
  questionResponsesValidator: createValidator((responses) =>
    unanswered(responses, [[REASON, 'Please choose the reason you want to abandon the programme']]),
  ),
  questionResponseCustomisations: {
    looks: new Map([[REASON, new MultipleChoiceLook('DropDown')]]),
  },
};

const Paragraph = styled(Text, { textAlign: 'center' }, (_, { layout, text, primitives }) => ({
  ...primitives.font.size.large,
  color: text.defaultColor,
  marginVertical: primitives.spacing.default,
  marginHorizontal: layout.screenPadding,
}));

/** Asks why the patient gives up, which ends the programme. */
export function AbandonProgrammeScreen({
  navigation,
  route,
}: ScreenProps<'Programmes_AbandonProgramme'>) {
  const abandon = useRequest(programmesActions.abandon);
  const programme = useOpenedProgramme(route.params.id);
  if (!programme || getProgrammeStatus(programme) !== 'Started') return <ProgrammeEnded />;
  return (
    <ScrollViewWithFade>
      <Paragraph>
        <Bold>
          Abandoning a programme resets your progress. You can restart an abandoned programme from
          the beginning at any time.
        </Bold>
      </Paragraph>
      <Paragraph>
        If you do wish to abandon your programme please spend a few moments letting us know why you
        chose to do so.
      </Paragraph>
      <DefaultCompletableInlineQuestionsView
        {...form}
        completeButtonLabel="Abandon"
        onComplete={async (responses, cancel) => {
          const reason = answerTo(responses, reasonQuestion);
          // The programme's own screen lies below this one.
          if (reason && (await abandon({ programme, reason }))) routing(navigation).pop(2);
          else cancel();
        }}
      />
      <ModalSafeAreaSpacer />
    </ScrollViewWithFade>
  );
}
