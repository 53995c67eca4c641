// `npm start`: the application for the browser and its clinic, until Ctrl-C.
import { spawn } from 'node:child_process';
import { createServer } from 'node:net';

import environment from '@ql/build-environment';
import { startClinic } from '@ql/clinic';

const FIRST_PORT = 8081;

function isFree(port: number): Promise<boolean> {
  return new Promise((resolve) => {
    const probe = createServer();
    probe.once('error', () => resolve(false));
    probe.listen(port, () => probe.close(() => resolve(true)));
  });
}

async function firstFreePort(port: number): Promise<number> {
  return (await isFree(port)) ? port : firstFreePort(port + 1);
}

function startApplication(port: number) {
  const application = spawn('npx', ['expo', 'start', '--localhost', '--port', String(port)], {
    cwd: 'packages/apps/ql-app',
    env: {
      ...process.env,
      EXPO_OFFLINE: '1',
      EXPO_NO_TELEMETRY: '1',
      EXPO_UNSTABLE_HEADLESS: '1',
    },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  application.stdout.on('data', (text) => process.stdout.write(text));
  application.on('exit', (code) => process.exit(code ?? 0));
}

async function startClinicOfBuild() {
  const port = Number(new URL(environment.QUARRO_URL ?? '').port);
  if (!(await isFree(port))) {
    console.error(`Port ${port}, where the application looks for its clinic, is taken.`);
    process.exit(1);
  }
  return startClinic({ port });
}

const clinic = await startClinicOfBuild();
const port = await firstFreePort(FIRST_PORT);
startApplication(port);
console.log(`
  Quenlow: http://localhost:${port}

  Sign in with the password "${clinic.password}" as
${clinic.accounts.map(({ userName }) => `    ${userName}`).join('\n')}
`);
