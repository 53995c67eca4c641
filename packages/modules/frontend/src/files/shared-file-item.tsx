import { reportThrown } from '@ql/core/reporting';
import type { SharedFile } from '@ql/domain/files';
import type { FilesAttachment } from '@ql/domain/messages';
import { SyncItemType } from '@ql/domain/outbox';
import { files } from '@ql/platform/files';
import { filesActions, type DownloadStatus } from '@ql/state/files';
import { syncItemStatusSelector } from '@ql/state/outbox';
import type { RootState } from '@ql/state/store';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { styled } from '../theme';
import { Text, ThemedPressable } from '../widgets';
import { fileStates, type FileState } from './file-states';
import { describeFileSize } from './size';

const Row = styled(
  View,
  { flexDirection: 'row', borderBottomWidth: 1 },
  (_, { primitives: { colors, spacing } }) => ({
    borderBottomColor: colors.grey.lighter,
    paddingVertical: spacing.small,
    gap: spacing.small,
  }),
);

const Description = styled(View, { flex: 1, justifyContent: 'center' });

const Size = styled(Text, {}, (_, { primitives }) => primitives.font.size.default);

const Name = styled(Size, {}, (_, { primitives }) => primitives.font.weight.bold);

const ErrorText = styled(Text, {}, (_, { primitives: { colors, font } }) => ({
  ...font.size.small,
  color: colors.error,
}));

const IconColumn = styled(View, { minWidth: 90, alignItems: 'center', justifyContent: 'center' });

const Label = styled(
  Text,
  { textAlign: 'center' },
  (_, { primitives }) => primitives.font.size.small,
);

/** Whether the file is there already; absent until that is known. */
function useIsOnDevice({ pathToFile }: SharedFile) {
  const [isOnDevice, setOnDevice] = useState<boolean>();
  useEffect(() => {
    const find = async () => !!(await files.find(pathToFile));
    find().then(setOnDevice, (error) => {
      reportThrown(error);
      setOnDevice(false);
    });
  }, [pathToFile]);
  return [isOnDevice, setOnDevice] as const;
}

function stateOf(
  { contentUrl }: SharedFile,
  isOnDevice: boolean | undefined,
  status: DownloadStatus | undefined,
): FileState {
  if (isOnDevice === undefined) return 'Unknown';
  if (isOnDevice) return 'Succeeded';
  return contentUrl ? (status ?? 'Downloadable') : 'Unavailable';
}

/** A file, and what the patient can do with it. */
function SharedFileListItem({ sharedFile }: { readonly sharedFile: SharedFile }) {
  const { id, name, size, mimeType, contentUrl = '', pathToFile } = sharedFile;
  const dispatch = useDispatch();
  // The same file may have come with an earlier message, and lie in its folder.
  const status = useSelector(({ files: { requests, status } }: RootState) =>
    requests.get(id)?.target === pathToFile ? status.get(id) : undefined,
  );
  const progress = useSelector((state: RootState) => state.files.progress.get(id)) ?? 0;
  const isGivenUp = useSelector(
    (state: RootState) =>
      syncItemStatusSelector(state, SyncItemType.SharedFile, id) === 'Abandoned',
  );
  const [isOnDevice, setOnDevice] = useIsOnDevice(sharedFile);
  const state = isGivenUp ? 'Unsent' : stateOf(sharedFile, isOnDevice, status);
  const { label, name: stateName, Icon, press, error } = fileStates[state];
  const row = (
    <Row>
      <Description>
        <Name>{name}</Name>
        <Size>{describeFileSize(size)}</Size>
        {error && <ErrorText>{error}</ErrorText>}
      </Description>
      <IconColumn>
        <Icon mimeType={mimeType} progress={progress} />
        <Label>{label}</Label>
      </IconColumn>
    </Row>
  );
  const description = `${stateName} ${name}`;
  if (!press) {
    return (
      <View accessible accessibilityLabel={description}>
        {row}
      </View>
    );
  }
  const actions = {
    open: () => filesActions.openFile.request(sharedFile),
    download: () =>
      filesActions.queueDownload.request({
        id,
        source: contentUrl,
        target: pathToFile,
        sharedFileId: id,
        extract: false,
      }),
  };
  const act = async () => {
    // Phones clear away what can be downloaded again.
    const isGone =
      press === 'open' && contentUrl && !(await files.find(pathToFile).catch(reportThrown));
    if (isGone) setOnDevice(false);
    dispatch(actions[isGone ? 'download' : press]());
  };
  return (
    <ThemedPressable accessibilityHint={description} onPress={() => void act()}>
      {row}
    </ThemedPressable>
  );
}

const Heading = styled(Text, {}, (_, { primitives }) => primitives.font.size.large);

const SmallText = styled(Text, {}, (_, { primitives: { font, spacing } }) => ({
  ...font.size.small,
  marginTop: spacing.small,
}));

/** The files of a message. */
export function FilesAttachmentListItem({ files: shared }: Pick<FilesAttachment, 'files'>) {
  if (shared.length === 0) return null;
  return (
    <View>
      <Heading role="heading">Files</Heading>
      {shared.map((file) => (
        <SharedFileListItem key={file.id} sharedFile={file} />
      ))}
      {shared.some(({ contentUrl }) => contentUrl) && (
        <SmallText>
          These files have been scanned for viruses, however we recommend that you check all files
          with an up-to-date virus scanner.
        </SmallText>
      )}
    </View>
  );
}
