import { isPlatformReachable } from '@ql/application/connectivity';
import { COMMON_TYPES, getGlobalContainer } from '@ql/core/container';
import { idle } from '@ql/platform/idle';

import { Placeholder } from '../../content';
import { styled } from '../../theme';
import {
  Background,
  CentredTitle,
  FlatListWithFade,
  Stack,
  Text,
  ThemedActivityIndicator,
  useLoaded,
  WhiteNavButton,
} from '../../widgets';
import { loadLicenceTexts } from './licence-texts';

const Licence = styled(Text, {}, (_, { layout, text, primitives }) => ({
  ...primitives.font.size.small,
  color: text.defaultColor,
  paddingHorizontal: layout.screenPadding,
  paddingVertical: primitives.spacing.large,
}));

/** They are long, and few people read them: browsers fetch them when they are asked for. */
async function loadLicences() {
  await idle();
  try {
    return await loadLicenceTexts();
  } catch (error) {
    const probe = getGlobalContainer().get(COMMON_TYPES.ConnectionCheckOptions);
    if (await isPlatformReachable(probe)) throw error;
    return 'offline';
  }
}

export function ThirdPartyLicencesScreen() {
  const { value: licences, isLoading, again } = useLoaded(loadLicences);
  if (licences && licences !== 'offline') {
    return (
      <FlatListWithFade
        data={licences}
        keyExtractor={(_, place) => `text-block-${place}`}
        renderItem={({ item }) => <Licence>{item}</Licence>}
      />
    );
  }
  if (isLoading) {
    return (
      <Background>
        <ThemedActivityIndicator size="large" style={{ flex: 1 }} />
      </Background>
    );
  }
  const problem = licences === 'offline' ? "You're offline" : 'The licences can’t be shown';
  return (
    <Placeholder text={problem}>
      <Stack>
        <CentredTitle role="heading">{problem}</CentredTitle>
        <WhiteNavButton title="Try again" onPress={again} />
      </Stack>
    </Placeholder>
  );
}
