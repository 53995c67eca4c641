import { action, asyncAction } from '../kit';

export const linkingActions = {
  appOpenedFromLink: action<string>('@@linking/APP_OPENED_FROM_LINK'),
  open: asyncAction<string, string>('@@linking/OPEN'),
};
