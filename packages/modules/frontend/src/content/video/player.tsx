import { COMMON_TYPES, getGlobalContainer } from '@ql/core/container';
import { IllegalStateError } from '@ql/core/errors';
import { reportError } from '@ql/core/reporting';
import { WebView, type WebPage } from '@ql/platform/web-view';
import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import * as v from 'valibot';

import { sharedScreenOptions } from '../../shell/stack';

const pages = {
  bunnynet: 'bunnynet/bunnynet-iframe-v1.0.0.html',
  youtube: 'youtube/youtube-iframe-v1.0.0.html',
};

const message = v.pipe(
  v.string(),
  v.parseJson(),
  v.object({ eventType: v.string(), data: v.optional(v.unknown()) }),
);

interface PlayerInputs {
  readonly service: keyof typeof pages;
  /** What the page is told of the film. */
  readonly film: object;
  readonly title: string;
  /** Becoming so, it pauses the film. */
  readonly isPaused: boolean;
  readonly startsWhenReady?: boolean;
  readonly onPlaying?: () => void;
  readonly onError: (reason: unknown) => void;
}

/** Our own page around a film. What the two tell each other stands in docs/film-pages.md. */
export function Player({ service, film, title, isPaused, ...inputs }: PlayerInputs) {
  const navigation = useNavigation();
  const page = useRef<WebPage>(null);
  const isReady = useRef(false);
  const tell = (eventName: 'playVideo' | 'pauseVideo') =>
    page.current?.send(JSON.stringify({ eventName }));

  useEffect(() => {
    if (isPaused && isReady.current) tell('pauseVideo');
  }, [isPaused]);

  function hear(text: string) {
    const said = v.safeParse(message, text);
    if (!said.success) return;
    const { eventType, data } = said.output;
    switch (eventType) {
      case 'playerReady':
        isReady.current = true;
        // A page that comes late may play by itself, behind another screen.
        if (isPaused) tell('pauseVideo');
        else if (inputs.startsWhenReady) tell('playVideo');
        break;
      case 'playerStateChange':
        if (data === 'playing') inputs.onPlaying?.();
        break;
      case 'fullscreenChange': {
        const orientation = data === true ? 'all' : sharedScreenOptions.orientation;
        navigation.setOptions({ orientation });
        break;
      }
      case 'playerError':
        inputs.onError(data);
        break;
      default: {
        const problem = `Unexpected event ${eventType}, data: ${String(data)}`;
        reportError(new IllegalStateError(problem));
      }
    }
  }

  const { remoteContentUrl } = getGlobalContainer().get(
    COMMON_TYPES.BuildConfiguration,
  ).quenlowPlatform;
  const data = encodeURIComponent(JSON.stringify(film));
  return (
    <View style={{ flexGrow: 1, backgroundColor: 'black' }}>
      <WebView
        ref={page}
        address={`${remoteContentUrl.value}/video/${pages[service]}?data=${data}`}
        title={title}
        onMessage={hear}
        onFailed={inputs.onError}
      />
    </View>
  );
}
