import { FRONTEND_TYPES, getGlobalContainer } from '@ql/core/container';
import { createListeners } from '@ql/platform/listeners';

declare module '@ql/core/container' {
  interface Bindings {
    HasNavigatorContainingHomeScreenBeenRendered: true;
  }
}

const renderings = createListeners<void>();

/** For whatever holds the home screen, once it is drawn. Answers with what it calls when it goes. */
export function announceHomeNavigator(): () => void {
  const isRendered = FRONTEND_TYPES.HasNavigatorContainingHomeScreenBeenRendered;
  const withdraw = getGlobalContainer().rebind(isRendered, true);
  renderings.tell();
  return withdraw;
}

/** Before that, a screen that is opened by something other than a press would be lost. */
export const waitForHomeScreen = () =>
  new Promise<void>((resolve) => {
    const isRendered = FRONTEND_TYPES.HasNavigatorContainingHomeScreenBeenRendered;
    if (getGlobalContainer().isBound(isRendered)) return resolve();
    const stop = renderings.add(() => {
      stop();
      resolve();
    });
  });
