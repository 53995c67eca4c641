import { reportThrown } from '@ql/core/reporting';
import { files } from '@ql/platform/files';

const LEFTOVERS = [
  [files.temporary, /^(?:file-upload-details$|thermal-images$|diary-)/],
  // Android's own copy of each form.
  [files.caches, /^rnfb-form-tmp/],
] as const;

/** What was being uploaded when the application ended lies there in clear text. */
export async function removeLeftovers() {
  try {
    for (const [folder, leftover] of LEFTOVERS) {
      if (!(await files.find(folder))) continue;
      for (const { name } of await files.list(folder)) {
        if (leftover.test(name)) await files.delete(`${folder}/${name}`);
      }
    }
  } catch (error) {
    reportThrown(error);
  }
}
