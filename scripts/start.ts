// `npm start`: the application for the browser and its clinic, until Ctrl-C.
import environment from '@ql/build-environment';
import { startClinic } from '@ql/clinic';
import { createServer } from 'vite';

const port = Number(new URL(environment.QUARRO_URL ?? '').port);
const clinic = await startClinic({ port }).catch((error: Error) => {
  console.error(`The application looks for its clinic at port ${port}: ${error.message}
To take another port, change it in each address of ${process.env.ENVFILE || 'development.env'}.`);
  process.exit(1);
});
const application = await createServer({ root: 'packages/apps/ql-app', server: { port: 8081 } });
await application.listen();
console.log(`
  Quenlow: ${application.resolvedUrls?.local[0]}

  Sign in with the password "${clinic.password}" as
${clinic.accounts.map(({ userName }) => `    ${userName}`).join('\n')}
`);
