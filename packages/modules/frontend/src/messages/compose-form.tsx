import type { FileUploadConfiguration, SharedFile } from '@ql/domain/files';
import { useRef, useState, type ReactNode } from 'react';
import { View } from 'react-native';

import { MaxCharsContainer, MaxCharsText } from '../questions/texts';
import { styled } from '../theme';
import {
  AboveKeyboard,
  AdjacentButtonContainer,
  CentredText,
  ConfirmButton,
  ErrorMessageContainer,
  ErrorMessageText,
  ExpandableContainer,
  FormLabel,
  LeftSide,
  ModalSafeAreaSpacer,
  RightSide,
  roomForFocusRing,
  ScrollView,
  ScrollViewWithFade,
  SheetAfterLoss,
  TextField,
  WhiteNavButton,
  type TextInput,
} from '../widgets';
import { AddFilesButton, AttachedFile } from './attached-files';
import type { WrittenMessage } from './draft';
import { PickImageMenu } from './pick-image-menu';
import { LONGEST_BODY, LONGEST_SUBJECT } from './reply-subject';

const Form = styled(View, { flexGrow: 1 }, (_, { layout, primitives: { spacing } }) => ({
  gap: spacing.default,
  paddingVertical: spacing.default,
  paddingHorizontal: layout.screenPadding,
}));

const Files = styled(ScrollView, {}, (_, { messages, primitives }) => ({
  backgroundColor: messages.attachmentsBackgroundColor,
  borderRadius: primitives.corners.default,
  padding: primitives.spacing.small,
}));

interface FieldInputs {
  readonly name: 'subject' | 'body';
  readonly label: string;
  readonly text: string;
  readonly longest: number;
  readonly error: string | undefined;
  readonly children: ReactNode;
}

/** A text field with its name, what is wrong with it, and the room that is left. */
const Field = ({ name, label, text, longest, error, children }: FieldInputs) => (
  <View>
    <FormLabel>{`${label} *`}</FormLabel>
    {children}
    {error && (
      <ErrorMessageContainer flatEdge="top" accessibilityLabel={`Error ${name}`}>
        <ErrorMessageText>{error}</ErrorMessageText>
      </ErrorMessageContainer>
    )}
    <MaxCharsContainer>
      <MaxCharsText accessibilityLabel={`Chars ${name}`}>
        {`${longest - text.length} characters remaining`}
      </MaxCharsText>
    </MaxCharsContainer>
  </View>
);

export interface ComposeErrors {
  readonly subject?: string | undefined;
  readonly body?: string | undefined;
}

interface ComposeMessageFormInputs {
  readonly written: WrittenMessage;
  readonly errors: ComposeErrors;
  readonly userHasCarers: boolean;
  readonly fileAttachmentEnabled: boolean;
  /** Why the clinic would not take the message. */
  readonly refusal: string | undefined;
  readonly fileUploadConfiguration: FileUploadConfiguration | undefined;
  readonly onChange: (changes: Partial<WrittenMessage>) => void;
  readonly onFilesAdded: (files: readonly SharedFile[]) => void;
  readonly onFileRemoved: (file: SharedFile) => void;
  readonly saveDraft: () => void;
  readonly onClose: () => void;
  readonly onSend: () => void;
}

interface AttachmentsInputs extends ComposeMessageFormInputs {
  readonly isPicking: boolean;
  readonly onPicking: (isPicking: boolean) => void;
}

function Attachments({ written, isPicking, onPicking, ...inputs }: AttachmentsInputs) {
  const { draftAttachedFiles: attached } = written;
  const count = attached.length > 0 ? ` (${attached.length})` : '';
  return (
    <View>
      <ExpandableContainer
        shouldStartExpanded={attached.length > 0}
        style={roomForFocusRing}
        headingContent={<FormLabel style={{ marginBottom: 0 }}>{`Attachments${count}`}</FormLabel>}
        bodyContent={
          <Files horizontal>
            {inputs.fileAttachmentEnabled && (
              <PickImageMenu
                fileUploadConfiguration={inputs.fileUploadConfiguration}
                onImagesSelected={inputs.onFilesAdded}
                beforeOpenSystemSettings={inputs.saveDraft}
                onPicking={onPicking}
              >
                {(open) => <AddFilesButton isBusy={isPicking} onPress={open} />}
              </PickImageMenu>
            )}
            {attached.map((file) => (
              <AttachedFile
                key={file.pathToFile}
                file={file}
                onRemove={() => inputs.onFileRemoved(file)}
              />
            ))}
          </Files>
        }
      />
    </View>
  );
}

export function ComposeMessageForm(inputs: ComposeMessageFormInputs) {
  const { written, errors, refusal, onChange, saveDraft } = inputs;
  const { subject, body, draftAttachedFiles } = written;
  const bodyField = useRef<TextInput>(null);
  const [isPicking, setPicking] = useState(false);
  return (
    <AboveKeyboard>
      <ScrollViewWithFade
        contentContainerStyle={{ flexGrow: 1 }}
        keyboardShouldPersistTaps="handled"
      >
        <Form>
          {inputs.userHasCarers && (
            <CentredText>Messages can be seen by your clinic and carers</CentredText>
          )}
          <Field
            name="subject"
            label="Subject"
            text={subject}
            longest={LONGEST_SUBJECT}
            error={errors.subject}
          >
            <TextField
              accessibilityLabel="Message subject"
              placeholder="Subject here..."
              returnKeyType="next"
              submitBehavior="submit"
              maxLength={LONGEST_SUBJECT}
              value={subject}
              hasError={!!errors.subject}
              onChangeText={(text) => onChange({ subject: text })}
              onSubmitEditing={() => bodyField.current?.focus()}
              onBlur={saveDraft}
            />
          </Field>
          <Field name="body" label="Message" text={body} longest={LONGEST_BODY} error={errors.body}>
            <TextField
              ref={bodyField}
              accessibilityLabel="Message body"
              placeholder="Message here..."
              multiline
              enablesReturnKeyAutomatically
              maxLength={LONGEST_BODY}
              value={body}
              hasError={!!errors.body}
              style={{ minHeight: 150 }}
              onChangeText={(text) => onChange({ body: text })}
              onBlur={saveDraft}
            />
          </Field>
          {(inputs.fileAttachmentEnabled || draftAttachedFiles.length > 0) && (
            <Attachments {...inputs} isPicking={isPicking} onPicking={setPicking} />
          )}
          {refusal && (
            <ErrorMessageContainer>
              <ErrorMessageText>{refusal}</ErrorMessageText>
            </ErrorMessageContainer>
          )}
          <View style={{ flexGrow: 1, justifyContent: 'flex-end' }}>
            <AdjacentButtonContainer>
              <LeftSide>
                <WhiteNavButton
                  title="Close"
                  accessibilityHint="Close message"
                  fullwidth
                  onPress={inputs.onClose}
                />
              </LeftSide>
              <RightSide>
                <ConfirmButton
                  title="Send message"
                  accessibilityHint="Send message"
                  fullwidth
                  isProcessing={isPicking}
                  onPress={inputs.onSend}
                />
              </RightSide>
            </AdjacentButtonContainer>
          </View>
          <SheetAfterLoss keys={draftAttachedFiles.map(({ pathToFile }) => pathToFile)} />
        </Form>
        <ModalSafeAreaSpacer />
      </ScrollViewWithFade>
    </AboveKeyboard>
  );
}
