declare module '@evolu/sqlite-wasm/sqlite-wasm/jswasm/sqlite3.mjs' {
  import type { Sqlite3Static } from '@evolu/sqlite-wasm';

  export default function initialise(options: { wasmBinary: ArrayBuffer }): Promise<Sqlite3Static>;
}

declare module '@evolu/sqlite-wasm/sqlite3.wasm?url' {
  const address: string;
  export default address;
}
