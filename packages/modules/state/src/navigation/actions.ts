import { action } from '../kit';

export interface VisitedRoute {
  readonly key: string;
  readonly name: string;
  readonly params?: object;
}

export const navigationActions = {
  navigationStateChange: action<{
    readonly previousRoute?: VisitedRoute;
    readonly currentRoute: VisitedRoute;
  }>('@@navigation/NAVIGATION_STATE_CHANGE'),
};
