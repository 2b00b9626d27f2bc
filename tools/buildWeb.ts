// npm run build: the client as a web page, in dist/web.
import { build } from 'vite';
import { client } from './client';

try {
  await build(client);
} catch (error) {
  console.error((error as Error).message);
  process.exitCode = 1;
}
