import { type RenderGroup, Ticker, WebGLRenderer } from 'pixi.js';
import { onPageArrived } from './AtlasPage';
import { loadFonts } from './fonts';
import { stage } from './Stage';
import { paintTexts } from './TextView';

/** Pixels that a frame may have. More of them make a phone warm and look the same. */
const MOST_PIXELS = 3_000_000;
/** Seconds; on screens of 120 pictures a second every other one is drawn. */
const SHORTEST_FRAME = 0.01;

interface RendererOptions {
  /** Seen where the scene shows nothing. */
  background?: string;
  /** The host runs no code made from text. */
  forbidsEval?: boolean;
}

/** Draws the scene on a canvas from now on, as large as the canvas is on the page. */
export async function startRenderer(canvas: HTMLCanvasElement, options: RendererOptions = {}) {
  const { background = '#8fd3f0', forbidsEval = false } = options;
  if (forbidsEval) await import('pixi.js/unsafe-eval');
  // The libraries' own work joins the scene's frames, in place of frames of its own.
  for (const ticker of [Ticker.system, Ticker.shared]) {
    ticker.autoStart = false;
    ticker.stop();
    stage.on('frame', () => ticker.update());
  }
  const renderer = new WebGLRenderer<HTMLCanvasElement>();
  // The extensions bring touches and a DOM layer of the renderer's own, which would search the scene at every move.
  const start = { canvas, background, antialias: false, skipExtensionImports: true, ...pixelSize(canvas) };
  await Promise.all([renderer.init(start), loadFonts().catch((error) => console.warn('No bundled font:', error))]);

  let outdated = true;
  const resize = () => {
    const { width, height } = pixelSize(canvas);
    renderer.resize(width, height);
    stage.pixelRatio = width / (canvas.clientWidth || 1);
    stage.resize(width, height);
    outdated = true;
  };
  resize();
  new ResizeObserver(resize).observe(canvas);
  const redraw = () => {
    outdated = true;
  };
  canvas.addEventListener('webglcontextrestored', redraw);
  onPageArrived(redraw);

  let sinceDrawing = 0;
  stage.on('frame', (seconds: number) => {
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

function pixelSize(canvas: HTMLCanvasElement) {
  const width = canvas.clientWidth || 1;
  const height = canvas.clientHeight || 1;
  const ratio = Math.min(devicePixelRatio, Math.sqrt(MOST_PIXELS / (width * height)));
  return { width: Math.round(width * ratio), height: Math.round(height * ratio) };
}

/** Whether anything moved, came, went or looks different since the last drawing. */
function hasChanged(group: RenderGroup): boolean {
  if (group.structureDidChange || group.childrenRenderablesToUpdate.index > 0) return true;
  for (const depth in group.childrenToUpdate) if (group.childrenToUpdate[depth].index > 0) return true;
  return group.renderGroupChildren.some(hasChanged);
}
