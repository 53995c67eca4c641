import { readFileSync, readdirSync } from 'node:fs';
import path from 'node:path';
import { Script } from 'node:vm';

import type { System } from './build/types';

const BUNDLES = process.env.PHONE_BUILDS ?? 'packages/apps/ql-app/dist';

export interface Bundle {
  readonly script: Script;
  /** The number of the module that exports a constant or a function of this name. */
  readonly moduleWith: (name: string) => number;
}

export function readBundleText(system: System): string {
  const folder = path.join(BUNDLES, system, '_expo/static/js', system);
  const name = readdirSync(folder).find((file) => file.endsWith('.js')) ?? '';
  return readFileSync(path.join(folder, name), 'utf8');
}

export function readBundle(system: System): Bundle {
  const text = readBundleText(system);
  return {
    script: new Script(text, { filename: `${system}.js` }),
    moduleWith(exported) {
      const declaration = `\\be\\.${exported}=(?:e\\.\\w+=)*(?:void 0|(?:async )?function)`;
      const module = new RegExp(`^__d.*${declaration}.*,(\\d+),\\[[\\d,]*\\]\\);$`, 'm');
      const [, id] = module.exec(text) ?? [];
      if (!id) throw new Error(`No module of the application exports ${exported}`);
      return Number(id);
    },
  };
}
