/** What the scene is drawn on. */
export interface Screen {
  canvas: HTMLCanvasElement;
  /** In the points that devices tell their size in, and pixels for one of them. */
  size(): { width: number; height: number; pixelRatio: number };
  onResize(run: () => void): void;
}

/** A canvas of a page, as large as the page makes it. */
export const pageScreen = (canvas: HTMLCanvasElement): Screen => ({
  canvas,
  size: () => ({ width: canvas.clientWidth, height: canvas.clientHeight, pixelRatio: devicePixelRatio }),
  onResize: (run) => new ResizeObserver(run).observe(canvas),
});
