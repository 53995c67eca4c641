/** Phones lead keys through a grid by themselves. */
export const gridRow: object = {};
export const gridCell: (isFirst: boolean) => object = () => ({});
