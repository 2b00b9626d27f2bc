// npm run build: the client as a web page, in dist/web.
import { build } from 'vite';
import { checkSettings, tellMissing } from './supplies';

try {
  checkSettings('web');
  await build();
  tellMissing('web');
} catch (error) {
  console.error((error as Error).message);
  process.exitCode = 1;
}
