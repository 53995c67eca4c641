import {
  ensureIsError,
  IllegalArgumentError,
  IllegalStateError,
  type HTTPURL,
  type JsonValue,
} from '@ql/core/errors';
import { reportError } from '@ql/core/reporting';
import { ConnectionError, HttpCommunicationError } from '@ql/domain/communication';
import { files } from '@ql/platform/files';
import { upload, type UploadAnswer, type UploadPart } from '@ql/platform/http';
import { random } from '@ql/platform/random';

import { addressOf, type ApiPath } from './paths';
import { refuseStatus, withoutRequest } from './send';
import { API_CLIENT_USER_AGENT } from './user-agent';

export interface FileToUpload {
  readonly name: string;
  readonly pathToFile: string;
  readonly mimeType: string;
}

export interface UploadResult {
  readonly location: string;
  /** The answer's body as it came. */
  readonly data: string;
}

export interface FileAndData {
  readonly base: HTTPURL;
  readonly path: ApiPath;
  readonly authorization: string;
  readonly file: FileToUpload;
  readonly data?: JsonValue;
  readonly deleteFileAfter: boolean;
  readonly signal?: AbortSignal;
}

// What a form needs besides its files.
const FRAME_IN_BYTES = 1000;

// Phones write a name into the form as it is, where quotes and line ends would forge headers.
const sendableName = (name: string) => name.replace(/[^ -~]|"/gu, '_');

async function createParts(
  { file, data }: FileAndData,
  dataPath: string,
): Promise<readonly UploadPart[]> {
  const { name, pathToFile, mimeType } = file;
  if (!(await files.find(pathToFile))) {
    throw new IllegalArgumentError(`Local file ${pathToFile} does not exits`);
  }
  const part = { name: 'file', fileName: sendableName(name), type: mimeType, path: pathToFile };
  if (data === undefined) return [part];
  await files.writeText(dataPath, JSON.stringify(data));
  const fileName = dataPath.slice(dataPath.lastIndexOf('/') + 1);
  return [part, { name: 'data', fileName, type: 'application/json', path: dataPath }];
}

/** A server that finds an upload too large may just end the connection. */
async function explainBreak(
  failure: unknown,
  url: string,
  parts: readonly UploadPart[],
  findMaxSize: () => Promise<number | undefined>,
): Promise<never> {
  const cause = withoutRequest(failure);
  const noConnection = new ConnectionError(`POST failed for URL [${url}]: ${cause.message}`, cause);
  const maxSize = await findMaxSize().catch((error: unknown) => {
    throw error instanceof IllegalStateError ? error : noConnection;
  });
  if (!maxSize) throw new IllegalStateError(`maxSizeInBytes was not defined: ${cause}`);
  const found = await Promise.all(parts.map(({ path }) => files.find(path)));
  const size = found.reduce((sum, file) => sum + (file?.size ?? 0), FRAME_IN_BYTES);
  if (size > maxSize) {
    throw new HttpCommunicationError(`Assumed payload too large: ${cause}`, 413);
  }
  throw noConnection;
}

function readAnswer({ status, headers, body }: UploadAnswer, url: string, fileName: string) {
  // So browsers tell of a redirect.
  if (!status) {
    throw new ConnectionError(`POST failed for URL [${url}], the app is probably offline`);
  }
  const names = Object.keys(headers);
  const location = headers[names.find((name) => name.toLowerCase() === 'location') ?? ''];
  if (location) return { location, data: body };
  const error = new IllegalStateError(
    `Location response header was undefined when uploading file ${fileName}`,
  );
  reportError(error, { status, headers: names }, { fileUploadFailed: 'true' });
  throw error;
}

export async function removeFile(path: string) {
  try {
    if (await files.find(path)) await files.delete(path);
  } catch (error) {
    // An upload that has arrived must not count as failed, or it is sent again.
    reportError(ensureIsError(error));
  }
}

/** The largest size is only asked for when the upload breaks off. */
export async function uploadFileAndData(
  sent: FileAndData,
  findMaxSize: () => Promise<number | undefined>,
): Promise<UploadResult> {
  const { base, path, authorization, file, deleteFileAfter, signal } = sent;
  const url = addressOf(base, path);
  const headers = { Authorization: authorization, 'User-Agent': API_CLIENT_USER_AGENT };
  const dataPath = `${files.temporary}/file-upload-details/${random.uuid()}.data`;
  try {
    const parts = await createParts(sent, dataPath);
    const answer = await upload({ url, headers, parts, signal }).catch((failure: unknown) =>
      explainBreak(failure, url, parts, findMaxSize),
    );
    refuseStatus('POST', answer.status);
    return readAnswer(answer, url, file.name);
  } finally {
    await removeFile(dataPath);
    if (deleteFileAfter) await removeFile(file.pathToFile);
  }
}
