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

/** The page names what is large, and leaves the line to the script until that is here. */
function fetchLarge() {
  for (const link of document.querySelectorAll<HTMLLinkElement>('link[rel=later]')) link.rel = 'preload';
}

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
  fetchLarge();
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

// A step of its own. Whenever code asks for something, Chromium looks up where in its file that stands; for a file that still
// runs and is as large as this one, that takes a phone half a second.
Promise.resolve()
  .then(main)
  .catch((error) => {
    reportError(error, 'The game could not start:');
    failure.hidden = false;
  });
