// `npm run bench`: how long things take, each beside something fixed in the same run, since seconds differ by machine.
import { readdirSync } from 'node:fs';
import path from 'node:path';

/** May take its own time, and gives it in milliseconds. */
type Run = () => unknown;

export interface Benchmark {
  readonly against: string;
  readonly atMost: number;
  /** In milliseconds, for one run. */
  readonly limit?: number;
  /** Fewer for what takes long by its nature. */
  readonly rounds?: number;
  readonly prepare: () => Promise<{ measured: Run; baseline: Run }>;
}

export type Benchmarks = Readonly<Record<string, Benchmark>>;

async function time(run: Run): Promise<number> {
  const started = performance.now();
  const taken = await run();
  return typeof taken === 'number' ? taken : performance.now() - started;
}

const median = (times: number[]) => times.sort((a, b) => a - b)[Math.floor(times.length / 2)] ?? 0;

async function compare(name: string, benchmark: Benchmark) {
  const { against, atMost, limit = Infinity, rounds = 15, prepare } = benchmark;
  const { measured, baseline } = await prepare();
  const times: { measured: number[]; baseline: number[] } = { measured: [], baseline: [] };
  for (let round = 0; round < rounds; round++) {
    times.baseline.push(await time(baseline));
    times.measured.push(await time(measured));
  }
  const taken = median(times.measured);
  const ratio = taken / median(times.baseline);
  const isFast = ratio <= atMost && taken <= limit;
  if (!isFast) process.exitCode = 1;
  console.log(
    `${isFast ? '✓' : '✗'} ${name}: ${taken.toFixed(2)} ms, ${ratio.toFixed(2)} of ${atMost} times ${against}`,
  );
}

for (const file of readdirSync('scripts/bench').filter((name) => name !== 'kit')) {
  const { benchmarks }: { benchmarks: Benchmarks } = await import(
    path.resolve('scripts/bench', file)
  );
  for (const [name, benchmark] of Object.entries(benchmarks)) await compare(name, benchmark);
}

// A browser may still be open.
process.exit();
