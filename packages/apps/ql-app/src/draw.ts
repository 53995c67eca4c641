import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';

/** In a browser, in place of what its page shows at first. */
export function draw(application: ComponentType) {
  AppRegistry.registerComponent('application', () => application);
  AppRegistry.runApplication('application', { rootTag: document.getElementById('root') });
}
