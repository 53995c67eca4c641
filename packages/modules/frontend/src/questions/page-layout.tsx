import type { ReactNode } from 'react';
import { View } from 'react-native';

import { styled } from '../theme';
import { ScrollViewWithFade, ThemedStyledText, useFocusOnArrival } from '../widgets';

const QuestionBox = styled(
  View,
  { minHeight: 115, justifyContent: 'center', borderBottomWidth: 1 },
  (_, { assessment, layout, primitives: { colors, spacing } }) => ({
    paddingHorizontal: layout.screenPadding,
    paddingVertical: spacing.small,
    borderBottomColor: colors.grey.light,
    backgroundColor: assessment.questionBackgroundColor,
  }),
);

const AnswerBox = styled(
  View,
  { flexGrow: 1, justifyContent: 'center' },
  (_, { layout, primitives }) => ({
    paddingHorizontal: layout.screenPadding,
    paddingVertical: primitives.spacing.large,
  }),
);

/** Gets the focus as soon as the patient is on the page. */
export function ReadFirst({ children }: { readonly children: ReactNode }) {
  const element = useFocusOnArrival();
  return (
    <View ref={element} accessible tabIndex={-1} style={{ outlineOffset: -3 }}>
      {children}
    </View>
  );
}

interface PageLayoutProps {
  readonly heading: ReactNode;
  readonly children: ReactNode;
  readonly scrollEnabled?: boolean;
}

/** One page of a question flow: what is asked above, and below it what there is to do. */
export function PageLayout({ heading, children, scrollEnabled = true }: PageLayoutProps) {
  return (
    <ScrollViewWithFade scrollEnabled={scrollEnabled} contentContainerStyle={{ flexGrow: 1 }}>
      <ReadFirst>
        <QuestionBox>{heading}</QuestionBox>
      </ReadFirst>
      <AnswerBox>{children}</AnswerBox>
    </ScrollViewWithFade>
  );
}

export const QuestionTextPaged = styled(
  ThemedStyledText,
  { textAlign: 'center' },
  (_, { assessment, primitives }) => ({
    ...primitives.font.size.large,
    color: assessment.color,
  }),
);
