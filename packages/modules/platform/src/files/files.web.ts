import { unzipSync } from 'fflate';

import { logged } from '../http/network-log';
import { checkArchive, type ArchiveEntry } from './archives';
import { entries, type Content, type Entry } from './entries';
import { folderOf, isSuccess } from './paths';
import { watchSilence } from './silence';
import { stored } from './storage-error';
import type { Download, FileInfo, Files } from './types';

async function pathsBelow(folder: string): Promise<readonly string[]> {
  const start = `${folder}/`;
  return (await entries.keys()).map(String).filter((path) => path.startsWith(start));
}

async function find(path: string): Promise<FileInfo | undefined> {
  const entry = await entries.get(path);
  if (!entry) return undefined;
  const { content, whenChanged } = entry;
  const name = path.slice(path.lastIndexOf('/') + 1);
  const size = content instanceof Blob ? content.size : content?.length;
  return { name, isFolder: !content, size: size ?? 0, whenChanged };
}

const entryOf = (content?: Content): Entry => ({ content, whenChanged: new Date() });

/**
 * Removes some entries, and brings others with their folders. It is one transaction: each costs as
 * much as hundreds of small files in it.
 */
async function change(
  brought: Iterable<readonly [string, Entry]>,
  removed: readonly string[] = [],
) {
  const held = new Set((await entries.keys()).map(String));
  const changes = new Map<string, Entry | undefined>(removed.map((path) => [path, undefined]));
  const isThere = (path: string) =>
    changes.has(path) ? changes.get(path) !== undefined : held.has(path);

  for (const [path, entry] of brought) {
    // The file first: where it can't be stored, Safari would never answer after a folder.
    if (entry.content || !isThere(path)) changes.set(path, entry);
    for (let above = folderOf(path); above && !isThere(above); above = folderOf(above)) {
      changes.set(above, entryOf());
    }
  }
  await stored(entries.change(changes));
}

const withAllBelow = async (path: string) => [path, ...(await pathsBelow(path))];

const write = (path: string, content: Content) => change([[path, entryOf(content)]]);

/** Safari's private windows store no Blob. */
export const writeContent = (path: string, content: Blob) =>
  write(path, content).catch(async () => write(path, new Uint8Array(await content.arrayBuffer())));

async function move(from: string, to: string) {
  if (!(await entries.get(from))) throw new Error('There is no such file');
  const moved = await withAllBelow(from);
  const brought = await Promise.all(
    moved.map(async (path) => {
      const entry = (await entries.get(path)) ?? entryOf();
      return [to + path.slice(from.length), entry] as const;
    }),
  );
  await change(brought, [...(await withAllBelow(to)), ...moved]);
}

const blobOf = (content: Content) => (content instanceof Blob ? content : new Blob([content]));

export async function contentOf(path: string): Promise<Blob> {
  const content = (await entries.get(path))?.content;
  if (!content) throw new Error('There is no such file');
  return blobOf(content);
}

function entriesOf(archive: Uint8Array): readonly ArchiveEntry[] {
  const found: ArchiveEntry[] = [];
  unzipSync(archive, {
    filter({ name, originalSize }) {
      found.push({ path: name, size: originalSize });
      return false;
    },
  });
  return found;
}

async function unpack(path: string, folder: string) {
  const archive = new Uint8Array(await (await contentOf(path)).arrayBuffer());
  checkArchive(entriesOf(archive));
  const unpacked = Object.entries(unzipSync(archive)).map(([name, content]) => {
    const isFolder = name.endsWith('/');
    // Thousands of Blobs would take half a minute.
    const entry = entryOf(isFolder ? undefined : new Uint8Array(content));
    return [`${folder}/${isFolder ? name.slice(0, -1) : name}`, entry] as const;
  });
  await change([[folder, entryOf()], ...unpacked]);
}

const urls = new Map<string, { readonly url: string; readonly whenChanged: Date }>();

/** A file keeps its address until it changes, since each address holds its file in memory. */
async function urlOf(path: string): Promise<string> {
  const entry = await entries.get(path);
  const known = urls.get(path);
  if (known && known.whenChanged.getTime() === entry?.whenChanged.getTime()) return known.url;
  if (known) URL.revokeObjectURL(known.url);
  urls.delete(path);
  if (!entry?.content) return `file://${path}`;
  const url = URL.createObjectURL(blobOf(entry.content));
  urls.set(path, { url, whenChanged: entry.whenChanged });
  return url;
}

function contentOfAnswer(
  answer: Response,
  onProgress: Download['onProgress'],
  onChunk: () => void,
): Promise<Blob> {
  const whole = Number(answer.headers.get('Content-Length')) || undefined;
  let received = 0;
  let whenTold = performance.now();
  onProgress?.(received, whole);

  const counter = new TransformStream<Uint8Array, Uint8Array>({
    transform(chunk, controller) {
      onChunk();
      received += chunk.length;
      if (performance.now() - whenTold >= 100) {
        whenTold = performance.now();
        onProgress?.(received, whole);
      }
      controller.enqueue(chunk);
    },
  });
  return new Response(answer.body?.pipeThrough(counter)).blob();
}

async function receive({ url, headers, path, onProgress }: Download) {
  const end = new AbortController();
  const silence = watchSilence(() => end.abort());
  try {
    const { signal } = end;
    const answer = await fetch(url, { headers, credentials: 'omit', cache: 'no-store', signal });
    if (isSuccess(answer.status)) {
      await writeContent(path, await contentOfAnswer(answer, onProgress, silence.hear));
    } else await answer.body?.cancel();
    return answer;
  } finally {
    silence.stop();
  }
}

export const files: Files = {
  documents: '/quenlow/documents',
  caches: '/quenlow/caches',
  temporary: '/quenlow/caches/temporary',
  find,
  async list(folder) {
    const paths = (await pathsBelow(folder)).filter((path) => folderOf(path) === folder);
    const found = await Promise.all(paths.map(find));
    return found.filter((entry) => entry !== undefined);
  },
  createFolder: (path) => change([[path, entryOf()]]),
  readText: async (path) => (await contentOf(path)).text(),
  writeText: (path, text) => writeContent(path, new Blob([text])),
  copyFile: async (from, to) => writeContent(to, await contentOf(from)),
  move,
  async delete(path) {
    const removed = await withAllBelow(path);
    await entries.change(new Map(removed.map((each) => [each, undefined])));
  },
  unpack,
  urlOf,
  async download(download) {
    const { status } = await logged('GET', download.url, receive(download));
    return status;
  },
};
