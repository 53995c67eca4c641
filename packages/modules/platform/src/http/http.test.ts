import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';

import { afterAll, beforeAll, expect, test, vi } from 'vitest';

import { files, type Download } from '../files';
import { networkLog, request, upload } from '.';

let server: Server;
let address: string;

/** Answers with the status that the path names, and repeats what it was sent; or never begins, or ends. */
beforeAll(async () => {
  server = createServer(async (received, answer) => {
    if (received.url === '/silent') return;
    if (received.url === '/endless') return void answer.write('The beginning');
    const status = Number(received.url?.slice(1));
    const chunks = await received.toArray();
    answer.writeHead(status, status === 302 ? { Location: '/200' } : {});
    answer.end(chunks.join(''));
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  address = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
});

afterAll(() => {
  server.closeAllConnections();
  server.close();
});

test('only reading follows a redirect', async () => {
  const headers = { Authorization: 'Bearer secret' };
  expect(await request({ method: 'GET', url: `${address}/302` })).toMatchObject({ status: 200 });
  const sent = request({ method: 'POST', url: `${address}/302`, headers, body: 'private' });
  await expect(sent).rejects.toThrow();
  expect(await upload({ url: `${address}/302`, headers, parts: [] })).toMatchObject({
    status: 302,
  });
});

test('an answer must begin within a minute, and may take longer to end', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const silent = expect(request({ method: 'GET', url: `${address}/silent` })).rejects.toThrow();
  const { body } = await request({ method: 'GET', url: `${address}/endless` });
  vi.advanceTimersByTime(60_000);
  await silent;
  expect(await body?.getReader().read()).toMatchObject({ done: false });
  vi.useRealTimers();
});

test('an upload brings files under their names, and answers with failures too', async () => {
  await files.writeText('/form/1.pdf', 'content');
  const part = { name: 'file', fileName: 'R_sum_ 2.pdf', type: 'application/pdf' };
  const parts = [{ ...part, path: '/form/1.pdf' }];
  const { status, body } = await upload({ url: `${address}/500`, headers: {}, parts });
  expect(status).toBe(500);
  expect(body).toContain('name="file"; filename="R_sum_ 2.pdf"\r\nContent-Type: application/pdf');
  expect(body).toContain('\r\n\r\ncontent\r\n');
});

test('an upload can be ended', async () => {
  const end = new AbortController();
  const sent = upload({ url: `${address}/200`, headers: {}, parts: [], signal: end.signal });
  end.abort();
  await expect(sent).rejects.toThrow('aborted');
});

test('a download leaves a file only when it succeeds', async () => {
  const told: number[] = [];
  const download = (status: number) =>
    files.download({
      url: `${address}/${status}`,
      headers: {},
      path: `/downloads/${status}`,
      onProgress: (received) => told.push(received),
    });
  expect([await download(404), await download(200)]).toEqual([404, 200]);
  expect(await files.list('/downloads')).toMatchObject([{ name: '200' }]);
  expect(told).toEqual([0]);
});

test('a download ends after a minute of silence, so that the next one has its turn', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const onProgress = vi.fn<NonNullable<Download['onProgress']>>();
  const path = '/downloads/endless';
  const received = files.download({ url: `${address}/endless`, headers: {}, path, onProgress });
  const ending = expect(received).rejects.toThrow('aborted');
  await vi.waitUntil(() => onProgress.mock.calls.length > 0);
  vi.advanceTimersByTime(60_000);
  await ending;
  expect(await files.find(path)).toBeUndefined();
  vi.useRealTimers();
});

test('the log for developers tells of requests, and of nothing that they hold', async () => {
  networkLog.start();
  const headers = { Authorization: 'Bearer secret' };
  await request({ method: 'POST', url: `${address}/401`, headers, body: 'private' });
  const [entry] = networkLog.requests();
  expect(entry).toEqual({
    when: expect.any(Date),
    method: 'POST',
    url: `${address}/401`,
    outcome: '401',
  });
});
