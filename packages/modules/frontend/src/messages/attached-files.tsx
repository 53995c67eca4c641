import { reportThrown } from '@ql/core/reporting';
import type { SharedFile } from '@ql/domain/files';
import { files } from '@ql/platform/files';
import { useEffect, useState } from 'react';
import { Image, View } from 'react-native';

import { IconAttachment, IconCross, IconWarning } from '../drawings';
import { styled, useTheme } from '../theme';
import {
  defaultDropShadow,
  StyledLinearGradient,
  Text,
  ThemedActivityIndicator,
  ThemedPressable,
} from '../widgets';

const SIDE = 80;

const Tile = styled(View, { width: 90, height: 95, justifyContent: 'flex-end' });

const Square = styled(
  View,
  { width: SIDE, height: SIDE, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  (_, { primitives: { corners, spacing } }) => ({
    borderRadius: corners.default,
    padding: spacing.smaller,
  }),
);

const SmallText = styled(Text, { textAlign: 'center' }, (_, { primitives: { colors, font } }) => ({
  ...font.size.small,
  color: colors.black,
}));

interface AddFilesButtonInputs {
  readonly isBusy: boolean;
  readonly onPress: () => void;
}

/** The last tile's own: opens the menu of photos. */
export function AddFilesButton({ isBusy, onPress }: AddFilesButtonInputs) {
  const { black } = useTheme().primitives.colors;
  return (
    <Tile>
      <ThemedPressable
        accessibilityHint="Attach a file"
        disabled={isBusy}
        onPress={onPress}
        style={{ width: SIDE }}
      >
        <Square style={{ borderWidth: 1, borderStyle: 'dashed', borderColor: black }}>
          {isBusy ? (
            <ThemedActivityIndicator />
          ) : (
            <IconAttachment width={40} height={40} fill={black} />
          )}
          <SmallText>Add</SmallText>
        </Square>
      </ThemedPressable>
    </Tile>
  );
}

function useFileUrl(path: string): string | undefined {
  const [url, setUrl] = useState<string>();
  useEffect(() => void files.urlOf(path).then(setUrl, reportThrown), [path]);
  return url;
}

function ImagePreview({ pathToFile, name }: SharedFile) {
  const { messages, primitives } = useTheme();
  const [isMissing, setMissing] = useState(false);
  const uri = useFileUrl(pathToFile);
  if (isMissing) {
    return (
      <Square style={{ backgroundColor: messages.messageListBackgroundColor }}>
        <IconWarning width={25} height={25} fill={primitives.colors.black} />
        <SmallText>File not found</SmallText>
      </Square>
    );
  }
  return (
    <Square>
      {uri && (
        <Image
          source={{ uri }}
          accessibilityLabel={name}
          // Android would hold the whole photo in memory.
          resizeMethod="resize"
          resizeMode="cover"
          style={{ width: SIDE, height: SIDE }}
          onError={() => setMissing(true)}
        />
      )}
    </Square>
  );
}

function DocumentTile({ name }: SharedFile) {
  const [top, bottom] = useTheme().messages.attachmentBackgroundGradient;
  return (
    <Square>
      <StyledLinearGradient colors={[bottom, top]} />
      <SmallText numberOfLines={4} ellipsizeMode="middle">
        {name}
      </SmallText>
    </Square>
  );
}

const Cross = styled(
  ThemedPressable,
  {
    position: 'absolute',
    top: 5,
    right: 2,
    width: 20,
    height: 20,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    ...defaultDropShadow,
  },
  (_, { primitives }) => ({ backgroundColor: primitives.colors.white }),
);

interface AttachedFileInputs {
  readonly file: SharedFile;
  readonly onRemove: () => void;
}

/** A file of the draft. */
export function AttachedFile({ file, onRemove }: AttachedFileInputs) {
  const { black } = useTheme().primitives.colors;
  const Preview = file.mimeType.startsWith('image/') ? ImagePreview : DocumentTile;
  return (
    <Tile>
      <Preview {...file} />
      <Cross accessibilityLabel="Remove attachment" hitSlop={15} onPress={onRemove}>
        <IconCross width={10} height={10} fill={black} />
      </Cross>
    </Tile>
  );
}
