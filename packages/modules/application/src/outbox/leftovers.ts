import { reportThrown } from '@ql/core/reporting';
import { files } from '@ql/platform/files';

const LEFTOVER = /^(?:file-upload-details$|thermal-images$|diary-)/;

/** What was being uploaded when the application ended lies there in clear text. */
export async function removeLeftovers() {
  try {
    if (!(await files.find(files.temporary))) return;
    for (const { name } of await files.list(files.temporary)) {
      if (LEFTOVER.test(name)) await files.delete(`${files.temporary}/${name}`);
    }
  } catch (error) {
    reportThrown(error);
  }
}
