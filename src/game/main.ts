import '../generated/views';
import { EMBundleName } from '../app/EMBundleName';
import {
  bundles,
  listenToPointers,
  loadWebFonts,
  pageScreen,
  reportError,
  setHost,
  stage,
  startRenderer,
  webHost,
} from '../engine';
import { GameApplication } from './GameApplication';
import { BACKGROUND, FIRST_BUNDLES, openFirstScene } from './LaunchFirst';

const canvas = document.querySelector('canvas')!;
const failure = document.querySelector<HTMLElement>('#failure')!;

/** Fetches what the login panel needs while the renderer starts. What fails is fetched again when it is needed. */
async function fetchAhead() {
  const load = (names: readonly string[]) => Promise.allSettled(names.map((name) => bundles.load(name)));
  await load(FIRST_BUNDLES);
  await load([EMBundleName.Dynamic, EMBundleName.Atlas]);
}

async function main() {
  setHost(webHost(canvas));
  fetchAhead();
  await Promise.all([startRenderer(pageScreen(canvas), BACKGROUND), loadWebFonts()]);
  listenToPointers(canvas);
  stage.run();
  await openFirstScene();
  if (import.meta.env.DEV && location.search === '?gallery') {
    const { openGallery } = await import('../ui/gallery/openGallery');
    await openGallery();
  }
}

// For the console and the browser test.
if (import.meta.env.DEV) Object.defineProperty(globalThis, 'game', { get: () => GameApplication.instance });

main().catch((error) => {
  reportError(error, 'The game could not start:');
  failure.hidden = false;
});
