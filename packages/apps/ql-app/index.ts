import './src/first-stage';

import { registerRootComponent } from 'expo';
import { createElement, type ComponentType } from 'react';

/** Loads the application when it is first drawn, after all that the first stage does. */
function Root() {
  const App: ComponentType =
    __DEV__ && globalThis.location?.pathname === '/gallery'
      ? require('@ql/frontend/gallery').Gallery
      : require('./src/app').App;
  return createElement(App);
}

registerRootComponent(Root);
