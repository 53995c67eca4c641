import type { NavigationContainerRefWithCurrent } from '@react-navigation/native';
import { useEffect } from 'react';

import { mayLeaveDraft } from './from-links';
import type { Routes } from './routes';

/** Says whether there was something above the screens: a question, or a sheet. */
function closeWhatLiesAbove(): boolean {
  const question = Array.from(document.querySelectorAll('dialog')).at(-1);
  const sheet = document.querySelector('[role="dialog"][aria-modal="true"]');
  if (question) question.close();
  else if (sheet) document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }));
  return !!question || !!sheet;
}

/**
 * A browser's "Back" does what Android's back key does. To the browser all screens are one page, so
 * as long as the patient can go back there is an entry above it in the history, which takes the press.
 */
export function useBackButton(navigation: NavigationContainerRefWithCurrent<Routes>) {
  useEffect(() => {
    let isReturning = false;

    function stayInside() {
      if (isReturning || history.state?.isInside || !navigation.canGoBack()) return;
      history.pushState({ isInside: true }, '');
    }

    async function leaveScreen() {
      if (await mayLeaveDraft()) navigation.goBack();
    }

    function goBack() {
      const isDone = isReturning;
      isReturning = false;
      // An address with a link comes this way too.
      if (isDone || location.hash) return;
      const wasAbove = closeWhatLiesAbove();
      if (!wasAbove && !navigation.canGoBack()) return history.back();
      isReturning = true;
      history.forward();
      if (!wasAbove) void leaveScreen();
    }

    const stopListening = navigation.addListener('state', stayInside);
    window.addEventListener('popstate', goBack);
    return () => {
      stopListening();
      window.removeEventListener('popstate', goBack);
    };
  }, [navigation]);
}
