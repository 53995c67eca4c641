import { alert } from '@ql/platform/dialogs/memory';

import { sections } from './sections';
import { contentDownload } from './sections/content';
import { serverRefresh } from './sections/deletions';
import { createRun, type Tool } from './tool';

function toolOf(label: string): Tool {
  for (const row of [contentDownload, serverRefresh, ...sections.flatMap(({ rows }) => rows)]) {
    if ('tool' in row && row.label === label) return row.tool;
  }
  throw new Error(`There is no tool ${label}`);
}

/** Answers with what the tester reads then. */
export async function press(label: string, settle: () => Promise<void>) {
  alert.shown.length = 0;
  void createRun()(toolOf(label));
  await settle();
  return alert.shown.map(({ title, message }) => (message ? `${title}: ${message}` : title));
}
