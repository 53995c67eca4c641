import { readFile } from 'node:fs/promises';
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import path from 'node:path';

const types: Readonly<Record<string, string>> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.svg': 'image/svg+xml',
  '.wasm': 'application/wasm',
};

async function read(folder: string, url: string) {
  const file = path.join(folder, path.normalize(decodeURIComponent(url.split('?')[0] ?? '/')));
  try {
    return { type: types[path.extname(file)], body: await readFile(file) };
  } catch {
    return { type: types['.html'], body: await readFile(path.join(folder, 'index.html')) };
  }
}

/** Serves a web build; an address without a file gives the application's page. */
export async function serve(folder: string): Promise<{ address: string; server: Server }> {
  const server = createServer((request, response) => {
    void read(folder, request.url ?? '/').then(({ type, body }) =>
      response.writeHead(200, { 'Content-Type': type ?? 'application/octet-stream' }).end(body),
    );
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const { port } = server.address() as AddressInfo;
  return { address: `http://localhost:${port}`, server };
}
