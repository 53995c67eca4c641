import { useEffect, useState } from 'react';
import { Image } from 'react-native';

import { useTheme } from '../../theme';
import { ThemedPressable } from '../../widgets';
import { LEAD_IMAGE_RATIO, LeadImage } from '../lead-image';
import { Lines, useLink } from './line';
import { linkLook } from './line-tags';
import type { TagInputs } from './tag';

interface PictureInputs {
  readonly url: string;
  readonly description: string | undefined;
}

function Picture({ url, description }: PictureInputs) {
  const { spacing } = useTheme().primitives;
  const [aspectRatio, setAspectRatio] = useState(LEAD_IMAGE_RATIO);
  useEffect(() => {
    // What can't be loaded leaves its place empty.
    Image.getSize(url, (width, height) => setAspectRatio(width / height), console.warn);
  }, [url]);
  return (
    <Image
      accessibilityLabel={description}
      source={{ uri: url }}
      style={{ width: '100%', aspectRatio, marginBottom: spacing.smaller }}
    />
  );
}

export function ArticleImage({ attributes, parent }: TagInputs) {
  const { src, alt } = attributes;
  if (!src) return null;
  if (attributes.class === 'leadimage') return <LeadImage url={src} />;
  // A link needs a name.
  return <Picture url={src} description={alt || (parent === 'a' ? 'Open' : undefined)} />;
}

/** Around a picture, or around several lines. */
export function BlockLink({ attributes, children }: TagInputs) {
  const theme = useTheme();
  const link = useLink(attributes);
  if (!link) return children;
  return (
    <ThemedPressable role="link" onPress={link.open}>
      <Lines style={linkLook(theme)}>{children}</Lines>
    </ThemedPressable>
  );
}
