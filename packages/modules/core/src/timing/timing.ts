export const delayAsync = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));

/** Each call begins when the one before it has ended. */
export function oneAtATime<Inputs extends unknown[], Result>(
  work: (...inputs: Inputs) => Promise<Result>,
): (...inputs: Inputs) => Promise<Result> {
  let previous: Promise<unknown> = Promise.resolve();
  return (...inputs) => {
    const current = previous.then(() => work(...inputs));
    previous = current.catch(() => undefined);
    return current;
  };
}
