import * as v from 'valibot';

import type { Clinic } from '../clinic';
import { check } from '../http/bodies';
import { get, type Route } from '../http/routes';
import { Fault } from './faults';
import { merge } from './merge';

const time = v.pipe(v.string(), v.isoTimestamp());

const change = (
  method: 'PUT' | 'PATCH' | 'POST',
  path: string,
  carryOut: (clinic: Clinic, body: unknown, params: Readonly<Record<string, string>>) => void,
): Route => ({
  method,
  path,
  answer({ clinic, body, params }) {
    carryOut(clinic, body, params);
    return { status: 204 };
  },
});

/** For whoever tries the clinic from another process; tests hold the clinic itself. */
export const controlRoutes: readonly Route[] = [
  get('/journal', ({ clinic }) => ({ body: clinic.journal })),
  get('/faults', ({ clinic }) => ({ body: clinic.faults })),
  change('PUT', '/faults', ({ faults }, body) => {
    faults.splice(0, faults.length, ...check(v.array(Fault), body));
  }),
  change('PUT', '/clock', ({ clock }, body) => clock.set(new Date(check(time, body)))),
  change('PATCH', '/accounts/:userName', (clinic, body, { userName = '' }) =>
    merge(clinic.account(userName), body),
  ),
  change('POST', '/reset', (clinic) => clinic.reset()),
];
