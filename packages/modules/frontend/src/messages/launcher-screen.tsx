import { lastSentMessageIdSelector } from '@ql/state/messages';
import type { RootState } from '@ql/state/store';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { useStore } from 'react-redux';

import { routing, type ScreenProps } from '../navigation';

/**
 * Lies under the message that is being written. Afterwards it gives way to the list with the new
 * message, or to where the patient came from when none was sent.
 */
export function SendMessageLauncherScreen({
  navigation,
  route: { params },
}: ScreenProps<'Messages_SendMessageLauncher'>) {
  const store = useStore<RootState>();
  const atLaunch = useRef<{ lastSentId: string | undefined }>(undefined);

  useFocusEffect(
    useCallback(() => {
      const lastSentId = lastSentMessageIdSelector(store.getState());
      if (!atLaunch.current) {
        atLaunch.current = { lastSentId };
        navigation.push('Messages_Send', params);
      } else if (atLaunch.current.lastSentId === lastSentId) routing(navigation).goBack();
      else {
        // Whoever comes back from the list later goes on to where they came from.
        atLaunch.current.lastSentId = lastSentId;
        routing(navigation).navigate('Messages_List', { scrollBehaviour: 'TOP' });
      }
    }, [navigation, params, store]),
  );

  return null;
}
