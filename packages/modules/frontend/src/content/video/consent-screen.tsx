import { COMMON_TYPES, getGlobalContainer } from '@ql/core/container';
import { contentActions, youTubePlaybackConsentedSelector } from '@ql/state/content';
import { View } from 'react-native';
import { useSelector } from 'react-redux';

import { LinkedParagraph } from '../../account/legal/linked-paragraph';
import { IconYouTube } from '../../drawings';
import { styled } from '../../theme';
import { PageContents, ScrollViewWithFade, ThemedSwitch, useRequest } from '../../widgets';

const Terms = styled(View, {}, (_, { primitives }) => ({
  paddingBottom: primitives.spacing.large,
}));

export function YouTubePlaybackConsentScreen() {
  const isConsented = useSelector(youTubePlaybackConsentedSelector);
  const give = useRequest(contentActions.consentGiven);
  const revoke = useRequest(contentActions.consentRevoked);
  const { privacyPolicyUrl, termsUrl } = getGlobalContainer().get(
    COMMON_TYPES.BuildConfiguration,
  ).youTube;
  return (
    <ScrollViewWithFade>
      <PageContents>
        <Terms>
          <LinkedParagraph>
            {`To watch YouTube videos in the app you must accept YouTube playback. YouTube may use cookies and other technologies.

By switching on <b>YouTube playback</b>, you accept the [Google Privacy Policy](${privacyPolicyUrl.value}) and [YouTube T&Cs](${termsUrl.value}).`}
          </LinkedParagraph>
        </Terms>
        <ThemedSwitch
          Icon={IconYouTube}
          title="YouTube playback"
          value={isConsented}
          onValueChange={(isWanted) =>
            void (isWanted ? give : revoke)({ service: 'YouTube', isAppWide: true })
          }
        />
      </PageContents>
    </ScrollViewWithFade>
  );
}
