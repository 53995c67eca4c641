import { appState } from '@ql/platform/app-state';
import { quietly } from '@ql/state/kit';
import { isMessagingEnabledSelector, messageActions, messagesSelector } from '@ql/state/messages';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, type ReactNode } from 'react';
import { useDispatch, useSelector } from 'react-redux';

/** Looks for new messages whenever the patient comes to the screen that holds it. */
export function MessageAutoRefreshAgent({ children }: { readonly children?: ReactNode }) {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const isEnabled = useSelector(isMessagingEnabledSelector);
  const hasMessages = useSelector(messagesSelector).size > 0;

  useEffect(() => {
    if (!isFocused) return undefined;
    const refresh = () => void dispatch(quietly(messageActions.refresh.request()));
    if ((isEnabled || hasMessages) && appState.isInFront()) refresh();
    return appState.onChange((isInFront) => {
      if (isInFront && isEnabled) refresh();
    });
  }, [dispatch, isFocused, isEnabled, hasMessages]);

  return children;
}
