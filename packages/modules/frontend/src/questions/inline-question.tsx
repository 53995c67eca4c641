import type { Picture, QuestionLook } from '@ql/domain/questions';
import { memo, useState } from 'react';
import { View } from 'react-native';

import { styled, useTheme } from '../theme';
import {
  defaultLayoutAnimation,
  Text,
  ThemedPressable,
  ThemedStyledText,
  useRoom,
} from '../widgets';
import { QuestionAnswer, type QuestionAnswerProps } from './answer';

interface QuestionViewInlineProps extends Omit<
  QuestionAnswerProps,
  'displayMode' | 'setScrollingEnabled'
> {
  readonly questionLook?: QuestionLook | undefined;
  readonly setCanScrollParentContainer?: (enabled: boolean) => void;
}

const QuestionTextInline = styled(
  ThemedStyledText,
  { flex: 1 },
  (_, { assessment, primitives }) => ({
    ...primitives.font.size.large,
    color: assessment.inlineQuestionTextColor,
  }),
);

const HelpText = styled(
  ThemedStyledText,
  {},
  (_, { assessment: { help }, text, primitives: { spacing } }) => ({
    ...help.fontSize,
    color: text.defaultColor,
    paddingBottom: spacing.default,
  }),
);

interface HelpIconProps {
  readonly Icon: Picture;
  readonly helpText: string | undefined;
  readonly isShown: boolean;
  readonly onPress: () => void;
}

/** Keeps its place without a help text too, so that the questions of a form line up. */
function HelpIcon({ Icon, helpText, isShown, onPress }: HelpIconProps) {
  const { fontSize, lineHeight } = useTheme().primitives.font.size.large;
  return (
    <View style={{ width: fontSize, height: lineHeight, justifyContent: 'center' }}>
      {helpText !== undefined && (
        <ThemedPressable
          accessibilityLabel="Help"
          aria-expanded={isShown}
          onPress={onPress}
          hitSlop={(44 - fontSize) / 2}
        >
          <Icon width={fontSize} height={fontSize} />
        </ThemedPressable>
      )}
    </View>
  );
}

function Badge({ text, color, backgroundColor }: NonNullable<QuestionLook['questionBadge']>) {
  const { font, corners, spacing } = useTheme().primitives;
  return (
    <View
      style={{ backgroundColor, borderRadius: corners.largest, paddingHorizontal: spacing.small }}
    >
      <Text style={[font.size.small, { color }]}>{text}</Text>
    </View>
  );
}

/** One question of a form. Drawn again only for its own answer. */
export const QuestionViewInline = memo(function QuestionViewInline({
  questionLook: look = {},
  setCanScrollParentContainer,
  ...answer
}: QuestionViewInlineProps) {
  const { layout, primitives } = useTheme();
  const { spacing } = primitives;
  const { isNarrow } = useRoom();
  const { text, helpText } = answer.question;
  const { IconHelpTextHideAndReveal: HelpPicture, questionAndResponseInline: isOneRow } = look;
  const [isHelpShown, setHelpShown] = useState(!HelpPicture);
  // Where lines are short, a field needs the whole width for itself and its unit.
  const isHalf = answer.responseLook?.columnLayout === 'double' && !isNarrow;

  const question = (
    <View
      style={{
        flexDirection: 'row',
        gap: spacing.small,
        marginBottom: isOneRow ? 0 : spacing.small,
      }}
    >
      {HelpPicture && (
        <HelpIcon
          Icon={HelpPicture}
          helpText={helpText}
          isShown={isHelpShown}
          onPress={() => {
            defaultLayoutAnimation();
            setHelpShown(!isHelpShown);
          }}
        />
      )}
      <QuestionTextInline>{text}</QuestionTextInline>
      {look.questionBadge && <Badge {...look.questionBadge} />}
    </View>
  );
  const help = isHelpShown && helpText !== undefined && <HelpText>{helpText}</HelpText>;
  const response = (
    <QuestionAnswer
      {...answer}
      displayMode="Inline"
      setScrollingEnabled={setCanScrollParentContainer}
    />
  );

  return (
    <View
      style={[
        {
          width: isHalf ? '50%' : '100%',
          paddingHorizontal: layout.screenPadding,
          marginBottom: spacing.larger,
        },
        look.layoutWrapperStyle,
      ]}
    >
      {isOneRow ? (
        <>
          <View style={{ flexDirection: 'row', alignItems: 'center' }}>
            <View style={{ width: '60%' }}>{question}</View>
            <View style={{ width: '40%' }}>{response}</View>
          </View>
          {help}
        </>
      ) : (
        <>
          {question}
          {help}
          {response}
        </>
      )}
    </View>
  );
});
