import { episodesConfigSelector, type EpisodesConfig } from '@ql/state/episodes';
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

import { IconFlare } from '../drawings';
import { Gone, useRecord } from '../widgets';

/** What episodes are called, also in the title. Nothing once the clinic has withdrawn them. */
export function useEpisodesConfig(titleOf?: (term: EpisodesConfig['term']) => string) {
  const navigation = useNavigation();
  const config = useRecord(episodesConfigSelector, 'episodes config must be defined');
  const title = config && titleOf?.(config.term);
  useEffect(() => {
    if (title !== undefined) navigation.setOptions({ title });
  }, [navigation, title]);
  return config;
}

export const EpisodesGone = () => <Gone Icon={IconFlare}>This is no longer available</Gone>;
