export const delayAsync = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));
