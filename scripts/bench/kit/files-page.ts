// What bench/files.ts uses in a browser's page.
import { browserStore } from '@ql/platform/browser-store';
import { files } from '@ql/platform/files';
import { strToU8, zipSync } from 'fflate';

const articles = Array.from({ length: 300 }, (_, index) => `article-${index}`);
const parts = ['Article.json', 'section/Section.json', 'section/content.html'];
const paths = articles.flatMap((article) => parts.map((part) => `${article}/${part}`));
const text = 'A short article that fits on one screen. '.repeat(20);

const bare = browserStore<Blob>('bare');

const tools = {
  /** As if it had been downloaded. */
  prepare: () =>
    files.download({
      url: URL.createObjectURL(
        new Blob([
          new Uint8Array(zipSync(Object.fromEntries(paths.map((path) => [path, strToU8(text)])))),
        ]),
      ),
      headers: {},
      path: '/package.zip',
    }),
  unpack: () => files.unpack('/package.zip', '/package'),
  writeBare: () => bare.change(new Map(paths.map((path) => [path, new Blob([text])]))),
};

declare global {
  interface Window {
    files: typeof tools;
  }
}

window.files = tools;
