import { accessSync, constants } from 'node:fs';
import path from 'node:path';

import type { Clinic } from '@ql/clinic';
import { chromium } from 'playwright-core';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

function isExecutable(file: string): boolean {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

function findChromium(): string {
  const folders: string[] = (process.env.PATH ?? '').split(path.delimiter);
  const candidates = folders.flatMap((folder) => NAMES.map((name) => path.join(folder, name)));
  const found = [process.env.CHROMIUM ?? '', ...candidates].find(isExecutable);
  if (!found) {
    throw new Error(
      'No Chromium found. Install it (Debian: apt-get install chromium), or name its file in CHROMIUM.',
    );
  }
  return found;
}

export function launchBrowser(args: string[] = []) {
  return chromium.launch({ executablePath: findChromium(), args });
}

/** Finds this clinic where the build looks for its own. */
export function launchBrowserFor(clinic: Clinic, ...args: string[]) {
  const { port } = new URL(clinic.address('patient'));
  return launchBrowser([...args, `--host-resolver-rules=MAP *.localhost:8100 127.0.0.1:${port}`]);
}
