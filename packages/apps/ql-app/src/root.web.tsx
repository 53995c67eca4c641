import { lazy, Suspense } from 'react';
import { ActivityIndicator } from 'react-native';

const Application = lazy(() =>
  __DEV__ && location.pathname === '/gallery' ? import('./gallery') : import('./application'),
);

/** A page has no launch screen: it shows at once that something comes, and loads the rest behind it. */
export const Root = () => (
  <Suspense fallback={<ActivityIndicator size={40} color="#5000a2" style={{ flex: 1 }} />}>
    <Application />
  </Suspense>
);
