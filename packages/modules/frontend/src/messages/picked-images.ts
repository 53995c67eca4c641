import { boundClock } from '@ql/core/container';
import { LocalDateTime, ZonedDateTime } from '@ql/core/dates';
import { BaseExtendableError, ensureIsError } from '@ql/core/errors';
import { toCommaSeperatedString } from '@ql/core/formatting';
import type { FileUploadConfiguration, SharedFile } from '@ql/domain/files';
import { getFileAttachmentPathToDrafts } from '@ql/domain/messages';
import { alert } from '@ql/platform/dialogs';
import { files } from '@ql/platform/files';
import type { PickedImage } from '@ql/platform/image-picker';
import { random } from '@ql/platform/random';

import { describeFileSize } from '../files';
import { alertWithSupport } from '../support';

type RejectReason =
  | 'NO_FILENAME'
  | 'NO_SIZE'
  | 'NO_URI'
  | 'TOO_LARGE'
  | 'EXTENSION_NOT_SUPPORTED'
  | 'UNKNOWN';

export class RejectedFileError extends BaseExtendableError {
  override name = 'RejectedFileError';
  override reportError = true;

  constructor(
    readonly rejectReason: RejectReason,
    cause?: Error,
  ) {
    super(`Failed to share file. Error: ${rejectReason}`, cause, undefined, { rejectReason });
  }
}

const lastPart = (path: string) => path.slice(path.lastIndexOf('/') + 1);

function nameOf({ name, path = '' }: PickedImage): string | undefined {
  const found = lastPart(name ?? (lastPart(path).includes('.') ? path : ''));
  return ['', '.', '..'].includes(found) ? undefined : found;
}

const isAllowed = (name: string, { extensionAllowList }: FileUploadConfiguration) =>
  name.includes('.') &&
  extensionAllowList.some(
    (extension) => extension.toLowerCase() === name.slice(name.lastIndexOf('.')).toLowerCase(),
  );

/** Without a configuration nothing is known to be accepted. */
function refuse(
  { size }: PickedImage,
  name: string | undefined,
  configuration: FileUploadConfiguration | undefined,
): RejectReason | undefined {
  if (!size) return 'NO_SIZE';
  if (!name) return 'NO_FILENAME';
  if (!configuration || !isAllowed(name, configuration)) return 'EXTENSION_NOT_SUPPORTED';
  return size > configuration.maxSizeInBytes ? 'TOO_LARGE' : undefined;
}

function whenTaken({ whenTaken: taken }: PickedImage): ZonedDateTime {
  const clock = boundClock();
  try {
    if (taken) return LocalDateTime.parse(taken).atZone(clock.zone());
  } catch {
    // A camera whose clock was never set writes a day that doesn't exist.
  }
  return ZonedDateTime.now(clock);
}

/** Moves a picture to the draft. What is refused is deleted. */
async function accept(
  image: PickedImage,
  configuration: FileUploadConfiguration | undefined,
): Promise<SharedFile> {
  const { path, size = 0, mimeType = 'application/octet-stream' } = image;
  if (!path) throw new RejectedFileError('NO_URI');
  const name = nameOf(image);
  const reason = refuse(image, name, configuration);
  if (reason || !name) {
    await files.delete(path);
    throw new RejectedFileError(reason ?? 'NO_FILENAME');
  }
  const id = random.uuid();
  const pathToFile = getFileAttachmentPathToDrafts(name, id);
  try {
    await files.move(path, pathToFile);
  } catch (error) {
    throw new RejectedFileError('UNKNOWN', ensureIsError(error));
  }
  return { id, name, mimeType, size, whenCreated: whenTaken(image), pathToFile };
}

export async function createSharedFiles(
  images: readonly PickedImage[],
  configuration: FileUploadConfiguration | undefined,
) {
  const acceptedFiles: SharedFile[] = [];
  const rejections: RejectedFileError[] = [];
  for (const image of images) {
    try {
      acceptedFiles.push(await accept(image, configuration));
    } catch (error) {
      if (!(error instanceof RejectedFileError)) throw error;
      rejections.push(error);
    }
  }
  return { acceptedFiles, rejections };
}

const NAMED_EXTENSIONS = ['.jpg', '.jpeg', '.png'];
const TRY_AGAIN =
  'Please try again, if you continue to have issues please contact our support team.';

/** Explains what the patient can do about it. */
export async function showRejectedFilesDialog(
  rejections: readonly RejectedFileError[],
  configuration: FileUploadConfiguration | undefined,
) {
  const count = rejections.length;
  const title = `${count} image${count > 1 ? 's' : ''} could not be attached`;
  const isOfRules = ({ rejectReason }: RejectedFileError) =>
    rejectReason === 'TOO_LARGE' || rejectReason === 'EXTENSION_NOT_SUPPORTED';
  const texts: string[] = [];
  if (configuration && rejections.some(isOfRules)) {
    const { extensionAllowList, maxSizeInBytes } = configuration;
    const named = extensionAllowList.filter((extension) => NAMED_EXTENSIONS.includes(extension));
    const extensions = toCommaSeperatedString(named, false, 'or');
    texts.push(
      `Images should be a ${extensions}, and no larger than ${describeFileSize(maxSizeInBytes)}.`,
    );
  }
  if (rejections.every(isOfRules)) await alert(title, texts[0] ?? TRY_AGAIN);
  else await alertWithSupport(title, [...texts, TRY_AGAIN].join('\n\n'));
}
