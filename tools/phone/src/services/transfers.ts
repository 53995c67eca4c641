import { createWriteStream } from 'node:fs';
import { readFile, rm, writeFile } from 'node:fs/promises';
import { finished } from 'node:stream/promises';

import type { Behaviours } from '../calls';
import type { Host } from './host';
import { exchange } from './network';

type Tell = (
  failure: string | null,
  kind?: 'path' | 'utf8',
  content?: string,
  answer?: object,
) => void;

interface Options {
  readonly path?: string;
  readonly followRedirect?: boolean;
}

interface Part {
  readonly name: string;
  readonly filename?: string;
  readonly type?: string;
  readonly data: string;
}

interface Message {
  readonly method: string;
  readonly url: string;
  readonly headers: Record<string, string>;
  readonly body?: Buffer | string;
}

const FILE = 'ReactNativeBlobUtil-file://';

async function writeForm(parts: readonly Part[], boundary: string): Promise<Buffer> {
  const written = parts.map(async ({ name, filename, type, data }) => {
    const file = filename ? `; filename="${filename}"` : '';
    const kind = type ? `\r\nContent-Type: ${type}` : '';
    const head = `--${boundary}\r\nContent-Disposition: form-data; name="${name}"${file}${kind}\r\n\r\n`;
    const content = data.startsWith(FILE) ? await readFile(data.slice(FILE.length)) : data;
    return Buffer.concat([Buffer.from(head), Buffer.from(content), Buffer.from('\r\n')]);
  });
  return Buffer.concat([...(await Promise.all(written)), Buffer.from(`--${boundary}--\r\n`)]);
}

/** Downloads into files, and uploads of files. */
export function transfers(host: Host): Behaviours {
  const { system, storage, clinic, tell: tellApplication, whenStopped } = host;
  const running = new Map<string, AbortController>();
  const reported = new Set<string>();
  let isStopped = false;
  whenStopped(() => {
    isStopped = true;
    running.forEach((abort) => abort.abort());
  });

  async function transfer(
    { path, followRedirect = true }: Options,
    taskId: string,
    message: Message,
  ) {
    const abort = new AbortController();
    running.set(taskId, abort);
    const answer = await exchange(
      clinic,
      { ...message, followsRedirects: followRedirect },
      abort.signal,
    );
    const state = { taskId, state: '2', status: answer.statusCode, headers: answer.headers };
    // Every request of the application hears of it.
    tellApplication('ReactNativeBlobUtilState', state);
    const file = path ? createWriteStream(path) : undefined;
    const parts: Buffer[] = [];
    let written = 0;
    for await (const part of answer) {
      written += part.length;
      if (file) file.write(part);
      else parts.push(part);
      const total = answer.headers['content-length'] ?? '-1';
      if (reported.has(taskId)) {
        tellApplication('ReactNativeBlobUtilProgress', { taskId, written: String(written), total });
      }
    }
    if (file) await finished(file.end());
    return [file ? 'path' : 'utf8', path ?? Buffer.concat(parts).toString(), state] as const;
  }

  /** Android keeps the whole form in a file until its answer has come. */
  async function transferForm(options: Options, taskId: string, message: Message, body: Buffer) {
    const copy = `${storage.folder}/caches/rnfb-form-tmp${taskId}`;
    if (system === 'android') await writeFile(copy, body);
    try {
      return await transfer(options, taskId, { ...message, body });
    } finally {
      if (!isStopped) await rm(copy, { force: true });
    }
  }

  const telling = (tell: Tell, work: ReturnType<typeof transfer>) =>
    void work.then(
      (answer) => tell(null, ...answer),
      (error) => tell(String(error)),
    );

  return {
    ReactNativeBlobUtil: {
      fetchBlob: (
        options: Options,
        taskId: string,
        method: string,
        url: string,
        headers: Record<string, string>,
        body: string,
        tell: Tell,
      ) => telling(tell, transfer(options, taskId, { method, url, headers, body })),
      fetchBlobForm(
        options: Options,
        taskId: string,
        method: string,
        url: string,
        headers: Record<string, string>,
        parts: readonly Part[],
        tell: Tell,
      ) {
        const type = `multipart/form-data; boundary=${taskId}`;
        const message = { method, url, headers: { ...headers, 'Content-Type': type } };
        telling(
          tell,
          writeForm(parts, taskId).then((body) => transferForm(options, taskId, message, body)),
        );
      },
      enableProgressReport: (taskId: string) => void reported.add(taskId),
      cancelRequest: (taskId: string) => running.get(taskId)?.abort(),
    },
  };
}
