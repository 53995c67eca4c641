import { createRegistry } from '@ql/core/registries';

import type { AttachmentSerialisationConfig } from './attachments';

// A type that nobody registered is no error here: the patient is told to update.
export const {
  register: registerAttachmentSerialisationConfig,
  find: attachmentSerialisationConfig,
} = createRegistry<string, AttachmentSerialisationConfig>({
  missing: (type) => `No AttachmentDeserialiser for ${type}`,
});
