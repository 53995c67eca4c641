import * as v from 'valibot';

import type { Answer } from '../http/answers';
import type { ClinicRequest } from '../http/request';
import { merge } from './merge';

export const Fault = v.strictObject({
  method: v.optional(v.string()),
  /** The path without its query; `*` stands for any text. */
  path: v.string(),
  /** How often it strikes; always, when it isn't told. */
  times: v.optional(v.number()),

  /** Answers so, and does nothing else. */
  status: v.optional(v.number()),
  delayInMilliseconds: v.optional(v.number()),
  /** Ends the connection before the request is read, after it is done, or amid the answer. */
  cut: v.optional(v.picklist(['before', 'after', 'half-way'])),
  /** Written over the answer's headers; null takes one away. */
  headers: v.optional(v.record(v.string(), v.nullable(v.string()))),
  /** Merged into the answer's JSON, where null takes a member away; a text replaces it. */
  body: v.optional(v.unknown()),
});

export type Fault = v.InferOutput<typeof Fault>;

function concerns(fault: Fault, { method, path }: ClinicRequest): boolean {
  const pattern = fault.path.replace(/[.+?^${}()|[\]\\]/g, String.raw`\$&`).replaceAll('*', '.*');
  return (fault.method ?? method) === method && new RegExp(`^${pattern}$`).test(path);
}

/** The first fault that concerns a request; its last strike removes it. */
export function strike(faults: Fault[], request: ClinicRequest): Fault | undefined {
  const index = faults.findIndex((fault) => concerns(fault, request));
  const fault = faults[index];
  if (fault?.times === 1) faults.splice(index, 1);
  else if (fault?.times) faults[index] = { ...fault, times: fault.times - 1 };
  return fault;
}

export function spoil(answer: Answer, { headers, body }: Fault): Answer {
  return {
    status: answer.status,
    headers: { ...answer.headers, ...headers },
    body: body === undefined ? answer.body : merge(structuredClone(answer.body), body),
  };
}
