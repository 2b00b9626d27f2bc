import { stage } from './Stage';

/** Pixels of a wheel step that the browser gives in lines. */
const LINE = 30;

/** Brings fingers, mouse and wheel of the canvas to the stage. Returns what undoes it. */
export function listenToPointers(canvas: HTMLCanvasElement) {
  const { touches } = stage;
  const undo = new AbortController();
  const on = <E extends keyof HTMLElementEventMap>(event: E, handle: (event: HTMLElementEventMap[E]) => void) =>
    canvas.addEventListener(event, handle, { signal: undo.signal, passive: false });

  /** Units of the stage, whatever size the page gives the canvas. */
  const place = (event: MouseEvent): [number, number] => {
    const box = canvas.getBoundingClientRect();
    const { width, height } = stage.visibleSize;
    return [((event.clientX - box.left) / box.width) * width, ((box.bottom - event.clientY) / box.height) * height];
  };

  // Without this the browser takes a drag for scrolling and ends it.
  canvas.style.touchAction = 'none';
  on('pointerdown', (event) => {
    if (event.button !== 0) return;
    // The gesture goes on when the finger leaves the canvas.
    canvas.setPointerCapture(event.pointerId);
    touches.start(event.pointerId, ...place(event));
  });
  on('pointermove', (event) => touches.move(event.pointerId, ...place(event)));
  on('pointerup', (event) => {
    if (event.button === 0) touches.end(event.pointerId, ...place(event));
  });
  on('pointercancel', (event) => touches.cancel(event.pointerId));
  // After a normal end there is nothing left to cancel.
  on('lostpointercapture', (event) => touches.cancel(event.pointerId));
  on('wheel', (event) => {
    event.preventDefault();
    const perStep = event.deltaMode === WheelEvent.DOM_DELTA_PIXEL ? 1 : LINE;
    const perPixel = (stage.visibleSize.width / canvas.getBoundingClientRect().width) * perStep;
    touches.wheel(...place(event), event.deltaX * perPixel, event.deltaY * perPixel);
  });
  // A field that has just been opened over the canvas would lose the focus to it.
  on('mousedown', (event) => event.preventDefault());
  on('contextmenu', (event) => event.preventDefault());
  window.addEventListener('blur', () => touches.cancelAll(), { signal: undo.signal });
  return () => undo.abort();
}
