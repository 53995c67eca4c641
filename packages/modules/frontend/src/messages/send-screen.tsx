import { boundClock } from '@ql/core/container';
import { LocalDateTime } from '@ql/core/dates';
import type { DraftMessageToClinic } from '@ql/domain/messages';
import { appState } from '@ql/platform/app-state';
import { alert, isConfirmed } from '@ql/platform/dialogs';
import {
  draftMessageSelector,
  fileAttachmentEnabledSelector,
  isTwoWayMessagingSelector,
  messageActions,
} from '@ql/state/messages';
import { assignedProductOptionsSelector } from '@ql/state/products';
import type { RootState } from '@ql/state/store';
import { userActions } from '@ql/state/user';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { useDispatch, useSelector, useStore } from 'react-redux';

import { routing, useUnsaved, type ScreenProps } from '../navigation';
import { useSignedInUser } from '../sign-in/signed-in-user';
import { defaultLayoutAnimation, useRequest } from '../widgets';
import { ComposeMessageForm, type ComposeErrors } from './compose-form';
import {
  areAttachedFilesThere,
  draftOf,
  isEmpty,
  startingDraft,
  writtenOf,
  type WrittenMessage,
} from './draft';
import { SendMessageNotice } from './send-notice';

const later = { title: 'Save for later' };
const discard = { title: 'Discard message', style: 'destructive' } as const;
const goOn = { title: 'Keep writing', style: 'cancel' } as const;

const errorsOf = ({ subject, body }: DraftMessageToClinic): ComposeErrors => ({
  subject: subject ? undefined : 'Please enter a subject',
  body: body ? undefined : 'Please enter a message',
});

/** The clinic may have changed what it takes since the message was begun. */
function refusalOf(state: RootState, { draftAttachedFiles }: DraftMessageToClinic) {
  if (!isTwoWayMessagingSelector(state)) return 'Your clinic takes no messages at the moment.';
  if (draftAttachedFiles.length === 0 || fileAttachmentEnabledSelector(state)) return undefined;
  return 'Your clinic takes text only. Please remove all attachments.';
}

/** The message as it is at this moment, for answers that come later too. */
function useWrittenMessage(start: DraftMessageToClinic | undefined) {
  const [written, setWritten] = useState(() => writtenOf(start));
  const latest = useRef(written);
  const change = (changes: Partial<WrittenMessage>) => {
    latest.current = { ...latest.current, ...changes };
    setWritten(latest.current);
  };
  return { latest, written, change };
}

