import type { Clipboard } from './types';

interface ClipboardInMemory extends Clipboard {
  text: string | undefined;
}

export const clipboard: ClipboardInMemory = {
  text: undefined,
  async copy(text) {
    clipboard.text = text;
  },
};
