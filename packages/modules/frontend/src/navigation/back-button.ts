import type { NavigationContainerRefWithCurrent } from '@react-navigation/native';

import type { Routes } from './routes';

/** React Navigation listens to Android's back key by itself. */
export const useBackButton: (navigation: NavigationContainerRefWithCurrent<Routes>) => void = () =>
  undefined;
