import { BodyText, HeadingText, PageContents, ScrollViewWithFade } from '../widgets';
import { EpisodesGone, useEpisodesConfig } from './config';

export function EpisodeReportedScreen() {
  const config = useEpisodesConfig();
  if (!config) return <EpisodesGone />;
  const { singular } = config.term;
  return (
    <ScrollViewWithFade>
      <PageContents>
        <HeadingText role="heading">
          {`Thank you, your ${singular} has been recorded and will be shown in your ${singular} history.`}
        </HeadingText>
        <BodyText>If you need specialist advice please contact your clinic.</BodyText>
      </PageContents>
    </ScrollViewWithFade>
  );
}
