import BlobUtil from 'react-native-blob-util';

import { logged } from './network-log';
import type { Upload, UploadAnswer } from './types';

/** Without one both systems give up after a minute; for iOS 0 counts as none. */
const timeout = 24 * 60 * 60 * 1000;

async function send({ url, headers, parts, signal }: Upload): Promise<UploadAnswer> {
  const form = parts.map(({ name, fileName, type, path }) => ({
    name,
    filename: fileName,
    type,
    data: BlobUtil.wrap(path),
  }));
  const multipart = { ...headers, 'Content-Type': 'multipart/form-data' };
  const sending = BlobUtil.config({ followRedirect: false, timeout }).fetch(
    'POST',
    url,
    multipart,
    form,
  );
  let beginning: Omit<UploadAnswer, 'body'> | undefined;
  // The library tells each request of the others, too.
  void sending.stateChange((state) => {
    if (state.taskId === sending.taskId) beginning = state;
  });
  signal?.addEventListener('abort', () => sending.cancel());
  try {
    const answer = await sending;
    const { status, headers: answered } = answer.info();
    return { status, headers: answered, body: await answer.text() };
  } catch (error) {
    // What was sent has arrived, even if the line breaks amid the answer.
    if (beginning) return { ...beginning, body: '' };
    throw error;
  }
}

/** Answers with every status and follows no redirect; rejects when no answer came. */
export const upload = (form: Upload) => logged('POST', form.url, send(form));
