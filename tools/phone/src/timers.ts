type Act = (...inputs: unknown[]) => void;

/** The application's timers, which end with it. Their ids are numbers. */
export class Timers {
  haveEnded = false;
  private readonly running = new Map<number, NodeJS.Timeout>();
  /** What has come due while they rest. */
  private due: Map<number, () => void> | undefined;
  private last = 0;

  constructor(private readonly whenFailed: (error: unknown) => void) {}

  private start(begin: typeof setTimeout | typeof setInterval, act: () => void, delay = 0) {
    const id = ++this.last;
    if (!this.haveEnded)
      this.running.set(
        id,
        begin(() => this.run(act), delay),
      );
    return id;
  }

  private run(act: () => void) {
    try {
      act();
    } catch (error) {
      this.whenFailed(error);
    }
  }

  private startOwn(begin: typeof setTimeout | typeof setInterval, act: () => void, delay?: number) {
    const id = this.start(begin, () => (this.due ? this.due.set(id, act) : act()), delay);
    return id;
  }

  private readonly clear = (id: number) => {
    clearTimeout(this.running.get(id));
    this.running.delete(id);
    this.due?.delete(id);
  };

  rest() {
    this.due ??= new Map();
  }

  /** All that has come due meanwhile runs at once. */
  goOn() {
    const { due = new Map<number, () => void>() } = this;
    this.due = undefined;
    for (const [id, act] of due) {
      // An earlier one may have cleared it.
      if (this.running.has(id)) this.run(act);
    }
  }

  end() {
    this.haveEnded = true;
    for (const id of this.running.keys()) this.clear(id);
  }

  /** For the native side, which never rests. */
  readonly soon = (act: () => void) => void this.start(setTimeout, act);

  readonly globals = {
    setTimeout: (act: Act, delay?: number, ...inputs: unknown[]) =>
      this.startOwn(setTimeout, () => act(...inputs), delay),
    setInterval: (act: Act, delay?: number, ...inputs: unknown[]) =>
      this.startOwn(setInterval, () => act(...inputs), delay),
    requestAnimationFrame: (act: (time: number) => void) =>
      this.startOwn(setTimeout, () => act(performance.now()), 1),
    clearTimeout: this.clear,
    clearInterval: this.clear,
    cancelAnimationFrame: this.clear,
  };
}
