import { keyStore } from '@ql/platform/key-store';

const secretsByPhone = new Map<string, Map<string, string>>();

const realFetch = globalThis.fetch;

/** Real time, in which the clinic answers. */
const moment = () => new Promise((resolve) => setImmediate(resolve));

/** Breaks off for whoever reads it, and only for them. */
const brokenBody = (error: unknown) =>
  new ReadableStream({ start: (controller) => controller.error(error) });

/**
 * The network and the key store of one phone. Once they are cut off they never answer again, as if
 * the process that asked had ended.
 */
export function createSurroundings(phone: string) {
  let isCutOff = false;
  let requestsUnderWay = 0;

  const answered = <Value>(answer: Promise<Value>) =>
    new Promise<Value>((resolve, reject) => {
      answer.then(
        (value) => isCutOff || resolve(value),
        (error: unknown) => isCutOff || reject(error),
      );
    });

  /** An answer comes whole, so that nothing is left to wait for once it is there. */
  async function fetchWhole(...request: Parameters<typeof fetch>): Promise<Response> {
    requestsUnderWay += 1;
    try {
      const asked = new Request(...request);
      // Left to itself, a simulated page fails at an answer that nothing has changed.
      asked.headers.set('Cache-Control', 'no-cache');
      const answer = await realFetch(asked);
      const body = await answer.arrayBuffer().catch(brokenBody);
      return new Response(
        body instanceof ArrayBuffer && body.byteLength === 0 ? null : body,
        answer,
      );
    } finally {
      requestsUnderWay -= 1;
    }
  }

  const secrets = secretsByPhone.get(phone) ?? new Map<string, string>();
  secretsByPhone.set(phone, secrets);
  Object.assign(keyStore, {
    get: (name: string) => answered(Promise.resolve(secrets.get(name))),
    set: (name: string, value: string) => answered(Promise.resolve(void secrets.set(name, value))),
    delete: (name: string) => answered(Promise.resolve(void secrets.delete(name))),
    list: () => answered(Promise.resolve([...secrets.keys()])),
  });
  globalThis.fetch = (...request) => answered(fetchWhole(...request));

  return {
    moment,
    /** Until all requests are answered, and whatever follows from the answers has been done. */
    settle: async () => {
      let quietMoments = 0;
      while (quietMoments < 2) {
        await moment();
        quietMoments = requestsUnderWay > 0 ? 0 : quietMoments + 1;
      }
    },
    cutOff() {
      isCutOff = true;
    },
  };
}
