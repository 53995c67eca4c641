import { createHash } from 'node:crypto';

import type * as v from 'valibot';

import type { Answer } from '../http/answers';
import { check } from '../http/bodies';
import type { ClinicRequest } from '../http/request';
import type { Route } from '../http/routes';
import type { Account } from './types';
import { accountOfRequest } from './signed-in';

const API = '/api';

/** The address of what belongs to a patient. */
export const ofPatient = (path: string) => `${API}/patients/:personId/${path}`;

interface Handling<Body> {
  /** Tells what is sent again from what is new; without it the whole body does. */
  key?: (body: Body) => readonly string[];
  /** What it changes besides the records; only when it is new. */
  effect?: (body: Body, account: Account, request: ClinicRequest) => void;
  answer?: (body: Body, request: ClinicRequest) => object;
  withoutLocation?: boolean;
}

const digestOf = (body: unknown) =>
  createHash('sha256').update(JSON.stringify(body)).digest('hex').slice(0, 32);

/** Checks what the patient's side sends, and keeps it below the address that it was sent to. */
export function record<Schema extends v.GenericSchema>(
  method: 'POST' | 'PATCH' | 'PUT',
  path: string,
  schema: Schema,
  {
    key = (body) => [digestOf(body)],
    effect,
    answer,
    withoutLocation,
  }: Handling<v.InferOutput<Schema>> = {},
): Route {
  return {
    method,
    path,
    answer(request): Answer {
      const account = accountOfRequest(request);
      const { records, personId } = account.patient;
      const body = check(schema, request.body);

      const asked = request.path.slice(API.length);
      const address = asked.startsWith('/patients/') ? asked : `/patients/${personId}${asked}`;
      const place = [address, ...key(body).map(encodeURIComponent)].join('/');
      if (!(place in records)) {
        effect?.(body, account, request);
        records[place] = body;
      }
      const isNew = method === 'POST';
      return {
        status: isNew ? 201 : 200,
        headers: withoutLocation ? undefined : { Location: isNew ? place : address },
        body: answer?.(body, request),
      };
    },
  };
}

/** For what happens once to something that has an address of its own. */
export const once = { key: () => [] };

export const byId = { key: ({ id }: { id: string }) => [id] };
