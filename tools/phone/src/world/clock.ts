/** The application lives so much later than this machine. */
export function turnClockAhead(ms: number) {
  const { now } = Date;
  Date.now = () => now() + ms;
  globalThis.Date = new Proxy(Date, {
    construct: (target, inputs, made) =>
      Reflect.construct(target, inputs.length > 0 ? inputs : [Date.now()], made),
  });
}
