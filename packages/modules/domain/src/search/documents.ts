/** What can be found of one item of the library. */
export interface IndexableDocument {
  /** The item's content URL. */
  readonly id: string;
  readonly title: string;
  readonly subtitle?: string | undefined;
  readonly packageTitle: string;
  readonly packageSubtitle?: string | undefined;
  readonly sectionTitles?: string | undefined;
}

/** Tells from what a module's documents were made. */
export interface IndexHashCode {
  readonly moduleName: string;
  readonly hashCode: string;
}
