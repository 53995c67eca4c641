export interface Clipboard {
  readonly copy: (text: string) => Promise<void>;
}
