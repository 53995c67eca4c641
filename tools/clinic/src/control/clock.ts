/** The clinic's time, by which tokens are made. It goes on from where it is set. */
export class Clock {
  private ahead = 0;

  now(): Date {
    return new Date(Date.now() + this.ahead);
  }

  set(time: Date) {
    this.ahead = time.getTime() - Date.now();
  }
}
