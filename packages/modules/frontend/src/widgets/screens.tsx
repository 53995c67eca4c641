import { useIsFocused } from '@react-navigation/native';
import type { ComponentType } from 'react';

/** Tells a screen whether it is the focused one of its navigator. */
export const withFocus = <Inputs extends object>(
  Screen: ComponentType<Inputs & { isFocused: boolean }>,
) =>
  function FocusAwareScreen(inputs: Inputs) {
    return <Screen {...inputs} isFocused={useIsFocused()} />;
  };

type Waiting<Inputs, Name extends keyof Inputs> = Omit<Inputs, Name> & {
  readonly [Key in Name]: Inputs[Key] | undefined | null;
};

/** Draws the screen once every named input is present; before that the placeholder, if any. */
export function withLazyProps<Inputs extends object, Name extends keyof Inputs>(
  Screen: ComponentType<Inputs>,
  names: readonly Name[],
  Placeholder?: ComponentType,
) {
  const isComplete = (inputs: Waiting<Inputs, Name> | Inputs): inputs is Inputs =>
    names.every((name) => inputs[name] != null);
  return function LazyScreen(inputs: Waiting<Inputs, Name>) {
    if (isComplete(inputs)) return <Screen {...inputs} />;
    return Placeholder ? <Placeholder /> : null;
  };
}
