/**
 * Gives the application values of its own world: an error, a list or a promise from outside is none to it. Once the
 * application has ended, no answer and no call from outside reaches it.
 */
export function createEntrance(hasEnded: () => boolean) {
  const calling =
    (callback: Function) =>
    (...details: unknown[]): unknown =>
      hasEnded() ? undefined : Reflect.apply(callback, undefined, details.map(enter));

  const callable =
    (method: Function) =>
    (...inputs: unknown[]): unknown => {
      const leaving = inputs.map((input) => (typeof input === 'function' ? calling(input) : input));
      try {
        return enter(Reflect.apply(method, undefined, leaving));
      } catch (error) {
        throw enter(error);
      }
    };

  const awaited = (promise: PromiseLike<unknown>) =>
    new Promise((resolve, reject) => void promise.then(calling(resolve), calling(reject)));

  const isOwn = (value: unknown): boolean => value instanceof Object;
  const isPromise = (value: object): value is PromiseLike<unknown> => 'then' in value;
  const isError = (value: object): value is Error =>
    Object.prototype.toString.call(value) === '[object Error]';

  function enter(value: unknown): unknown {
    if (isOwn(value)) return value;
    if (typeof value === 'function') return callable(value);
    if (typeof value !== 'object' || value === null) return value;
    if (Array.isArray(value)) return Array.from(value, enter);
    if (isPromise(value)) return awaited(value);
    if (isError(value)) return Object.assign(new Error(value.message), value);
    return Object.fromEntries(Object.entries(value).map(([key, part]) => [key, enter(part)]));
  }

  return enter;
}
