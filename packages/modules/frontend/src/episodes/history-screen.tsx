import { formatTime, startCase } from '@ql/core/formatting';
import type { Episode, Flare } from '@ql/domain/episodes';
import { completedEpisodesSelector } from '@ql/state/episodes';
import { useSelector } from 'react-redux';

import { IconFlare } from '../drawings';
import { HistoryList } from '../widgets';
import { EpisodesGone, useEpisodesConfig } from './config';

const whenOf = ({ startedAt }: Episode | Flare) => startedAt.toLocalDateTime();

/** All that the patient has reported, by month. */
export function EpisodesHistoryScreen() {
  const items = useSelector(completedEpisodesSelector);
  const config = useEpisodesConfig(({ singular }) => `${startCase(singular)} history`);
  if (!config) return <EpisodesGone />;
  const { singular } = config.term;
  return (
    <HistoryList
      items={items}
      whenOf={whenOf}
      textOf={({ startedAt }) => `${startCase(singular)} started at ${formatTime(startedAt)}`}
      EmptyIcon={IconFlare}
      emptyText={`You have no ${singular} history.`}
    />
  );
}
