type Act = (...inputs: unknown[]) => void;

/** The application's timers, which end with it. Their ids are numbers. */
export class Timers {
  haveEnded = false;
  private readonly running = new Map<number, NodeJS.Timeout>();
  private last = 0;

  constructor(private readonly whenFailed: (error: unknown) => void) {}

  private start(
    begin: typeof setTimeout | typeof setInterval,
    act: Act,
    delay = 0,
    ...inputs: unknown[]
  ) {
    const id = ++this.last;
    const run = () => {
      try {
        act(...inputs);
      } catch (error) {
        this.whenFailed(error);
      }
    };
    if (!this.haveEnded) this.running.set(id, begin(run, delay));
    return id;
  }

  private readonly clear = (id: number) => {
    clearTimeout(this.running.get(id));
    this.running.delete(id);
  };

  end() {
    this.haveEnded = true;
    for (const id of this.running.keys()) this.clear(id);
  }

  readonly soon = (act: () => void) => void this.start(setTimeout, act);

  readonly globals = {
    setTimeout: (act: Act, delay?: number, ...inputs: unknown[]) =>
      this.start(setTimeout, act, delay, ...inputs),
    setInterval: (act: Act, delay?: number, ...inputs: unknown[]) =>
      this.start(setInterval, act, delay, ...inputs),
    requestAnimationFrame: (act: (time: number) => void) =>
      this.start(setTimeout, () => act(performance.now()), 1),
    clearTimeout: this.clear,
    clearInterval: this.clear,
    cancelAnimationFrame: this.clear,
  };
}
