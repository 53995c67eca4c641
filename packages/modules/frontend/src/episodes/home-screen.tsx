import { offerCall } from '@ql/application/links';
import { boundClock } from '@ql/core/container';
import { ZonedDateTime } from '@ql/core/dates';
import { startCase } from '@ql/core/formatting';
import { random } from '@ql/platform/random';
import { activeEpisodeSelector, episodesActions } from '@ql/state/episodes';
import { userSelector } from '@ql/state/user';
import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { routing, type ScreenProps } from '../navigation';
import { styled } from '../theme';
import {
  BodyText,
  CriticalButton,
  HeadingText,
  listOptions,
  ScrollViewWithFade,
  Stack,
  WhiteNavButton,
} from '../widgets';
import { EpisodesGone, useEpisodesConfig } from './config';

export const episodesHomeOptions = listOptions({
  title: '',
  module: 'episodes',
  history: 'Episodes_ViewHistory',
});

const Page = styled(
  View,
  { flexGrow: 1, justifyContent: 'space-between' },
  (_, { layout, primitives: { spacing } }) => ({
    paddingHorizontal: layout.screenPadding,
    paddingVertical: spacing.large,
  }),
);

/** What a flare is, and the way to report one. */
export function EpisodesHomeScreen({ navigation }: ScreenProps<'Episodes_Home'>) {
  const dispatch = useDispatch();
  const isReporting = useSelector(activeEpisodeSelector)?.startedAt !== undefined;
  const telephoneNumber = useSelector(userSelector)?.patient?.clinic.publicContact.telephoneNumber;
  const config = useEpisodesConfig(({ title }) => startCase(title));
  if (!config) return <EpisodesGone />;
  const { title, body, startButton } = config.intro;

  function start() {
    // It may lie half written in another tab.
    if (!isReporting) {
      const reportedAt = ZonedDateTime.now(boundClock());
      dispatch(episodesActions.startEpisode({ id: random.uuid(), reportedAt, related: [] }));
    }
    routing(navigation).push('Episodes_Report');
  }

  return (
    <ScrollViewWithFade contentContainerStyle={{ flexGrow: 1 }}>
      <Page>
        <View>
          <HeadingText role="heading">{title}</HeadingText>
          <BodyText>{body}</BodyText>
        </View>
        <Stack>
          {telephoneNumber && (
            <WhiteNavButton title="Contact clinic" onPress={() => offerCall(telephoneNumber)} />
          )}
          <CriticalButton title={startButton} onPress={start} />
        </Stack>
      </Page>
    </ScrollViewWithFade>
  );
}
