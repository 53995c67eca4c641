import { createRegistry } from '@ql/core/registries';

import type { AttachmentSerialisationConfig } from './attachments';

const configs = createRegistry<string, AttachmentSerialisationConfig>({
  missing: (type) => `No AttachmentDeserialiser for ${type}`,
});

export const registerAttachmentSerialisationConfig = (
  type: string,
  config: AttachmentSerialisationConfig,
) => configs.register(type, config);
export const attachmentSerialisationConfigFromAttachmentType = (type: string) => configs.get(type);
export const clearAttachmentSerialisationConfig = () => configs.clear();
