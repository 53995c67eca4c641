/** For `useNativeDriver`; browsers warn where it is asked for. */
export const hasNativeDriver = true;
