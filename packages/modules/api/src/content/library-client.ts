import type { BuildConfiguration } from '@ql/core/build-configuration';
import type { Location } from '@ql/domain/content';
import type { QuarroJWT } from '@ql/domain/sign-in';
import * as v from 'valibot';

import { AbstractQLPlatformApiClient, path, readForm, type ClientSurroundings } from '../requests';

const contentUrls = v.object({ video: v.string(), webPlayer: v.string(), thumbnail: v.string() });

export type BunnynetContentUrls = Readonly<v.InferOutput<typeof contentUrls>>;

interface VideoIdentity {
  readonly libraryId: string;
  readonly videoId: string;
}

export class QLPlatformLibraryApiClient extends AbstractQLPlatformApiClient {
  readonly getBunnynetContentUrls = async (
    { packageId, id }: Location,
    { libraryId, videoId }: VideoIdentity,
    token: QuarroJWT,
  ): Promise<BunnynetContentUrls> => {
    const { body } = await this.sendGetRequest(
      token,
      path`/browse/packages/${packageId}/article/${id}/content/bunnynetvideo/${libraryId}/${videoId}.json`,
    );
    return readForm(contentUrls, body);
  };
}

export const qlPlatformLibraryApiClientFactory = (
  { quenlowPlatform }: BuildConfiguration,
  surroundings: ClientSurroundings,
) => new QLPlatformLibraryApiClient(quenlowPlatform.libraryWebsiteUrl, surroundings);
