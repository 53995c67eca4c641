import { startCase } from '@ql/core/formatting';
import { isConfirmed } from '@ql/platform/dialogs';
import {
  activeEpisodeSelector,
  episodesActions,
  recordsForActiveEpisodeSelector,
} from '@ql/state/episodes';
import { useDispatch, useSelector } from 'react-redux';

import { routing, useUnsaved, type ScreenProps } from '../navigation';
import { useRecord, useRequest, VerticallyCenteredActivityIndicator } from '../widgets';
import { EpisodesGone, useEpisodesConfig } from './config';
import { ReportForm } from './report-form';

/** The report lives in the state, so that what is recorded on the way can join it. */
export function ReportEpisodeScreen({ navigation, route }: ScreenProps<'Episodes_Report'>) {
  const dispatch = useDispatch();
  const finish = useRequest(episodesActions.finishEpisode);
  const config = useEpisodesConfig(({ singular }) => `Report ${startCase(singular)}`);
  const report = useRecord(activeEpisodeSelector, 'An active Episode must be defined');
  const records = useSelector(recordsForActiveEpisodeSelector);

  const leave = useUnsaved(report?.startedAt !== undefined, async () => {
    const question = `Are you sure you want to dismiss this ${config?.term.singular}?`;
    const isDismissed = await isConfirmed('Confirm', question, {
      title: 'Ok',
      style: 'destructive',
    });
    if (isDismissed) dispatch(episodesActions.abandonEpisode());
    return isDismissed;
  });

  if (!config || !report) return <EpisodesGone />;
  if (!records) return <VerticallyCenteredActivityIndicator />;
  const { push, replace } = routing(navigation);
  return (
    <ReportForm
      config={config}
      report={report}
      records={records}
      onChange={(changed) => dispatch(episodesActions.updateEpisode({ ...report, ...changed }))}
      onSelectMedication={() =>
        push('Episodes_RelatedRecentMedication', {
          screenKeyToNavigateToAfterAddingNewMedication: route.key,
        })
      }
      onFinish={async (episode) => {
        if (await finish(episode)) leave(() => replace('Episodes_EpisodeReported'));
      }}
    />
  );
}
