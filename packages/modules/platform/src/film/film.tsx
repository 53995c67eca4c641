import { useVideoPlayer, VideoView, type VideoPlayer } from 'expo-video';
import { useEffect, useEffectEvent } from 'react';

import type { FilmInputs } from './types';

/** Fills the box around it as far as its proportions allow. The display stays awake while it plays. */
export function Film({ source, isPlaying, onLoaded, onEnded, onFailed }: FilmInputs) {
  const player = useVideoPlayer(source);

  const tellStatus = useEffectEvent((status: VideoPlayer['status'], error?: unknown) => {
    if (status === 'readyToPlay') onLoaded();
    if (status === 'error') onFailed(error);
  });
  const tellEnd = useEffectEvent(onEnded);
  useEffect(() => {
    // It may have loaded before anybody listened.
    tellStatus(player.status);
    const subscriptions = [
      player.addListener('statusChange', ({ status, error }) => tellStatus(status, error)),
      player.addListener('playToEnd', () => tellEnd()),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, [player]);

  useEffect(() => {
    if (isPlaying) {
      player.play();
    } else {
      player.pause();
      player.seekBy(-player.currentTime);
    }
  }, [player, isPlaying]);

  return (
    <VideoView
      player={player}
      contentFit="contain"
      nativeControls={false}
      surfaceType="textureView"
      style={{ position: 'absolute', width: '100%', height: '100%' }}
    />
  );
}
