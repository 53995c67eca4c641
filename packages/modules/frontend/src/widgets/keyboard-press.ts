/** Phones press whatever has the focus by themselves. */
export const keyboardPress = {};
