/** Serves a built site as a static host would: compressed, and with files that are named by their content kept for good. */
import { once } from 'node:events';
import { readFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress } from 'node:zlib';
import { filesIn, hashOf } from '../assets/files';
import { LOOPBACK } from '../dev/environment';
import type { Site } from '../dev/site';

const TEXT_TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.json': 'application/json',
};
const PACKED_TYPES: Record<string, string> = { '.webp': 'image/webp', '.woff2': 'font/woff2' };
const NAMED_BY_CONTENT = /[.-][\w-]{8}\.\w+$/;

async function prepare(path: string) {
  const content = readFileSync(path);
  const textType = TEXT_TYPES[extname(path)];
  const body = textType ? await promisify(brotliCompress)(content) : content;
  const headers = {
    'Content-Type': textType ?? PACKED_TYPES[extname(path)] ?? 'application/octet-stream',
    'Content-Length': body.length,
    'Cache-Control': NAMED_BY_CONTENT.test(path) ? 'public, max-age=31536000, immutable' : 'no-cache',
    ETag: `"${hashOf(content)}"`,
    ...(textType && { 'Content-Encoding': 'br' }),
  };
  return { body, headers };
}

export interface Host extends Site {
  /** Every request so far: when it came, by the date's clock, and the bytes of its answer's body. */
  log: { path: string; at: number; bytes: number }[];
  /** The size of a file as it is sent; 0 if there is none. */
  bytesOf(path: string): Promise<number>;
}

export async function hostFolder(folder: string): Promise<Host> {
  const log: Host['log'] = [];
  const paths = new Set(filesIn(folder, '').map((file) => `/${file}`));
  const prepared = new Map<string, ReturnType<typeof prepare>>();
  // Compressing well is slow, so it is done once, and only for the files that are asked for.
  const fileAt = (path: string) => {
    if (paths.has(path) && !prepared.has(path)) prepared.set(path, prepare(join(folder, path)));
    return prepared.get(path);
  };
  const server = createServer(async ({ url = '/', headers }, response) => {
    const at = Date.now();
    const path = url.replace(/\?.*/, '').replace(/\/$/, '/index.html');
    const file = await fileAt(path);
    const fresh = headers['if-none-match'] === file?.headers.ETag ? undefined : file;
    log.push({ path, at, bytes: fresh?.body.length ?? 0 });
    if (fresh) response.writeHead(200, fresh.headers).end(fresh.body);
    else response.writeHead(file ? 304 : 404).end();
  });
  await once(server.listen(0, LOOPBACK), 'listening');
  return {
    log,
    bytesOf: async (path) => (await fileAt(path))?.body.length ?? 0,
    url: `http://${LOOPBACK}:${(server.address() as AddressInfo).port}`,
    async close() {
      server.close().closeAllConnections();
    },
  };
}
