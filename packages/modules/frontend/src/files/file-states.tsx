import type { DownloadStatus } from '@ql/state/files';
import type { ReactElement } from 'react';
import { View } from 'react-native';

import {
  IconArrowOpen,
  IconDownload,
  IconDownloadProgress,
  IconDownloadWarning,
  IconFileImage,
  IconNotes,
} from '../drawings';
import { styled, useTheme } from '../theme';
import { ThemedActivityIndicator } from '../widgets';

/** What a file can be, as patients see it. */
export type FileState = DownloadStatus | 'Unknown' | 'Unsent' | 'Downloadable' | 'Unavailable';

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

export const fileStates: Readonly<Record<FileState, StateView>> = {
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
