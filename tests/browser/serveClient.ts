import { mkdtempSync, readFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { build, preview } from 'vite';
import type { Server } from '../../server';
import { ROOT } from '../../tools/cache';
import { client } from '../../tools/client';
import { withScript } from './withScript';

/**
 * Builds the client as `npm run build` does, with a script of ours in its page: into a folder that the
 * caller removes. In "development" the page has `game`.
 */
export async function buildClient(script: string, mode: 'production' | 'development' = 'production') {
  const outDir = mkdtempSync(join(tmpdir(), 'client-'));
  const { NODE_ENV } = process.env;
  // Else a test's build would become one for tests.
  process.env.NODE_ENV = mode;
  const plugins = [...client.plugins, withScript(script)];
  await build({ ...client, mode, plugins, build: { ...client.build, outDir, emptyOutDir: true }, logLevel: 'warn' });
  if (NODE_ENV === undefined) delete process.env.NODE_ENV;
  else process.env.NODE_ENV = NODE_ENV;
  return outDir;
}

/** What a page served as the operator's guide says may load and run. */
function readPolicy() {
  const guide = readFileSync(join(ROOT, 'docs/nginx.conf'), 'utf8');
  const [, name, policy] = /add_header (Content-Security-Policy) "([^"]+)"/.exec(guide)!;
  return { [name]: policy };
}

/** Serves such a build as the operator's web server does, with a game server behind it. */
export async function serveClient(outDir: string, server?: Server) {
  const proxy = server && {
    '/ws': { target: server.url, ws: true },
    '/game/gallery': server.httpUrl,
    '/reports': server.httpUrl,
  };
  // A file that is missing is missing: no page comes in its place.
  const served = { configFile: false, logLevel: 'silent', appType: 'mpa' } as const;
  const web = await preview({ ...served, build: { outDir }, preview: { port: 0, proxy, headers: readPolicy() } });
  return { url: web.resolvedUrls!.local[0], close: () => web.close() };
}
