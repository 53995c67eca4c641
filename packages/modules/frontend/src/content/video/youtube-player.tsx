import { COMMON_TYPES, getGlobalContainer } from '@ql/core/container';
import { ensureIsError } from '@ql/core/errors';
import { reportError } from '@ql/core/reporting';
import { appState } from '@ql/platform/app-state';
import { contentActions, youTubePlaybackConsentedSelector } from '@ql/state/content';
import { isNetworkConnectedSelector } from '@ql/state/sign-in';
import { useState, useSyncExternalStore } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { IconYouTube } from '../../drawings';
import { defaultLayoutAnimation, useRequest } from '../../widgets';
import { ConsentOverlay } from './consent-overlay';
import { FailedFilm, FilmFrame, OfflineFilm, PlayableStill, Still } from './frame';
import { Player } from './player';

interface YouTubePlayerInputs {
  readonly videoId: string;
  readonly caption: string;
  readonly isSectionOpen: boolean;
}

type Step = 'still' | 'asking' | 'accepted';

function Film({ videoId, caption, isSectionOpen }: YouTubePlayerInputs) {
  const dispatch = useDispatch();
  const isConnected = useSelector(isNetworkConnectedSelector);
  const isConsented = useSelector(youTubePlaybackConsentedSelector);
  const isInFront = useSyncExternalStore(appState.onChange, appState.isInFront);
  const giveConsent = useRequest(contentActions.consentGiven);
  const [hasPlayed, setPlayed] = useState(false);
  const [hasFailed, setFailed] = useState(false);
  const [step, setStep] = useState<Step>('still');
  const [wasConsented, setWasConsented] = useState(isConsented);
  // A consent that was taken back leaves nothing of itself.
  if (wasConsented !== isConsented) {
    setWasConsented(isConsented);
    if (!isConsented) {
      setStep('still');
      setFailed(false);
    }
  }

  const consent = { relatedId: videoId, service: 'YouTube', isAppWide: true };
  const { stillsUrl } = getGlobalContainer().get(COMMON_TYPES.BuildConfiguration).youTube;
  const still = {
    url: `${stillsUrl.value}/vi/${videoId}/mqdefault.jpg`,
    resizeMode: 'cover',
  } as const;

  if (!isConnected && !hasPlayed) return <OfflineFilm />;
  if (hasFailed) return <FailedFilm onRetry={() => setFailed(false)} />;
  if (isConsented) {
    return (
      <Player
        service="youtube"
        film={{ videoId }}
        title={caption}
        isPaused={!isSectionOpen || !isInFront}
        startsWhenReady={step === 'accepted'}
        onPlaying={() => setPlayed(true)}
        onError={(reason) => {
          reportError(ensureIsError(reason), { videoId });
          setFailed(true);
        }}
      />
    );
  }
  if (step === 'asking') {
    const accept = async () => {
      defaultLayoutAnimation();
      if (await giveConsent(consent)) setStep('accepted');
    };
    return (
      <Still {...still}>
        <ConsentOverlay onAccept={() => void accept()} />
      </Still>
    );
  }
  const ask = () => {
    defaultLayoutAnimation();
    dispatch(contentActions.consentRequested.request(consent));
    setStep('asking');
  };
  return <PlayableStill {...still} Icon={IconYouTube} iconSize={70} onPress={ask} />;
}

export const YouTubePlayer = (inputs: YouTubePlayerInputs) => (
  <FilmFrame caption={inputs.caption}>
    <Film {...inputs} />
  </FilmFrame>
);
