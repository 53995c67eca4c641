import { CORE_TYPES, getGlobalContainer } from '@ql/core/container';
import { ensureIsError, IllegalStateError } from '@ql/core/errors';
import { reportError } from '@ql/core/reporting';
import type { Location } from '@ql/domain/content';
import { isLoginSettledSelector, isNetworkConnectedSelector, jwtSelector } from '@ql/state/sign-in';
import { useIsFocused } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { useSelector } from 'react-redux';

import { IconPlayVideo } from '../../drawings';
import { useLoaded } from '../../widgets';
import { FailedFilm, FilmFrame, LoadingFilm, OfflineFilm, PlayableStill } from './frame';
import { Player } from './player';

interface BunnynetPlayerInputs {
  readonly videoId: string;
  readonly libraryId: string;
  readonly caption: string;
  /** The one that shows the film. */
  readonly article: Location;
}

/** Asked for once the platform can answer, and again only when the patient wants it. */
function useAddresses({ videoId, libraryId, article }: BunnynetPlayerInputs) {
  const isConnected = useSelector(isNetworkConnectedSelector);
  const canAsk = useSelector(isLoginSettledSelector) && isConnected;
  const [isAsked, setAsked] = useState(canAsk);
  if (canAsk && !isAsked) setAsked(true);
  return useLoaded(
    useCallback(async () => {
      if (!isAsked) return undefined;
      const container = getGlobalContainer();
      const token = jwtSelector(container.get(CORE_TYPES.ReduxStore).getState());
      if (!token) throw new IllegalStateError('No JWT present in state');
      const { content } = container.get(CORE_TYPES.ApiClients);
      return content.getBunnynetContentUrls(article, { videoId, libraryId }, token);
    }, [isAsked, article, videoId, libraryId]),
  );
}

function Film(inputs: BunnynetPlayerInputs) {
  const isConnected = useSelector(isNetworkConnectedSelector);
  const isFocused = useIsFocused();
  const { value: addresses, error, again } = useAddresses(inputs);
  const [isWanted, setWanted] = useState(false);
  /** The addresses with which the player failed; new ones may do better. */
  const [failed, setFailed] = useState<typeof addresses>();

  if (!isConnected && !isWanted) return <OfflineFilm />;
  if (error || (failed && failed === addresses)) {
    const retry = () => {
      setFailed(undefined);
      again();
    };
    return <FailedFilm onRetry={retry} />;
  }
  if (!addresses) return <LoadingFilm />;
  const { video: videoUrl, webPlayer: iframeUrl, thumbnail: thumbnailUrl } = addresses;
  if (!isWanted) {
    return (
      <PlayableStill
        url={thumbnailUrl}
        resizeMode="contain"
        onError={({ nativeEvent }) =>
          reportError(ensureIsError(nativeEvent.error), { thumbnailUrl })
        }
        Icon={IconPlayVideo}
        iconSize={75}
        onPress={() => setWanted(true)}
      />
    );
  }
  const film = {
    iframeUrl,
    autoPlay: true,
    preload: true,
    captionCode: 'en',
    loop: false,
    muted: false,
  };
  return (
    <Player
      // Nothing that the page before has to say counts for a new address.
      key={iframeUrl}
      service="bunnynet"
      film={film}
      title={inputs.caption}
      isPaused={!isFocused}
      onError={(reason) => {
        reportError(ensureIsError(reason), { videoUrl });
        setFailed(addresses);
      }}
    />
  );
}

export const BunnynetPlayer = (inputs: BunnynetPlayerInputs) => (
  <FilmFrame caption={inputs.caption}>
    <Film {...inputs} />
  </FilmFrame>
);
