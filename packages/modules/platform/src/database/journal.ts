import type { SqlValue } from './types';

/** Several statements at once have no values. */
export type Change = readonly [sql: string, params?: readonly SqlValue[]];

/** The numbered transactions that the saved image of a database lacks. */
export class Journal {
  /** The number of the last transaction. */
  last: number;
  /** In characters. */
  size: number;

  constructor(
    private readonly name: string,
    lastOfImage: number,
  ) {
    this.last = this.numbers().at(-1) ?? 0;
    this.size = this.numbers().reduce((sum, number) => sum + this.text(number).length, 0);
    this.removeUntil(lastOfImage);
    this.last = Math.max(this.last, lastOfImage);
  }

  /** The number of its first transaction. */
  get first(): number | undefined {
    return this.numbers()[0];
  }

  /** The changes of each transaction, oldest first. */
  read(): Change[][] {
    return this.numbers().map((number) => JSON.parse(this.text(number)));
  }

  /** When this returns the browser has the transaction, whatever becomes of the page. */
  add(changes: readonly Change[]) {
    const text = JSON.stringify(changes);
    localStorage.setItem(this.key(this.last + 1), text);
    this.last += 1;
    this.size += text.length;
  }

  removeLast() {
    this.remove(this.last);
    this.last -= 1;
  }

  removeUntil(last: number) {
    for (const number of this.numbers()) if (number <= last) this.remove(number);
  }

  private remove(number: number) {
    this.size -= this.text(number).length;
    localStorage.removeItem(this.key(number));
  }

  private text(number: number): string {
    return localStorage.getItem(this.key(number)) ?? '[]';
  }

  private key(number: number | '') {
    return `database/${this.name}/${number}`;
  }

  private numbers(): number[] {
    const start = this.key('');
    return Object.keys(localStorage)
      .filter((key) => key.startsWith(start))
      .map((key) => Number(key.slice(start.length)))
      .sort((a, b) => a - b);
  }
}
