import { DOMAdapter } from 'pixi.js';
import type { Screen } from '../Screen';
import type { MiniGameApi } from './MiniGameApi';

/** The host's canvas that is the screen: the first that is asked for, where it isn't there by itself. */
export function miniGameScreen(api: MiniGameApi): Screen {
  const canvas = api.createCanvas?.() ?? (document.getElementById('canvas') as HTMLCanvasElement);
  // The renderer hears of a lost drawing context this way; these hosts don't tell.
  canvas.addEventListener ??= () => {};
  canvas.removeEventListener ??= () => {};
  let size = readSize(api);
  return {
    canvas,
    size: () => size,
    onResize(run) {
      api.onWindowResize?.(() => {
        size = readSize(api);
        run();
      });
    },
  };
}

/** Asking the host takes too long for every touch. */
function readSize(api: MiniGameApi) {
  const { windowWidth, windowHeight, screenWidth, screenHeight, pixelRatio = 1 } = api.getSystemInfoSync();
  return { width: windowWidth || screenWidth, height: windowHeight || screenHeight, pixelRatio };
}

/** Gives the renderer the host's canvases in place of a page's. */
export function adaptRenderer(api: MiniGameApi) {
  const missing = () => {
    throw new Error('Mini-game hosts have no such thing');
  };
  DOMAdapter.set({
    createCanvas(width = 1, height = 1) {
      const canvas = newCanvas(api);
      canvas.width = width;
      canvas.height = height;
      return canvas as any;
    },
    createImage: () => newImage(api) as any,
    getCanvasRenderingContext2D: () => class {} as any,
    getWebGLRenderingContext: () => OldContext as any,
    getNavigator: () => ({ userAgent: '', gpu: null }),
    getBaseUrl: () => '',
    getFontFaceSet: () => null,
    fetch: missing,
    parseXML: missing,
  });
}

/** One beside the screen's. */
export const newCanvas = (api: MiniGameApi) => api.createCanvas?.() ?? document.createElement('canvas');

export const newImage = (api: MiniGameApi) => api.createImage?.() ?? document.createElement('img');

/** Tells WebGL 1 from WebGL 2, whose classes these hosts don't name. */
const OldContext = {
  [Symbol.hasInstance]: (context: object) => !('createVertexArray' in context),
};
