import { FRONTEND_TYPES, getGlobalContainer } from '@ql/core/container';
import { BaseExtendableError } from '@ql/core/errors';
import {
  CommonActions,
  StackActions,
  useNavigation,
  usePreventRemove,
  type NavigationAction,
  type NavigationContainerRef,
  type NavigationState,
} from '@react-navigation/native';
import { useEffect } from 'react';

import { logAttemptedToCloseModal } from './analytics';
import type { Destination, MainRoutes, RouteName, Routes } from './routes';

declare module '@ql/core/container' {
  interface Bindings {
    NavigationContainerRef: { readonly current: NavigationContainerRef<Routes> | null };
  }
}

export class NavigationUnavailableError extends BaseExtendableError {
  override name = 'NavigationUnavailableError';
  override displayToUser = true;
  override reportError = true;
}

export class NavigationCurrentOptionsUnavailableError extends BaseExtendableError {
  override name = 'NavigationCurrentOptionsUnavailableError';
  override reportError = true;
}

const MODAL_PRESENTATIONS: readonly unknown[] = [
  'modal',
  'fullScreenModal',
  'transparentModal',
  'containedTransparentModal',
  'containedModal',
];

/** The way to navigate for code that is no screen. */
export function getNavigationContainerRef(): NavigationContainerRef<Routes> {
  const container = getGlobalContainer().get(FRONTEND_TYPES.NavigationContainerRef).current;
  if (!container) {
    throw new NavigationUnavailableError('Navigation container is not initialised.');
  }
  if (!container.isReady()) {
    throw new NavigationUnavailableError('Navigation container is not ready yet.');
  }
  return container;
}

export function isCurrentScreenAModal(): boolean {
  const options = getNavigationContainerRef().getCurrentOptions();
  if (!options) {
    throw new NavigationCurrentOptionsUnavailableError(
      'Cannot determine if current screen is a modal or not',
    );
  }
  return 'presentation' in options && MODAL_PRESENTATIONS.includes(options.presentation);
}

/** A screen that was opened in this very moment has no options yet. */
export function isModalOnTop(): boolean {
  try {
    return isCurrentScreenAModal();
  } catch (error) {
    if (!(error instanceof NavigationCurrentOptionsUnavailableError)) throw error;
    console.warn(
      'NavigationCurrentOptionsUnavailableError ignored. Assuming the current screen is not a modal.',
    );
    return false;
  }
}

interface Question {
  follow?: NavigationAction;
}

let question: Question | undefined;

/** Asks before the screen goes, one question at a time. What was to be opened follows the answer yes. */
export function useHeldRemoval(held: boolean, mayLeave: () => Promise<boolean>) {
  const navigation = useNavigation();
  useEffect(() => () => void (question = undefined), []);
  usePreventRemove(held, async ({ data }) => {
    if (question) return;
    const mine: Question = (question = {});
    try {
      // The screen may have gone otherwise meanwhile, at a logout for example.
      if (!(await mayLeave()) || question !== mine) return;
    } finally {
      if (question === mine) question = undefined;
    }
    // This very action passes the guard.
    navigation.dispatch(data.action);
    if (mine.follow) getNavigationContainerRef().dispatch(mine.follow);
  });
}

/** A screen's own navigation object, or the container. */
interface Navigation {
  dispatch(action: NavigationAction | ((state: NavigationState) => NavigationAction)): void;
}

/** Closes a modal first: no screen opens inside one or behind it. */
export function openScreen(navigation: Navigation, action: NavigationAction) {
  if (!isModalOnTop()) return navigation.dispatch(action);
  // Not by way of the given object: it may belong to a screen under the modal, and remove that one.
  const container = getNavigationContainerRef();
  const before = container.getCurrentRoute();
  container.dispatch(CommonActions.goBack());
  logAttemptedToCloseModal(action, before, container.getCurrentRoute());
  if (question) question.follow = action;
  else container.dispatch(action);
}

/** Returning to a tab returns to the open screen inside it too. */
const returning = (params: object | undefined) =>
  params && 'screen' in params ? { ...params, pop: true } : params;

/** Every change of screen goes through here. */
export const routing = (navigation: Navigation) => ({
  /** Returns to the screen where it is open already. */
  navigate: <Name extends RouteName>(...[name, params]: Destination<Name>) =>
    openScreen(
      navigation,
      CommonActions.navigate(name, returning(params), { pop: true, merge: true }),
    ),
  push: <Name extends RouteName>(...[name, params]: Destination<Name>) =>
    openScreen(navigation, StackActions.push(name, params)),
  replace: <Name extends keyof MainRoutes>(...[name, params]: Destination<Name>) =>
    openScreen(navigation, StackActions.replace(name, params)),
  pop: (count?: number) => navigation.dispatch(StackActions.pop(count)),
  popToTop: () => navigation.dispatch(StackActions.popToTop()),
  goBack: () => navigation.dispatch(CommonActions.goBack()),
  /** Back to the screen with this key, whatever was opened above it. */
  returnTo: (key: string) =>
    navigation.dispatch(({ routes }) =>
      StackActions.pop(routes.length - 1 - routes.findIndex((route) => route.key === key)),
    ),
});
