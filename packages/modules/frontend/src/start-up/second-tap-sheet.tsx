import type { NavigationContainerRefWithCurrent } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import type { Routes } from '../navigation';
import { Sheet } from '../widgets';

interface SecondTapSheetInputs {
  readonly navigation: NavigationContainerRefWithCurrent<Routes>;
}

/** Covers each new screen with its header, whose arrow belongs to the phone. */
export function SecondTapSheet({ navigation }: SecondTapSheetInputs) {
  const [route, setRoute] = useState<string>();
  useEffect(
    () => navigation.addListener('state', () => setRoute(navigation.getCurrentRoute()?.key)),
    [navigation],
  );
  return <Sheet key={route} />;
}
