import { IllegalStateError } from '@ql/core/errors';
import { reportError } from '@ql/core/reporting';
import { sentPathOf } from '@ql/domain/messages';
import { StoredSharedFile } from '@ql/persistence/files';
import * as v from 'valibot';

import type { SagaDependencies } from '../start-up';
import { found, type Sender } from './outgoing';

const uploadedFile = v.pipe(
  v.string(),
  v.parseJson(),
  v.object({ content: v.object({ href: v.pipe(v.string(), v.regex(/\S/)) }) }),
);

/** The platform tells where the file can be downloaded again. */
export const sharedFile = ({ database, apiClients }: SagaDependencies): Sender =>
  function* (row) {
    const { localId: id } = row.item;
    const file = found(database.object(StoredSharedFile, id), 'SharedFile', row).toDomainObject();
    return {
      send: (...who) => apiClients.files.uploadSharedFile(file, ...who),
      change({ data }) {
        const { success, output } = v.safeParse(uploadedFile, data);
        if (success) {
          const contentUrl = output.content.href;
          const pathToFile = sentPathOf(file.pathToFile);
          const sent = StoredSharedFile.from({ ...file, contentUrl, pathToFile });
          database.set(StoredSharedFile, id, sent);
        } else {
          reportError(
            new IllegalStateError('No content href in response after uploading SharedFile'),
            { sharedFileId: id, responseBody: data },
          );
        }
      },
    };
  };
