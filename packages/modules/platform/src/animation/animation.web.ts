export const hasNativeDriver = false;
