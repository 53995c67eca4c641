import { View } from 'react-native';

import { IconWarning } from '../drawings';
import { styled, useTheme } from '../theme';
import { CardText } from '../widgets';
import type { AttachmentLook } from './registry';

const Row = styled(
  View,
  { flex: 1, flexDirection: 'row', alignItems: 'center' },
  (_, { primitives }) => ({ gap: primitives.spacing.small }),
);

function UnreadableAttachment() {
  const { black } = useTheme().primitives.colors;
  return (
    <Row>
      <IconWarning width={16} height={16} fill={black} />
      <CardText style={{ flex: 1 }}>
        This message holds something that this version can't show. Please update the app and try
        again.
      </CardText>
    </Row>
  );
}

/** For a kind that the edition doesn't show, or that nobody could read. */
export const unreadableAttachment: AttachmentLook = {
  order: 30,
  summarise: () => <UnreadableAttachment />,
  attachmentCardRenderer: () => <UnreadableAttachment />,
};
