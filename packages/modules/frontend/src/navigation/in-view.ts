import { useIsFocused, useNavigation, type ParamListBase } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffect, useEffectEvent, useState } from 'react';

/** For a return without a transition, or with one that belongs to another navigator. */
const LONGEST_TRANSITION_MS = 500;

/** Whether the patient sees the screen, with nothing that still glides away above it. */
export function useIsInView(onReturn: () => void): boolean {
  const navigation = useNavigation<NativeStackNavigationProp<ParamListBase>>();
  const isFocused = useIsFocused();
  const [isInView, setInView] = useState(isFocused);
  if (isInView && !isFocused) setInView(false);

  const arrive = useEffectEvent(() => {
    onReturn();
    setInView(true);
  });
  useEffect(() => {
    if (!isFocused || isInView) return undefined;
    const timer = setTimeout(() => arrive(), LONGEST_TRANSITION_MS);
    const stopListening = navigation.addListener('transitionEnd', () => arrive());
    return () => {
      clearTimeout(timer);
      stopListening();
    };
  }, [isFocused, isInView, navigation]);

  return isInView;
}
