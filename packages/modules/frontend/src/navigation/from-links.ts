import { isConfirmed } from '@ql/platform/dialogs';
import {
  CommonActions,
  findFocusedRoute,
  NavigationRouteContext,
  StackActions,
} from '@react-navigation/native';
import { useContext, useEffect, useState } from 'react';

import { useHeldPage } from './held-page';
import type { Destination, RouteName } from './routes';
import { getNavigationContainerRef, isModalOnTop, openScreen } from './routing';

/** The keys of the screens in which somebody has entered something. */
const drafts = new Set<string>();

/** For a form whose "Close" discards what differs from the first values. A link asks before. */
export function useDraft(...entered: readonly unknown[]) {
  const key = useContext(NavigationRouteContext)?.key;
  const [first] = useState(entered);
  const hasContent = entered.some((value, place) => value !== first[place]);
  useHeldPage(hasContent);
  useEffect(() => {
    if (!hasContent || !key) return undefined;
    drafts.add(key);
    return () => void drafts.delete(key);
  }, [hasContent, key]);
}

const isDraftOnTop = () =>
  isModalOnTop() && drafts.has(getNavigationContainerRef().getCurrentRoute()?.key ?? '');

/** Asks if a form would have to go for what a link brings. */
export const mayLeaveDraft = async () =>
  !isDraftOnTop() ||
  isConfirmed('Confirm', 'Are you sure you want to dismiss what you have entered here?', {
    title: 'Ok',
    style: 'destructive',
  });

/** The first parameter says of which record it is. */
function isOpenUnderModals(name: string, params: object | undefined): boolean {
  const state = getNavigationContainerRef().getRootState()?.routes[0]?.state;
  const open = state && findFocusedRoute(state);
  const idIn = (given: object | undefined) => Object.values(given ?? {})[0];
  return open?.name === name && idIn(open?.params) === idIn(params);
}

/** Opens what a link names, and nothing a second time above itself. */
export async function openFromLink<Name extends RouteName>(
  ...[name, params]: Destination<Name>
): Promise<void> {
  const container = getNavigationContainerRef();
  if (!isOpenUnderModals(name, params)) {
    if (await mayLeaveDraft()) openScreen(container, StackActions.push(name, params));
  } else if (!isDraftOnTop()) openScreen(container, CommonActions.navigate(name, params));
}
