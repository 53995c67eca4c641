import './first-stage';

import type { ComponentType } from 'react';

/** Loads the application when it is first drawn, after all that the first stage does. */
export function Root() {
  const { App }: { App: ComponentType } = require('./app');
  return <App />;
}
