import { createRegistry } from '@ql/core/registries';

import type { AttachmentSerialisationConfig } from './attachments';

export const {
  register: registerAttachmentSerialisationConfig,
  get: attachmentSerialisationConfigFromAttachmentType,
} = createRegistry<string, AttachmentSerialisationConfig>({
  missing: (type) => `No AttachmentDeserialiser for ${type}`,
});
