import { idle } from '@ql/platform/idle';
import { useEffect, useState } from 'react';

import { styled } from '../../theme';
import { Background, FlatListWithFade, Text, ThemedActivityIndicator } from '../../widgets';

type Loaded = { readonly texts: readonly string[] } | { readonly error: unknown };

/** They are long, and few people read them: browsers fetch them when they are asked for. */
async function loadTexts(): Promise<Loaded> {
  await idle();
  try {
    return { texts: (await import('./licences.json')).default };
  } catch (error) {
    return { error };
  }
}

const Licence = styled(Text, {}, (_, { layout, text, primitives }) => ({
  color: text.defaultColor,
  paddingHorizontal: layout.screenPadding,
  paddingVertical: primitives.spacing.large,
}));

export function ThirdPartyLicencesScreen() {
  const [loaded, setLoaded] = useState<Loaded>();
  useEffect(() => void loadTexts().then(setLoaded), []);
  if (!loaded) {
    return (
      <Background>
        <ThemedActivityIndicator size="large" style={{ flex: 1 }} />
      </Background>
    );
  }
  // Whatever catches this offers to try again.
  if ('error' in loaded) throw loaded.error;
  return (
    <FlatListWithFade
      data={loaded.texts}
      keyExtractor={(_, place) => `text-block-${place}`}
      renderItem={({ item }) => <Licence>{item}</Licence>}
    />
  );
}
