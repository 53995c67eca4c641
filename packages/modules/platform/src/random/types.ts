export interface Random {
  /** Fit for keys. */
  bytes(count: number): Uint8Array;
  /** A new identifier, version 4. */
  uuid(): string;
}
