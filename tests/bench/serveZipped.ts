import { existsSync, readFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join } from 'node:path';
import { Readable } from 'node:stream';
import { gzipSync } from 'node:zlib';
import type { Line } from './Line';

const TYPES: Record<string, string> = {
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.css': 'text/css',
};

/** Serves a folder as web servers do: texts are zipped. With a line, everything takes as long as on that. */
export async function serveZipped(folder: string, line?: Line) {
  const bodies = new Map<string, Buffer>();
  const server = createServer((request, response) => {
    const { pathname } = new URL(request.url!, 'http://localhost');
    const path = join(folder, pathname.endsWith('/') ? `${pathname}index.html` : pathname);
    if (!existsSync(path)) return void response.writeHead(404).end();
    const type = TYPES[extname(path)];
    const body = bodies.get(path) ?? (type ? gzipSync(readFileSync(path)) : readFileSync(path));
    bodies.set(path, body);
    // These have new names when they change.
    if (/^\/(assets|bundles)\//.test(pathname)) response.setHeader('cache-control', 'max-age=31536000, immutable');
    if (type) response.writeHead(200, { 'content-type': type, 'content-encoding': 'gzip' });
    if (line) Readable.from(line.carry(body)).pipe(response);
    else response.end(body);
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const { port } = server.address() as AddressInfo;
  return {
    url: `http://127.0.0.1:${port}/`,
    close() {
      server.closeAllConnections();
      server.close();
    },
  };
}
