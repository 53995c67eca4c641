import type { ZonedDateTime } from '@ql/core/dates';

export interface SharedFile {
  readonly id: string;
  readonly name: string;
  readonly mimeType: string;
  /** In bytes. */
  readonly size: number;
  readonly whenCreated: ZonedDateTime;
  /** Where the file is on the device, or will be once it is downloaded. */
  readonly pathToFile: string;
  /** Absent until the platform holds the file. */
  readonly contentUrl?: string;
}

/** What the platform accepts from the patient. */
export interface FileUploadConfiguration {
  readonly maxSizeInBytes: number;
  readonly extensionAllowList: readonly string[];
}
