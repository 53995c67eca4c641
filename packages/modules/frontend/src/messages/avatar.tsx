import type { SenderType } from '@ql/domain/messages';

import { IconClinician, IconFailedMessage, IconPatients, IconProfile } from '../drawings';
import { useTheme, type Theme } from '../theme';
import type { IconType } from '../widgets';

const senders: Readonly<
  Record<
    SenderType,
    {
      readonly Icon: IconType;
      readonly color: 'patientColor' | 'carerColor' | 'clinicianColor';
    }
  >
> = {
  Patient: { Icon: IconProfile, color: 'patientColor' },
  Carer: { Icon: IconPatients, color: 'carerColor' },
  StaffMember: { Icon: IconClinician, color: 'clinicianColor' },
};

export const colorForSenderType = (type: SenderType, { messages }: Theme) =>
  messages[senders[type].color];

const sizes = { compact: 25, large: 45 };

interface MessageAvatarInputs {
  readonly senderType: SenderType;
  readonly size: keyof typeof sizes;
  readonly messageHasError?: boolean;
}

export function MessageAvatar({ senderType, size, messageHasError = false }: MessageAvatarInputs) {
  const theme = useTheme();
  const Icon = messageHasError ? IconFailedMessage : senders[senderType].Icon;
  const fill = messageHasError
    ? theme.messages.avatarErrorColor
    : colorForSenderType(senderType, theme);
  return <Icon width={sizes[size]} height={sizes[size]} fill={fill} />;
}
