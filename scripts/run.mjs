// Runs a TypeScript file of this project: node scripts/run.mjs FILE [ARGUMENTS]
import { importSource } from './vite-options.mjs';

await importSource(`./${process.argv[2]}`);
