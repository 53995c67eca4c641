import type { Ref } from 'react';

export interface WebPage {
  readonly send: (text: string) => void;
}

export interface WebViewInputs {
  readonly ref: Ref<WebPage>;
  /** No other page is ever shown in its place. */
  readonly address: string;
  /** Names the page for screen readers. */
  readonly title: string;
  /** Hears what the page itself says, not what is embedded in it. */
  readonly onMessage: (text: string) => void;
  /** When the page can't be loaded. Browsers don't tell. */
  readonly onFailed: (reason: string) => void;
}
