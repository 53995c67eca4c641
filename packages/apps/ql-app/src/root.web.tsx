import { lazy, Suspense } from 'react';
import { ActivityIndicator } from 'react-native';

const isGallery = __DEV__ && location.pathname === '/gallery';

const Application = lazy(() => (isGallery ? import('./gallery') : import('./application')));

// A phone that lies on its side is no desk.
const isOnDesk = innerWidth > 600 && Math.min(screen.width, screen.height) > 600;
const isInFrame = window !== window.parent;

const desk = {
  position: 'fixed',
  inset: 0,
  display: 'grid',
  placeItems: 'center',
  background: '#e8e5f1',
} as const;

const phone = { width: 430, height: 'min(932px, 100% - 40px)', border: 0, borderRadius: 28 };

/** A page has no launch screen: it shows at once that something comes, and loads the rest behind it. */
export const Root = () =>
  isOnDesk && !isInFrame && !isGallery ? (
    <div style={desk}>
      <iframe title="Quenlow" src={location.href} style={phone} />
    </div>
  ) : (
    <Suspense fallback={<ActivityIndicator size={40} color="#5000a2" style={{ flex: 1 }} />}>
      <Application />
    </Suspense>
  );
