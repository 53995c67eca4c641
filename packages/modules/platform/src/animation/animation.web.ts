export const hasNativeDriver = false;

export const prefersLessMotion = () => matchMedia('(prefers-reduced-motion: reduce)').matches;
