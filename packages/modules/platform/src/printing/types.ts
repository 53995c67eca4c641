/** In points, 72 to the inch. */
export interface PageSize {
  readonly width: number;
  readonly height: number;
}

/** Above and below each page, in points. Printers leave it white. */
export const PAGE_EDGE = 20;

export interface PrintableFile {
  readonly name: string;
  readonly pathToFile: string;
  readonly paperSize: { readonly isLandscape: boolean };
}

export interface Printing {
  /** Documents lie here until whoever asked for them deletes them. */
  readonly folder: string;
  /** Makes a PDF document of a page; answers with its path. */
  readonly toPdf: (html: string, size: PageSize) => Promise<string>;
  /** Opens the system's print window. Android's reads the file as long as it is open. */
  readonly print: (file: PrintableFile) => Promise<void>;
}
