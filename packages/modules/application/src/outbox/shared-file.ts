import { IllegalStateError } from '@ql/core/errors';
import { reportError } from '@ql/core/reporting';
import type { Database } from '@ql/persistence/database';
import * as v from 'valibot';

import type { Answer } from './outgoing';

const uploadedFile = v.pipe(
  v.string(),
  v.parseJson(),
  v.object({ content: v.object({ href: v.pipe(v.string(), v.regex(/\S/)) }) }),
);

/** The platform tells where the file can be downloaded again. */
export const keepContentUrl =
  (database: Database) =>
  (file: object, { data }: Answer, sharedFileId: string) => {
    const { success, output } = v.safeParse(uploadedFile, data);
    if (success) {
      database.update(file, { contentUrl: output.content.href });
    } else {
      reportError(new IllegalStateError('No content href in response after uploading SharedFile'), {
        sharedFileId,
        responseBody: data,
      });
    }
  };
