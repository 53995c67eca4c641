import { afterAll, beforeAll, beforeEach } from 'vitest';

import type { Host } from './http/hosts';
import { startClinic } from './server';

/** A clinic for the tests of a file, and somebody who asks it; each test begins with the samples. */
export function clinicOfThisFile() {
  let clinic: Awaited<ReturnType<typeof startClinic>>;

  beforeAll(async () => {
    clinic = await startClinic();
  });
  beforeEach(() => clinic.reset());
  afterAll(() => clinic.stop());

  const ask = (host: Host, path: string, init?: RequestInit) =>
    fetch(clinic.address(host, path), { redirect: 'manual', ...init });

  const logIn = (userName: string, password = clinic.password) =>
    ask('identity', '/api/token', {
      headers: { Authorization: `Basic ${btoa(`${userName}:${password}`)}` },
    });

  /** Asks as the account; `PATIENT` in a path is its patient's address. */
  async function signIn(userName: string) {
    const { token } = await (await logIn(userName)).json();
    const patient = `/api/patients/${clinic.account(userName).patient.personId}`;
    return (path: string, { method, body, headers, host = 'patient' }: Sent = {}) =>
      ask(host, path.replace('PATIENT', patient), {
        method: method ?? (body === undefined ? 'GET' : 'POST'),
        headers: { Authorization: `Bearer ${token}`, ...headers },
        body: body instanceof FormData ? body : JSON.stringify(body),
      });
  }

  return { clinic: () => clinic, ask, logIn, signIn };
}

interface Sent {
  method?: string;
  body?: unknown;
  headers?: Record<string, string>;
  host?: Host;
}

/** A form as uploads send it. */
export function upload(data?: object): FormData {
  const form = new FormData();
  form.append('file', new Blob(['%PDF']), 'R_sum_ 2.pdf');
  if (data) form.append('data', new Blob([JSON.stringify(data)], { type: 'application/json' }));
  return form;
}
