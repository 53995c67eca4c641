import type { LocalDateTime } from '@ql/core/dates';
import { formatTime } from '@ql/core/formatting';
import type { QuestionResponse } from '@ql/domain/questions';
import { device } from '@ql/platform/device';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { answerWords } from '../questions';
import { styled, useTheme } from '../theme';
import { Bold, Row, Text, ThemedPressable } from '../widgets';
import { FilledEntryIcon } from './entry-icon';
import { captionOf, type EntryLook } from './registry';

const Header = styled(View, {
  minHeight: 45,
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'space-between',
});

const Time = styled(Text, {}, (_, { primitives }) => primitives.font.size.large);

const Amend = styled(ThemedPressable, { minHeight: 45, minWidth: 45, justifyContent: 'center' });

const Panel = styled(View, {}, (_, { primitives: { colors, corners, spacing } }) => ({
  gap: spacing.default,
  padding: spacing.default,
  marginBottom: spacing.default,
  borderRadius: corners.default,
  backgroundColor: colors.grey.lightest,
}));

const Label = styled(Bold, { flexShrink: 1 }, (_, { primitives }) => primitives.font.size.default);

interface SignedPanelInputs {
  readonly icon: ReactNode;
  readonly label: string | undefined;
  readonly children?: ReactNode;
}

/** One thing of a day. Without a label it has no sign either. */
export const SignedPanel = ({ icon, label, children }: SignedPanelInputs) => (
  <Panel>
    {label !== undefined && (
      <Row gap="small">
        {icon}
        <Label>{label}</Label>
      </Row>
    )}
    {children}
  </Panel>
);

const Answers = styled(View, { flexDirection: 'row', flexWrap: 'wrap' }, (_, { primitives }) => ({
  gap: primitives.spacing.default,
}));

const Caption = styled(Text, {}, (_, { diaries, primitives }) => ({
  ...primitives.font.size.small,
  color: diaries.entryLabelColor,
}));

const Words = styled(Text, {}, (_, { primitives }) => primitives.font.size.default);

interface GivenAnswerInputs {
  readonly look: EntryLook;
  readonly response: QuestionResponse;
}

/** Short answers share a row, as long as it has room for two. */
function EntryAnswer({ look, response }: GivenAnswerInputs) {
  const { question } = response;
  const caption = captionOf(look, question);
  const answerLook = look.questionResponseCustomisations?.looks?.get(question.identifier);
  const isLong = question.kind === 'plainText';
  return (
    <View
      style={{
        flexGrow: 1,
        flexBasis: isLong ? '100%' : '40%',
        minWidth: isLong ? undefined : 110 * device.fontScale(),
      }}
    >
      {caption !== '' && <Caption>{caption}</Caption>}
      <Words>{answerWords(response, answerLook).join('\n')}</Words>
    </View>
  );
}

interface EntryCardInputs {
  readonly look: EntryLook;
  readonly when?: LocalDateTime | undefined;
  /** In order of display. */
  readonly answers: readonly QuestionResponse[];
  /** Without it the entry can't be amended. */
  readonly onAmend?: (() => void) | undefined;
  /** Between the label and the answers. */
  readonly above?: ReactNode;
  /** Under the answers. */
  readonly below?: ReactNode;
}

/** What the patient has recorded at one time. */
export function EntryCard({ look, when, answers, onAmend, above, below }: EntryCardInputs) {
  const { name, Icon, iconTheme, label } = look;
  const { filledEntryIconThemes } = useTheme().diaries;
  return (
    <View>
      <Header>
        <Time>{when && formatTime(when, 'HH:mm')}</Time>
        {onAmend && (
          <Amend
            accessibilityLabel={`Amend, ${name}`}
            accessibilityHint={`Amend the diary entry ${name}`}
            borderless
            onPress={onAmend}
          >
            <Words>Amend</Words>
          </Amend>
        )}
      </Header>
      <SignedPanel
        label={label}
        icon={
          iconTheme ? (
            <FilledEntryIcon
              Icon={Icon}
              size="Large"
              background={filledEntryIconThemes[iconTheme]}
            />
          ) : (
            <Icon width={25} height={25} fill="black" />
          )
        }
      >
        {above}
        {answers.length > 0 && (
          <Answers>
            {answers.map((response) => (
              <EntryAnswer key={response.question.identifier} look={look} response={response} />
            ))}
          </Answers>
        )}
        {below}
      </SignedPanel>
    </View>
  );
}
