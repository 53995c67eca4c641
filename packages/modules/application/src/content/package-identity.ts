import { API_CLIENT_USER_AGENT, readForm, withoutRequest } from '@ql/api/requests';
import { ConnectionError, HttpCommunicationError } from '@ql/domain/communication';
import { InvalidContentPackageError, type PackageIdentity } from '@ql/domain/content';
import type { ContentProductOption } from '@ql/domain/products';
import { request } from '@ql/platform/http';
import * as v from 'valibot';

const identityForm = v.object({
  id: v.string(),
  version: v.number(),
  content: v.object({ href: v.string() }),
});

/** Asks the content host which version there is. It is a foreign host and gets no credentials. */
export async function getPackageIdentity(
  option: ContentProductOption,
  signal: AbortSignal,
): Promise<PackageIdentity> {
  const { packageId, resourceLocation } = option;
  const noConnection = (failure: unknown) => {
    throw new ConnectionError(
      `Couldn't get package identity [${packageId}].`,
      withoutRequest(failure),
      undefined,
      { contentProductOption: { ...option } },
    );
  };
  const response = await request({
    method: 'GET',
    url: resourceLocation,
    signal,
    headers: {
      Accept: 'application/json',
      'Content-Type': 'application/json',
      'User-Agent': API_CLIENT_USER_AGENT,
      'Cache-Control': 'no-cache, no-store, must-revalidate',
    },
  }).catch(noConnection);
  const { status } = response;
  if (status >= 400) {
    throw new HttpCommunicationError(`GET ${resourceLocation} answered ${status}`, status);
  }
  const { id, version, content } = readForm(identityForm, await response.json());
  if (id !== packageId) {
    throw new InvalidContentPackageError(
      `ContentProductOption id [${packageId}] doesn't match package identity id [${id}]`,
    );
  }
  return { id, version, downloadLocation: content.href };
}
