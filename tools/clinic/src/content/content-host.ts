import { strToU8, zipSync } from 'fflate';

import { Refusal, type Answer } from '../http/answers';
import type { ClinicRequest } from '../http/request';
import { get, type Route } from '../http/routes';
import { libraries } from '../samples/library';
import { filmRoutes } from './films';
import { zipPackage } from './packages';
import { drawLandscape, drawLogo } from './pictures';

/** Whoever sends credentials to a foreign host has leaked them. */
function refuseCredentials({ headers }: ClinicRequest) {
  if (headers.authorization) throw new Refusal(400, 'Credentials have no business here');
}

function packageIdentity(request: ClinicRequest): Answer {
  refuseCredentials(request);
  const id = request.params.file?.replace(/\.json$/, '') ?? '';
  if (!(id in libraries)) throw new Refusal(404, 'No such package');
  const version = request.clinic.packageVersions[id] ?? 1;
  const href = request.address('content', `/packages/${id}/${version}/package.zip`);
  return { body: { id, version, content: { href } } };
}

const archives = new Map<string, Uint8Array>();

function packageArchive(request: ClinicRequest): Answer {
  refuseCredentials(request);
  const { id = '', version } = request.params;
  const library = libraries[id];
  if (!library) throw new Refusal(404, 'No such package');
  const archive = archives.get(request.path) ?? zipPackage(library(Number(version)));
  archives.set(request.path, archive);
  return { headers: { 'Content-Type': 'application/zip' }, body: archive };
}

const png = (body: Buffer): Answer => ({ headers: { 'Content-Type': 'image/png' }, body });

export const contentRoutes: readonly Route[] = [
  get('/packages/:file', packageIdentity),
  get('/packages/:id/:version/package.zip', packageArchive),
  get('/archives/climbing.zip', () => ({
    headers: { 'Content-Type': 'application/zip' },
    body: zipSync({ '../climbed.txt': strToU8('This file must never be written.') }),
  })),
  get('/programmes/images/:file', ({ params }) => {
    const planId = params.file?.replace(/(?:@[\d.]+x)?\.jpg$/, '') ?? '';
    return png(drawLandscape(planId, 642, 321));
  }),
  get('/logos/:file', ({ params }) => {
    const name = params.file?.replace(/\.png$/, '') ?? '';
    if (name === 'missing') throw new Refusal(404, 'No such logo');
    return png(drawLogo(name));
  }),
  ...filmRoutes,
];
