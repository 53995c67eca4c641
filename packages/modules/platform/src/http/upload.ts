import BlobUtil from 'react-native-blob-util';

import { logged } from './network-log';
import type { Upload, UploadAnswer } from './types';

/** Without one both systems give up after a minute; for iOS 0 counts as none. */
const timeout = 24 * 60 * 60 * 1000;

async function send({ url, headers, parts }: Upload): Promise<UploadAnswer> {
  const form = parts.map(({ name, fileName, type, path }) => ({
    name,
    filename: fileName,
    type,
    data: BlobUtil.wrap(path),
  }));
  const multipart = { ...headers, 'Content-Type': 'multipart/form-data' };
  const answer = await BlobUtil.config({ followRedirect: false, timeout }).fetch(
    'POST',
    url,
    multipart,
    form,
  );
  const info = answer.info();
  return { status: info.status, headers: info.headers, body: await answer.text() };
}

/** Answers with every status and follows no redirect; rejects when no answer came. */
export const upload = (form: Upload) => logged('POST', form.url, send(form));
