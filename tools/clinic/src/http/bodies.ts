import type { IncomingMessage } from 'node:http';

import * as v from 'valibot';

import { Refusal } from './answers';

export class UploadedFile {
  constructor(
    readonly name: string,
    readonly type: string,
    readonly content: Buffer,
  ) {}

  /** In the journal a file stands without its content. */
  toJSON() {
    return { name: this.name, type: this.type, size: this.content.length };
  }
}

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    throw new Refusal(400, 'The body is no JSON');
  }
}

function readParts(body: Buffer, boundary: string): Record<string, unknown> {
  const parts: Record<string, unknown> = {};
  // One character for each byte.
  for (const part of body.toString('latin1').split(`--${boundary}`).slice(1, -1)) {
    const end = part.indexOf('\r\n\r\n');
    const head = part.slice(0, end);
    const content = Buffer.from(part.slice(end + 4, -2), 'latin1');
    const header = (pattern: RegExp) => pattern.exec(head)?.[1] ?? '';
    const name = header(/ name="([^"]*)"/);
    parts[name] =
      name === 'data'
        ? parse(content.toString())
        : new UploadedFile(
            header(/ filename="([^"]*)"/),
            header(/^content-type: *(.+)$/im),
            content,
          );
  }
  return parts;
}

/** JSON as its value; a form as an object of its files and of the JSON in its part "data". */
export async function readBody(request: IncomingMessage): Promise<unknown> {
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk);
  const body = Buffer.concat(chunks);
  if (body.length === 0) return undefined;
  const boundary = /^multipart\/.*boundary="?([^";]+)/.exec(request.headers['content-type'] ?? '');
  return boundary?.[1] ? readParts(body, boundary[1]) : parse(body.toString());
}

export function check<Schema extends v.GenericSchema>(
  schema: Schema,
  body: unknown,
): v.InferOutput<Schema> {
  const result = v.safeParse(schema, body);
  if (result.success) return result.output;
  const reasons = result.issues.map(
    (issue) => `${v.getDotPath(issue) ?? 'The body'}: ${issue.message}`,
  );
  throw new Refusal(400, reasons.join('; '));
}
