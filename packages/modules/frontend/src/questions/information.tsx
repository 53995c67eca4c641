import { NotImplementedError } from '@ql/core/errors';
import type {
  InlineQuestionInformationViewProps,
  PagedQuestionInformationViewProps,
  QuestionInformationViewProps,
} from '@ql/domain/questions';
import { View } from 'react-native';

import { IconInfo } from '../drawings';
import { styled, useTheme } from '../theme';
import { hasLargeText, ThemedStyledText } from '../widgets';
import { PageLayout } from './page-layout';

const Body = styled(ThemedStyledText, {}, (_, { assessment, primitives }) => ({
  ...primitives.font.size.default,
  color: assessment.color,
}));

const Large = styled(Body, {}, (_, { primitives }) => primitives.font.size.large);

/** Further from the edges than an answer. */
const Inset = styled(
  View,
  { flexGrow: 1, justifyContent: 'center' },
  (_, { layout, primitives: { spacing } }) => ({
    paddingHorizontal: spacing.largest - layout.screenPadding,
    paddingVertical: spacing.largest - spacing.large,
  }),
);

const Title = styled(Large, {}, (_, { primitives }) => primitives.font.weight.bold);

export const isInlineQuestionInformationViewProps = (
  inputs: QuestionInformationViewProps,
): inputs is InlineQuestionInformationViewProps => inputs.displayMode === 'Inline';

function InlineQuestionInformationView({
  information: { title, subtitle, information },
  questionInformationLook,
}: InlineQuestionInformationViewProps) {
  const { text, layout, primitives } = useTheme();
  if (questionInformationLook) {
    throw new NotImplementedError(
      'questionInformationFrontendConfig not yet implemented for inline question information',
    );
  }
  if (subtitle !== undefined) {
    throw new NotImplementedError(
      'QuestionInformation.subtitle is not supported in the inlined view',
    );
  }
  return (
    <View
      style={{
        flexDirection: 'row',
        width: '100%',
        paddingHorizontal: layout.screenPadding,
        marginBottom: primitives.spacing.larger,
        gap: primitives.spacing.small,
      }}
    >
      <IconInfo width={40} height={40} fill={text.defaultColor} accessibilityLabel="Information" />
      <View style={{ flex: 1, gap: primitives.spacing.smallest }}>
        {title !== undefined && <Body>{title}</Body>}
        <Body>{information}</Body>
      </View>
    </View>
  );
}

function PagedQuestionInformationView(inputs: PagedQuestionInformationViewProps) {
  const { text, primitives } = useTheme();
  const { title, subtitle, information } = inputs.information;
  const {
    CustomView,
    questionInformationTextAlignment = 'center',
    showInformationIcon = true,
  } = inputs.questionInformationLook ?? {};
  const hasTitles = title !== undefined || subtitle !== undefined;
  const isBeside = !hasLargeText();
  return (
    <PageLayout
      heading={
        <View
          style={{
            flexDirection: isBeside ? 'row' : 'column',
            alignItems: hasTitles ? 'flex-start' : 'center',
            justifyContent: 'center',
            gap: primitives.spacing.default,
          }}
        >
          {showInformationIcon && (
            <IconInfo
              width={45}
              height={45}
              fill={text.defaultColor}
              accessibilityLabel="Information"
            />
          )}
          {hasTitles && (
            <View style={[isBeside && { flex: 1 }, { gap: primitives.spacing.small }]}>
              {title !== undefined && <Title>{title}</Title>}
              {subtitle !== undefined && <Large>{subtitle}</Large>}
            </View>
          )}
        </View>
      }
    >
      <Inset>
        {CustomView ? (
          <CustomView {...inputs} />
        ) : (
          <Large style={{ textAlign: questionInformationTextAlignment }}>{information}</Large>
        )}
      </Inset>
    </PageLayout>
  );
}

export const QuestionInformationView = (inputs: QuestionInformationViewProps) =>
  isInlineQuestionInformationViewProps(inputs) ? (
    <InlineQuestionInformationView {...inputs} />
  ) : (
    <PagedQuestionInformationView {...inputs} />
  );
