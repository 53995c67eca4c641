import { CORE_TYPES, getGlobalContainer } from '@ql/core/container';
import { loadFonts } from '@ql/platform/fonts';
import { useEffect, useState } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';

import { createTheme, themePrimitives, ThemeContext } from '../theme';
import { Background, ScrollView } from '../widgets';
import { Articles } from './articles';
import { Buttons } from './buttons';
import { Charts } from './charts';
import { Colours } from './colours';
import { Diaries } from './diaries';
import { Dialogs } from './dialogs';
import { Drawings } from './drawings';
import { Fields } from './fields';
import { GivenAnswers } from './given-answers';
import { Headers } from './headers';
import { Lists } from './lists';
import { Outbox } from './outbox';
import { Panels } from './panels';
import { Questions } from './questions';
import { Section } from './section';
import { Texts } from './texts';
import { TodayCards } from './today';

/** Every family of widgets has a file here, and a line. */
const sections = {
  Colours,
  Texts,
  Buttons,
  Fields,
  Dialogs,
  Headers,
  Lists,
  Panels,
  Outbox,
  Charts,
  Questions,
  GivenAnswers,
  Diaries,
  TodayCards,
  Articles,
  Drawings,
};

const theme = createTheme(themePrimitives);

export function Gallery() {
  const [hasFonts, setHasFonts] = useState(false);
  useEffect(() => void loadFonts().then(() => setHasFonts(true)), []);
  if (!hasFonts) return null;
  return (
    <SafeAreaProvider>
      <Provider store={getGlobalContainer().get(CORE_TYPES.ReduxStore)}>
        <ThemeContext value={theme}>
          <Background>
            <ScrollView contentContainerStyle={{ padding: theme.layout.screenPadding }}>
              {Object.entries(sections).map(([name, Examples]) => (
                <Section key={name} name={name}>
                  <Examples />
                </Section>
              ))}
            </ScrollView>
          </Background>
        </ThemeContext>
      </Provider>
    </SafeAreaProvider>
  );
}
