import { once } from 'node:events';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';

import { Clinic } from './clinic';
import { spoil, strike, type Fault } from './control/faults';
import { journalEntry } from './control/journal';
import { Refusal, type Answer } from './http/answers';
import { readBody } from './http/bodies';
import { hosts, resolveLocalhostNames, type Host } from './http/hosts';
import { ClinicRequest } from './http/request';
import { answerByRoute } from './http/routes';
import { send } from './http/sending';
import { routesByHost } from './routes';

export type { Fault } from './control/faults';
export { knownMedicine } from './samples/medicine';

const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

const preflight: Answer = {
  status: 204,
  headers: {
    'Access-Control-Allow-Headers':
      'authorization, content-type, if-none-match, cache-control, user-agent, sentry-trace, baggage',
    'Access-Control-Allow-Methods': 'GET, HEAD, POST, PUT, PATCH',
    'Access-Control-Max-Age': '600',
  },
};

async function answer(
  incoming: IncomingMessage,
  request: ClinicRequest,
  fault?: Fault,
): Promise<Answer> {
  try {
    request.body = await readBody(incoming);
    if (fault?.status) return { status: fault.status };
    return answerByRoute(routesByHost[request.hostname] ?? [], request);
  } catch (error) {
    if (error instanceof Refusal) return { status: error.status, body: { reason: error.message } };
    // An upload that the other side broke off is no fault of the clinic.
    if (incoming.complete) console.error(error);
    return { status: 500 };
  }
}

async function handle(clinic: Clinic, incoming: IncomingMessage, outgoing: ServerResponse) {
  const request = new ClinicRequest(incoming, clinic);
  if (request.hostname === hosts.control) return send(outgoing, await answer(incoming, request));

  outgoing.setHeader('Access-Control-Allow-Origin', '*');
  outgoing.setHeader('Access-Control-Expose-Headers', 'Location, ETag');
  if (request.method === 'OPTIONS') return send(outgoing, preflight);

  const fault = strike(clinic.faults, request);
  const entry = journalEntry(request, fault);
  clinic.journal.push(entry);
  if (fault?.delayInMilliseconds) await pause(fault.delayInMilliseconds);
  if (fault?.cut === 'before') return outgoing.destroy();

  const sound = await answer(incoming, request, fault);
  entry.body = request.body;
  if (fault?.cut === 'after') return outgoing.destroy();
  const sent = fault ? spoil(sound, fault) : sound;
  entry.status = sent.status ?? 200;
  send(outgoing, sent, fault?.cut === 'half-way');
}

interface Settings {
  /** Without it the clinic takes a free port. */
  port?: number;
  /** Of every sample account. */
  password?: string;
}

/** Starts a clinic in this process, on the loopback address. */
export async function startClinic({ port = 0, password = 'sample-password' }: Settings = {}) {
  resolveLocalhostNames();
  const clinic = new Clinic(password);
  const server = createServer((incoming, outgoing) => void handle(clinic, incoming, outgoing));
  // A connection that ends by itself would break the next request on it.
  server.keepAliveTimeout = 0;
  server.listen(port, '127.0.0.1');
  await once(server, 'listening');
  const { port: takenPort } = server.address() as AddressInfo;

  return Object.assign(clinic, {
    address: (host: Host, path = '') => `http://${hosts[host]}:${takenPort}${path}`,
    async stop() {
      server.closeAllConnections();
      await new Promise((resolve) => server.close(resolve));
    },
  });
}

type RunningClinic = Awaited<ReturnType<typeof startClinic>>;
export type { RunningClinic as Clinic };
