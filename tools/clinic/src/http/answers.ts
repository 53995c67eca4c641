export interface Answer {
  status?: number;
  headers?: Readonly<Record<string, string | null>>;
  /** Sent as it is when it is text or bytes, else as JSON. */
  body?: unknown;
}

/** Ends a request with a status and the reason. */
export class Refusal extends Error {
  override name = 'Refusal';

  constructor(
    readonly status: number,
    reason: string,
  ) {
    super(reason);
  }
}

export const page = (title: string, content: string): Answer => ({
  headers: { 'Content-Type': 'text/html; charset=utf-8' },
  body: `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${title}</title>
<style>body { font: 1.1rem/1.5 system-ui; max-width: 34rem; margin: 3rem auto; padding: 0 1rem }</style>
${content}
</html>`,
});
