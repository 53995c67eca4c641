import { contentOf } from '../files/files.web';
import { logged } from './network-log';
import type { Upload, UploadAnswer } from './types';

async function send({ url, headers, parts, signal }: Upload): Promise<UploadAnswer> {
  const body = new FormData();
  for (const { name, fileName, type, path } of parts) {
    body.append(name, new Blob([await contentOf(path)], { type }), fileName);
  }
  const answer = await fetch(url, {
    method: 'POST',
    headers,
    body,
    credentials: 'omit',
    cache: 'no-store',
    redirect: 'manual',
    signal,
  });
  return {
    status: answer.status,
    headers: Object.fromEntries(answer.headers),
    // What was sent has arrived, even if the line breaks now.
    body: await answer.text().catch(() => ''),
  };
}

export const upload = (form: Upload) => logged('POST', form.url, send(form));