function ComposeMessage({ navigation, route }: ScreenProps<'Messages_Send'>) {
  const store = useStore<RootState>();
  const { dispatch } = store;
  const user = useSignedInUser('User not present');
  const replySubject = route.params?.replySubject;
  const [start] = useState(() =>
    startingDraft(draftMessageSelector(store.getState()), replySubject),
  );
  const { latest, written, change } = useWrittenMessage(start);
  const [errors, setErrors] = useState<ComposeErrors>({});
  const stage = useRef<'writing' | 'sending' | 'done'>('writing');
  const sendMessage = useRequest(messageActions.send);
  const keepForLater = useRequest(messageActions.saveDraftMessageToClinic);

  // Not in its row: the notice before it has no title.
  useEffect(() => navigation.setOptions({ title: 'Send a message to your clinic' }), [navigation]);
  useEffect(() => {
    dispatch(
      messageActions.composeMessageStarted({ tappedReplyButton: !!replySubject, draft: start }),
    );
  }, [dispatch, replySubject, start]);

  const saveDraft = () => {
    // A field that loses the focus while the screen closes must not bring the draft back.
    if (stage.current !== 'writing') return;
    dispatch(messageActions.saveDraftMessageToClinic.request(draftOf(latest.current)));
  };

  // A login that is refused takes the screen away.
  const keepWritten = useEffectEvent(saveDraft);
  useEffect(() => () => keepWritten(), []);

  // The system may end an application that is out of sight.
  useEffect(() =>
    appState.onChange((isInFront) => {
      if (!isInFront) saveDraft();
    }),
  );

  const leave = useUnsaved(true, async () => {
    if (stage.current !== 'writing') return stage.current === 'done';
    const pressed = isEmpty(latest.current)
      ? discard
      : await alert('What do you want to do with your message?', undefined, [later, discard, goOn]);
    if (pressed !== later && pressed !== discard) return false;
    if (pressed === later && !(await keepForLater(draftOf(latest.current)))) return false;
    stage.current = 'done';
    if (pressed === discard && draftMessageSelector(store.getState())) {
      dispatch(messageActions.deleteDraftMessageToClinic.request());
    }
    dispatch(messageActions.composeMessageAbandoned());
    return true;
  });

  const send = async () => {
    Keyboard.dismiss();
    const draft = draftOf(latest.current);
    const found = errorsOf(draft);
    setErrors(found);
    if (found.subject || found.body) return;
    const refusal = refusalOf(store.getState(), draft);
    if (refusal) {
      await alert(refusal);
      return;
    }
    if (!(await areAttachedFilesThere(latest.current))) {
      await alert(
        'Attached files not found',
        'Your attached files could no long be found. Please remove and add them again',
      );
      return;
    }
    const isReady = await isConfirmed(
      'Ready to send?',
      'Sending a message does not guarantee a response. For urgent communication please contact your clinic directly.',
      { title: 'Yes, send' },
      'Go back',
    );
    // An iPhone corrects the last word once its field has closed.
    const message = draftOf(latest.current);
    if (!isReady || stage.current !== 'writing' || refusalOf(store.getState(), message)) return;
    stage.current = 'sending';
    if (await sendMessage(message)) leave(() => routing(navigation).goBack());
    else stage.current = 'writing';
  };

  const changeFiles = (draftAttachedFiles: WrittenMessage['draftAttachedFiles']) => {
    defaultLayoutAnimation();
    change({ draftAttachedFiles });
    saveDraft();
  };

  return (
    <ComposeMessageForm
      written={written}
      errors={errors}
      userHasCarers={user.carers.length > 0}
      fileAttachmentEnabled={useSelector(fileAttachmentEnabledSelector)}
      refusal={useSelector((state: RootState) => refusalOf(state, written))}
      fileUploadConfiguration={useSelector(({ files }: RootState) => files.fileUploadConfiguration)}
      onChange={(changes) => {
        change(changes);
        const { subject, body } = errorsOf(draftOf(latest.current));
        setErrors((shown) => ({
          subject: subject && shown.subject,
          body: body && shown.body,
        }));
      }}
      onFilesAdded={(added) => changeFiles([...added, ...latest.current.draftAttachedFiles])}
      onFileRemoved={({ pathToFile }) =>
        changeFiles(
          latest.current.draftAttachedFiles.filter((file) => file.pathToFile !== pathToFile),
        )
      }
      saveDraft={saveDraft}
      onClose={() => routing(navigation).goBack()}
      onSend={() => void send()}
    />
  );
}

export function SendMessageScreen(inputs: ScreenProps<'Messages_Send'>) {
  const dispatch = useDispatch();
  const { acknowledgements } = useSignedInUser('User not present');
  const carerProductOptionEnabled = useSelector(assignedProductOptionsSelector)?.carers ?? false;
  const isAcknowledged = acknowledgements.whenSendMessageNoticeWasAcknowledged !== undefined;
  if (isAcknowledged) return <ComposeMessage {...inputs} />;
  return (
    <SendMessageNotice
      carerProductOptionEnabled={carerProductOptionEnabled}
      onAcknowledgeSendMessageNotice={() => {
        const now = LocalDateTime.now(boundClock());
        dispatch(userActions.acknowledgeSendMessageNotice.request(now));
      }}
    />
  );
}
