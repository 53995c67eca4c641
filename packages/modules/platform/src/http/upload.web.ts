import { contentOf } from '../files/files.web';
import { logged } from './network-log';
import type { Upload, UploadAnswer } from './types';

async function send({ url, headers, parts }: Upload): Promise<UploadAnswer> {
  const body = new FormData();
  for (const { name, fileName, type, path } of parts) {
    body.append(name, new Blob([await contentOf(path)], { type }), fileName);
  }
  const answer = await fetch(url, {
    method: 'POST',
    headers,
    body,
    credentials: 'omit',
    redirect: 'manual',
  });
  return {
    status: answer.status,
    headers: Object.fromEntries(answer.headers),
    body: await answer.text(),
  };
}

export const upload = (form: Upload) => logged('POST', form.url, send(form));
