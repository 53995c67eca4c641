import { CORE_TYPES, getGlobalContainer } from '@ql/core/container';
import { useState } from 'react';
import { View } from 'react-native';

import { useTheme } from '../theme';
import { ScrollView } from '../widgets';

/** What testers and developers change on a phone: the sections that the edition brings. */
export function DeveloperToolsScreen() {
  const { layout, primitives } = useTheme();
  const [sections] = useState(() => getGlobalContainer().get(CORE_TYPES.AppSpecificDevTools));
  return (
    <ScrollView style={{ backgroundColor: primitives.colors.grey.light }}>
      <View style={{ padding: layout.screenPadding }}>
        {sections.map((Section, place) => (
          <Section key={place} />
        ))}
      </View>
    </ScrollView>
  );
}
