import '../generated/views';
import { followSafeArea, listenToPointers, setHost, stage, startRenderer, webHost } from '../engine';
import { GameApplication } from './GameApplication';
import { openFirstScene } from './LaunchFirst';

const canvas = document.querySelector('canvas')!;
const failure = document.querySelector<HTMLElement>('#failure')!;

async function main() {
  setHost(webHost(canvas));
  await startRenderer(canvas, { background: '#a3a8e6' });
  listenToPointers(canvas);
  followSafeArea();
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
  console.error('The game could not start:', error);
  failure.hidden = false;
});
