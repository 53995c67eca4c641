import { LayoutAnimation } from 'react-native';

/** Called just before a change of state: what appears fades in, and the rest moves to its place. */
export function defaultLayoutAnimation(onEnd?: () => void, duration = 350, updateDuration = 100) {
  const fade = {
    type: LayoutAnimation.Types.easeInEaseOut,
    property: LayoutAnimation.Properties.opacity,
  };
  LayoutAnimation.configureNext(
    { duration, create: fade, update: { ...fade, duration: updateDuration } },
    onEnd,
  );
}
