import type { NavigationContainerRefWithCurrent } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Routes } from '../navigation';

function Sheet() {
  const [isThere, setThere] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setThere(false), 400);
    return () => clearTimeout(timer);
  }, []);
  // Android would leave out a view that has neither look nor purpose.
  return isThere && <View testID="sheet" collapsable={false} style={StyleSheet.absoluteFill} />;
}

interface SecondTapSheetInputs {
  readonly navigation: NavigationContainerRefWithCurrent<Routes>;
}

/** Lies over each new screen for a moment: the second tap of a trembling hand isn't meant for it. */
export function SecondTapSheet({ navigation }: SecondTapSheetInputs) {
  const [route, setRoute] = useState<string>();
  useEffect(
    () => navigation.addListener('state', () => setRoute(navigation.getCurrentRoute()?.key)),
    [navigation],
  );
  return <Sheet key={route} />;
}
