import type { ComponentType } from 'react';
import type { PressableProps } from 'react-native';

export type TouchMarginInputs = Pick<PressableProps, 'hitSlop'>;

/** Phones widen what can be pressed by themselves. */
export const TouchMargin: ComponentType<TouchMarginInputs> = () => null;
