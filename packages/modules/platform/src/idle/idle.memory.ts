export const idle = async () => {};
