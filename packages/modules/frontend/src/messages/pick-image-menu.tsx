import { BaseExtendableError, ensureIsError } from '@ql/core/errors';
import { reportError, reportThrown } from '@ql/core/reporting';
import type { FileUploadConfiguration, SharedFile } from '@ql/domain/files';
import { alert } from '@ql/platform/dialogs';
import { imagePicker, type PickedImage } from '@ql/platform/image-picker';
import type { ReactNode } from 'react';

import { obtainPermission } from '../permissions';
import { showUnexpectedErrorDialog } from '../support';
import { Menu } from '../widgets';
import { createSharedFiles, showRejectedFilesDialog } from './picked-images';

export class ImagePickerError extends BaseExtendableError {
  override name = 'ImagePickerError';
  override reportError = true;

  constructor(cause: Error) {
    super(`Failed to pick image. Error: ${cause.message}`, cause);
  }
}

const actions = [
  { id: 'ChooseFromPhotos', title: 'Choose from Photos...' },
  { id: 'TakePhoto', title: 'Take photo...' },
] as const;

type ActionId = (typeof actions)[number]['id'];

interface PickImageMenuInputs {
  readonly fileUploadConfiguration: FileUploadConfiguration | undefined;
  readonly onImagesSelected: (files: readonly SharedFile[]) => void;
  readonly beforeOpenSystemSettings: () => void;
  /** iPhones hand photos over some seconds after they were chosen. */
  readonly onPicking: (isPicking: boolean) => void;
  readonly children: (open: () => void) => ReactNode;
}

/** Lets the patient attach photos, and explains why some can't be. */
export function PickImageMenu({
  fileUploadConfiguration: configuration,
  onImagesSelected,
  beforeOpenSystemSettings,
  onPicking,
  children,
}: PickImageMenuInputs) {
  async function pick(id: ActionId): Promise<readonly PickedImage[]> {
    try {
      if (id === 'ChooseFromPhotos') return await imagePicker.choosePhotos();
      const isAllowed = await obtainPermission('camera', beforeOpenSystemSettings);
      return isAllowed ? await imagePicker.takePhoto() : [];
    } catch (error) {
      reportError(new ImagePickerError(ensureIsError(error)));
      showUnexpectedErrorDialog();
      return [];
    }
  }

  async function attach(id: ActionId) {
    onPicking(true);
    try {
      const images = await pick(id);
      const { acceptedFiles, rejections } = await createSharedFiles(images, configuration);
      if (acceptedFiles.length > 0) onImagesSelected(acceptedFiles);
      for (const rejection of rejections) reportError(rejection);
      if (rejections.length > 0) await showRejectedFilesDialog(rejections, configuration);
    } catch (error) {
      reportThrown(error);
      await alert(
        'Sorry, something went wrong, please try again or contact support if the problem persists',
      );
    } finally {
      onPicking(false);
    }
  }

  return (
    <Menu actions={actions} onAction={(id) => void attach(id)}>
      {children}
    </Menu>
  );
}
