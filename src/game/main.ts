// Before all others, which take their time to run.
import './laterLinks';
import '../generated/views';
import { EMBundleName } from '../app/EMBundleName';
import { LANGUAGES } from '../app/settings';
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
import { FIRST_BUNDLES } from './firstBundles';
import { GameApplication } from './GameApplication';
import { BACKGROUND, openFirstScene } from './LaunchFirst';

const canvas = document.querySelector('canvas')!;
const failure = document.querySelector<HTMLElement>('#failure')!;

/** Fetches what the login panel needs while the renderer starts. What fails is fetched again when it is needed. */
function fetchAhead() {
  const load = async (name: string, ...data: string[]) => {
    const bundle = await bundles.load(name);
    await Promise.all([bundle.loadLayouts(), ...data.map((path) => bundle.load(path, 'json'))]);
  };
  return Promise.allSettled([
    ...FIRST_BUNDLES.map((name) => load(name)),
    load(EMBundleName.Dynamic, 'config/data', ...(LANGUAGES ? [] : ['configLang/ui'])),
    load(EMBundleName.Atlas),
    load('login'),
    bundles.code.login(),
  ]);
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
