// Draws without code made from text, which mini-game hosts and careful web servers forbid.
import 'pixi.js/unsafe-eval';
import { type RenderGroup, Ticker, WebGLRenderer } from 'pixi.js';
import { freePages, onPageArrived } from './AtlasPage';
import type { Screen } from './Screen';
import { stage } from './Stage';
import { paintTexts } from './TextView';

/** Pixels that a frame may have. More of them make a phone warm and look the same. */
const MOST_PIXELS = 3_000_000;
/** Milliseconds since which a picture must have been on the screen to keep its memory when there is little left. */
const SEEN = 1000;
/** Seconds from one look for pictures that were fetched and never seen to the next, and ms that each may stay. */
const FREEING = 10;
const UNSEEN = 60_000;
/** Milliseconds between two looks for textures that nobody has seen for a minute. */
const CLEANING = 10_000;
/** Seconds; on screens of 120 pictures a second every other one is drawn. */
const SHORTEST_FRAME = 0.01;

/** Draws the scene on a screen from now on. `background` is seen where the scene shows nothing. */
export async function startRenderer(screen: Screen, background: string) {
  const { canvas } = screen;
  // The libraries' own work joins the scene's frames, in place of frames of its own.
  for (const ticker of [Ticker.system, Ticker.shared]) {
    ticker.autoStart = false;
    ticker.stop();
    stage.on('frame', () => ticker.update());
  }
  const renderer = new WebGLRenderer<HTMLCanvasElement>();
  // The extensions bring touches and a DOM layer of the renderer's own, which would search the scene at every move.
  const options = { canvas, background, antialias: false, skipExtensionImports: true, gcFrequency: CLEANING };
  await renderer.init({ ...options, ...pixelSize(screen) });
  // Masks need a stencil, which not every host gives its screen.
  if (!renderer.gl.getParameter(renderer.gl.STENCIL_BITS)) renderer.backBuffer.useBackBuffer = true;

  let outdated = true;
  const resize = () => {
    const { width, height } = pixelSize(screen);
    renderer.resize(width, height);
    stage.pixelRatio = width / (screen.size().width || 1);
    stage.resize(width, height);
    outdated = true;
  };
  resize();
  screen.onResize(resize);
  const redraw = () => {
    outdated = true;
  };
  canvas.addEventListener('webglcontextrestored', () => {
    // The library still takes the lost textures beyond the 16th for bound.
    renderer.texture.resetState();
    redraw();
  });
  onPageArrived(redraw);

  stage.on('lowmemory', () => {
    const { gc } = renderer;
    const { maxUnusedTime } = gc;
    // What stands still is seen too.
    renderer.render(stage.view);
    gc.maxUnusedTime = SEEN;
    gc.run();
    gc.maxUnusedTime = maxUnusedTime;
    freePages();
  });

  let sinceDrawing = 0;
  let sinceFreeing = 0;
  stage.on('frame', (seconds: number) => {
    sinceFreeing += seconds;
    if (sinceFreeing > FREEING) {
      sinceFreeing = 0;
      freePages(UNSEEN);
    }
    sinceDrawing += seconds;
    if (sinceDrawing < SHORTEST_FRAME) return;
    sinceDrawing = 0;
    paintTexts(stage.scale);
    const { renderGroup } = stage.view;
    if (renderer.context.isLost || !(outdated || !renderGroup || hasChanged(renderGroup))) return;
    outdated = false;
    renderer.render(stage.view);
  });
  if (import.meta.env.DEV) Object.assign(globalThis, { __PIXI_APP__: { stage: stage.view, renderer } });
}

function pixelSize(screen: Screen) {
  const { width, height, pixelRatio } = screen.size();
  const ratio = Math.min(pixelRatio, Math.sqrt(MOST_PIXELS / (width * height || 1)));
  return { width: Math.round((width || 1) * ratio), height: Math.round((height || 1) * ratio) };
}

/** Whether anything moved, came, went or looks different since the last drawing. */
function hasChanged(group: RenderGroup): boolean {
  if (group.structureDidChange || group.childrenRenderablesToUpdate.index > 0) return true;
  for (const depth in group.childrenToUpdate) if (group.childrenToUpdate[depth].index > 0) return true;
  return group.renderGroupChildren.some(hasChanged);
}
