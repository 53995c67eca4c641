import type { ZonedDateTime } from '@ql/core/dates';
import { BaseExtendableError } from '@ql/core/errors';

/** In points, 72 to the inch. */
export interface PaperSize {
  readonly width: number;
  readonly height: number;
  readonly isLandscape: boolean;
}

/** A report on the device. Whoever asked for it owns the file. */
export interface PdfFile {
  readonly name: string;
  readonly mimeType: 'application/pdf';
  /** In bytes. */
  readonly size: number;
  readonly whenCreated: ZonedDateTime;
  readonly pathToFile: string;
  readonly paperSize: PaperSize;
}

export class PDFGenerationError extends BaseExtendableError {
  override name = 'PDFGenerationError';
  override reportError = true;

  constructor(
    message: string,
    /** Of the request that failed. */
    readonly id: string,
    override displayToUser: boolean,
  ) {
    super(message, undefined, undefined, { id });
  }
}
