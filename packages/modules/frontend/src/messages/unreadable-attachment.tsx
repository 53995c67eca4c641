import { View } from 'react-native';

import { IconWarning } from '../drawings';
import { styled, useTheme } from '../theme';
import { Text } from '../widgets';
import type { AttachmentFrontendConfig } from './registry';

const Row = styled(
  View,
  { flex: 1, flexDirection: 'row', alignItems: 'center' },
  (_, { primitives }) => ({ gap: primitives.spacing.small }),
);

const Words = styled(Text, { flex: 1 }, (_, { text, primitives }) => ({
  ...primitives.font.size.default,
  color: text.defaultColor,
}));

function UnreadableAttachment() {
  const { black } = useTheme().primitives.colors;
  return (
    <Row>
      <IconWarning width={16} height={16} fill={black} />
      <Words>
        This message holds something that this version can't show. Please update the app and try
        again.
      </Words>
    </Row>
  );
}

/** For a kind that the edition doesn't show, or that nobody could read. */
export const unreadableAttachment: AttachmentFrontendConfig = {
  order: 30,
  summarise: () => <UnreadableAttachment />,
  attachmentCardRenderer: () => <UnreadableAttachment />,
};
