import { createHeldConfiguration } from './held-configuration';
import type { RemoteConfiguration } from './types';

const FILE = 'remote-configuration.json';
const PERIOD_IN_MS = 60_000;

const held = createHeldConfiguration();
let lastText: string | undefined;

async function look() {
  try {
    const answer = await fetch(FILE, { cache: 'no-cache' });
    // Without such a file many servers send the page itself.
    if (!answer.headers.get('Content-Type')?.includes('json')) return;
    const text = await answer.text();
    if (text === lastText) return;
    lastText = text;
    held.publish(JSON.parse(text));
  } catch (error) {
    const code = error instanceof SyntaxError ? 'unreadable' : 'config_update_stream_error';
    held.fail({ code, message: String(error) });
  }
}

/** Reads a file beside the page, for as long as somebody listens. */
export const remoteConfiguration: RemoteConfiguration = {
  ...held,
  onUpdate(listener) {
    const stop = held.onUpdate(listener);
    const timer = setInterval(look, PERIOD_IN_MS);
    void look();
    return () => {
      clearInterval(timer);
      stop();
    };
  },
};
