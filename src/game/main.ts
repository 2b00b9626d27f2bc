import { EMBundleName } from '../app/EMBundleName';
import { LANGUAGES } from '../app/settings';
import {
  bundles,
  host,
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
import { BACKGROUND, openFirstScene } from './LaunchFirst';

const canvas = document.querySelector('canvas')!;
const failure = document.querySelector<HTMLElement>('#failure')!;

/** Milliseconds after which whoever waits for the code can load the page anew: a line that falls silent tells nobody. */
const PATIENCE = 60_000;

/** The rest of the code, for which the first scene waits. */
async function loadScripts() {
  const timer = host.setTimeout(() => {
    failure.hidden = false;
  }, PATIENCE);
  try {
    await import('./scripts');
  } finally {
    host.clearTimeout(timer);
    failure.hidden = true;
  }
}

/** The page names what is large, and leaves the line to this script until it is here. */
function fetchLarge() {
  for (const link of document.querySelectorAll<HTMLLinkElement>('link[rel=later]'))
    link.rel = link.as === 'script' ? 'modulepreload' : 'preload';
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
    // Only the rest of the code knows where a layout's classes are.
    import('./scripts').then(() => load('login')),
  ]);
}

async function main() {
  setHost({ ...webHost(canvas), loadScripts });
  fetchLarge();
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

// A step of its own. Whenever code asks for something, Chromium looks up where in its file that stands; for a file that still
// runs and is as large as this one, that takes a phone half a second.
Promise.resolve()
  .then(main)
  .catch((error) => {
    reportError(error, 'The game could not start:');
    failure.hidden = false;
  });
