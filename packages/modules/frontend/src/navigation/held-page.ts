/** Phones put an application away with its forms. */
export const useHeldPage: (isHeld: boolean) => void = () => undefined;
