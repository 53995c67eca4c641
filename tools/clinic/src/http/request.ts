import type { IncomingHttpHeaders, IncomingMessage } from 'node:http';

import type { Clinic } from '../clinic';
import { hosts, type Host } from './hosts';

export class ClinicRequest {
  readonly method: string;
  readonly headers: IncomingHttpHeaders;
  readonly hostname: string;
  /** As it came, each segment still encoded. */
  readonly path: string;
  readonly query: URLSearchParams;
  params: Readonly<Record<string, string>> = {};
  body: unknown;
  private readonly port: string;

  constructor(
    { method = '', url = '', headers }: IncomingMessage,
    readonly clinic: Clinic,
  ) {
    const [path = '', query] = url.split('?');
    const [hostname = '', port = '80'] = (headers.host ?? '').split(':');
    this.method = method;
    this.headers = headers;
    this.hostname = hostname;
    this.port = port;
    this.path = path;
    this.query = new URLSearchParams(query);
  }

  /** An address of this clinic, by the port that the request knows it under. */
  address(host: Host, path: string): string {
    return `http://${hosts[host]}:${this.port}${path}`;
  }
}
