import type { ComponentType } from 'react';
import { AppRegistry, InteractionManager } from 'react-native';

/** In milliseconds. Without it lists grow when the browser is idle, which some never tell after a scroll. */
const LIST_GROWS_FOR = 16;

/** In a browser, in place of what its page shows at first. */
export function draw(application: ComponentType) {
  InteractionManager.setDeadline(LIST_GROWS_FOR);
  AppRegistry.registerComponent('application', () => application);
  AppRegistry.runApplication('application', { rootTag: document.getElementById('root') });
}
