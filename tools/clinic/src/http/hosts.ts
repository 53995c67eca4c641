import dns from 'node:dns';

export const hosts = {
  identity: 'identity.ql.localhost',
  patient: 'patient.ql.localhost',
  files: 'files.ql.localhost',
  library: 'library.ql.localhost',
  pages: 'pages.ql.localhost',
  content: 'content.elsewhere.localhost',
  // Ends like the security scope, without being in it.
  foreign: 'other-ql.localhost',
  control: 'control.localhost',
} as const;

export type Host = keyof typeof hosts;

const { lookup } = dns;

/** Browsers know that names below `.localhost` mean this machine; Node has to be told. */
export function resolveLocalhostNames() {
  Object.assign(dns, {
    lookup: (name: string, ...rest: unknown[]) =>
      Reflect.apply(lookup, dns, [name.endsWith('.localhost') ? '127.0.0.1' : name, ...rest]),
  });
}
