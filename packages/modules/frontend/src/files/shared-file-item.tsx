import { reportThrown } from '@ql/core/reporting';
import type { SharedFile } from '@ql/domain/files';
import type { FilesAttachment } from '@ql/domain/messages';
import { files } from '@ql/platform/files';
import { filesActions, type DownloadStatus } from '@ql/state/files';
import { syncItemStatusSelector } from '@ql/state/outbox';
import type { RootState } from '@ql/state/store';
import { useEffect, useState, type ReactElement } from 'react';
import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import {
  IconArrowOpen,
  IconDownload,
  IconDownloadProgress,
  IconDownloadWarning,
  IconFileImage,
  IconNotes,
} from '../drawings';
import { styled, useTheme } from '../theme';
import { Text, ThemedActivityIndicator, ThemedPressable } from '../widgets';
import { describeFileSize } from './size';

type FileState = DownloadStatus | 'Unknown' | 'Unsent' | 'Downloadable' | 'Unavailable';

interface IconInputs {
  readonly mimeType: string;
  readonly progress: number;
}

interface StateView {
  /** What the patient reads below the icon. */
  readonly label: string;
  /** What a screen reader tells of the file. */
  readonly name: string;
  readonly Icon: (inputs: IconInputs) => ReactElement;
  readonly press?: 'download' | 'open';
  readonly error?: string;
}

const ICON_SIZE = { width: 45, height: 45 };

const useFill = () => useTheme().text.defaultColor;

const WarningIcon = () => <IconDownloadWarning {...ICON_SIZE} fill={useFill()} />;

const ProgressIcon = ({ progress }: Pick<IconInputs, 'progress'>) => (
  <IconDownloadProgress {...ICON_SIZE} fill={useFill()} progressPercentage={progress} />
);

const OpenIcon = styled(View, { flexDirection: 'row', alignItems: 'center', height: 45 });

function FileIconForMimeType({ mimeType }: Pick<IconInputs, 'mimeType'>) {
  const fill = useFill();
  const Icon = mimeType.toLowerCase().startsWith('image/') ? IconFileImage : IconNotes;
  return (
    <OpenIcon>
      <Icon width={40} height={40} fill={fill} />
      <IconArrowOpen width={15} height={15} fill={fill} />
    </OpenIcon>
  );
}

const views: Readonly<Record<FileState, StateView>> = {
  Unknown: {
    label: 'loading',
    name: 'unknown status shared file',
    Icon: () => <ThemedActivityIndicator />,
  },
  Unsent: {
    label: 'not sent',
    name: 'unsent shared file',
    Icon: WarningIcon,
    press: 'open',
    error: 'Failed to send. Your clinic does not have this file.',
  },
  Downloadable: {
    label: 'download',
    name: 'download shared file',
    Icon: () => <IconDownload {...ICON_SIZE} fill={useFill()} />,
    press: 'download',
  },
  Queued: {
    label: 'queued',
    name: 'queued shared file',
    Icon: () => <ProgressIcon progress={0} />,
  },
  Downloading: { label: 'downloading', name: 'downloading shared file', Icon: ProgressIcon },
  Succeeded: {
    label: 'open',
    name: 'available shared file',
    Icon: FileIconForMimeType,
    press: 'open',
  },
  Failed: {
    label: 'retry',
    name: 'failed download shared file',
    Icon: WarningIcon,
    press: 'download',
    error: 'An error occurred, tap retry to try again.',
  },
  Unavailable: {
    label: 'unavailable',
    name: 'unavailable shared file',
    Icon: WarningIcon,
    error: 'File unavailable.',
  },
};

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
function useIsOnDevice({ pathToFile }: SharedFile): boolean | undefined {
  const [isOnDevice, setOnDevice] = useState<boolean>();
  useEffect(() => {
    const find = async () => !!(await files.find(pathToFile));
    find().then(setOnDevice, (error) => {
      reportThrown(error);
      setOnDevice(false);
    });
  }, [pathToFile]);
  return isOnDevice;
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
export function SharedFileListItem({ sharedFile }: { readonly sharedFile: SharedFile }) {
  const { id, name, size, mimeType, contentUrl = '', pathToFile } = sharedFile;
  const dispatch = useDispatch();
  const status = useSelector((state: RootState) => state.files.status.get(id));
  const progress = useSelector((state: RootState) => state.files.progress.get(id)) ?? 0;
  const isGivenUp = useSelector(syncItemStatusSelector).get(id) === 'Abandoned';
  const isOnDevice = useIsOnDevice(sharedFile);
  const state = isGivenUp ? 'Unsent' : stateOf(sharedFile, isOnDevice, status);
  const { label, name: stateName, Icon, press, error } = views[state];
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
  return (
    <ThemedPressable accessibilityHint={description} onPress={() => dispatch(actions[press]())}>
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
