import type { ServerResponse } from 'node:http';

import type { Answer } from './answers';

function toBytes(body: unknown): { type: string; content: Uint8Array } {
  if (body instanceof Uint8Array) return { type: 'application/octet-stream', content: body };
  if (typeof body === 'string')
    return { type: 'text/plain; charset=utf-8', content: Buffer.from(body) };
  return { type: 'application/json', content: Buffer.from(JSON.stringify(body) ?? '') };
}

export function send(
  outgoing: ServerResponse,
  { status = 200, headers, body }: Answer,
  isCutHalfWay = false,
) {
  const { type, content } = toBytes(body);
  const allHeaders = {
    'Cache-Control': 'no-store',
    'Content-Type': type,
    // One byte that never comes tells an empty body from one that was cut.
    'Content-Length': String(content.length + (isCutHalfWay ? 1 : 0)),
    ...headers,
  };
  outgoing.statusCode = status;
  for (const [name, value] of Object.entries(allHeaders)) {
    if (value !== null) outgoing.setHeader(name, value);
  }
  if (!isCutHalfWay) outgoing.end(content);
  else outgoing.write(content.subarray(0, content.length / 2), () => outgoing.destroy());
}
