import { boundClock } from '@ql/core/container';
import { appState } from '@ql/platform/app-state';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';

import { useArrival } from '../navigation';
import { styled } from '../theme';
import { LiveRegion, Note } from '../widgets';

const AUTOMATIC_CHECKS_MS = 60_000;

/** Checks when the patient comes to the screen, but not again within a minute. */
export function useCheckInView(check: () => void) {
  const lastCheck = useRef(-Infinity);
  useArrival(() => {
    const now = boundClock().millis();
    if (!appState.isInFront() || now - lastCheck.current <= AUTOMATIC_CHECKS_MS) return;
    lastCheck.current = now;
    check();
  });
}

interface TemporaryMessage {
  readonly text: string;
  readonly milliseconds: number;
}

const upToDate = { text: 'My health is up to date', milliseconds: 2000 };
const unreachable = { text: "Couldn't connect, please try again shortly...", milliseconds: 4000 };

interface Checking {
  readonly isChecking: boolean;
  readonly hasCheckFailed: boolean;
  readonly canCheck: boolean;
  readonly check: () => void;
}

/** The patient pulls the screen down and is told what came of it. */
export function usePullToCheck({ isChecking, hasCheckFailed, canCheck, check }: Checking) {
  const [isPulled, setPulled] = useState(false);
  const [message, setMessage] = useState<TemporaryMessage>();

  if (isPulled && !isChecking) {
    setPulled(false);
    setMessage({ ...(hasCheckFailed ? unreachable : upToDate) });
  }

  useEffect(() => {
    if (!message) return undefined;
    const timer = setTimeout(() => setMessage(undefined), message.milliseconds);
    return () => clearTimeout(timer);
  }, [message]);

  const pull = () => {
    if (!canCheck) return setMessage({ ...unreachable });
    if (!isChecking) check();
    setPulled(true);
  };
  return { refreshing: isPulled, pull, message: message?.text };
}

const Place = styled(
  LiveRegion,
  { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1, alignItems: 'center' },
  (_, { primitives }) => ({ paddingTop: primitives.spacing.small, pointerEvents: 'none' }),
);

const Pill = styled(
  View,
  { height: 30, borderRadius: 15, justifyContent: 'center' },
  (_, { primitives: { colors, spacing } }) => ({
    paddingHorizontal: spacing.default,
    backgroundColor: colors.grey.light,
  }),
);

export const RefreshFeedback = ({ message }: { readonly message: string | undefined }) => (
  <Place text={message}>
    {message && (
      <Pill>
        <Note allowFontScaling={false}>{message}</Note>
      </Pill>
    )}
  </Place>
);
