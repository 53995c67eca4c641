import type { ClinicRequest } from '../http/request';
import type { Fault } from './faults';

export interface JournalEntry {
  readonly when: Date;
  readonly method: string;
  readonly host: string;
  readonly path: string;
  readonly query: Readonly<Record<string, string>>;
  /** Their names alone. */
  readonly headers: readonly string[];
  /** Their kind alone, when there were any. */
  readonly credentials?: string;
  readonly fault?: Fault;
  body?: unknown;
  /** Missing when no answer was sent. */
  status?: number;
}

export function journalEntry(request: ClinicRequest, fault?: Fault): JournalEntry {
  const { token, ...query } = Object.fromEntries(request.query);
  const authorization = request.headers.authorization?.split(' ')[0];
  return {
    when: request.clinic.clock.now(),
    method: request.method,
    host: request.hostname,
    path: request.path,
    query,
    headers: Object.keys(request.headers),
    credentials: authorization ?? (token && 'token'),
    fault,
  };
}
