import type { Host } from './host';

/** What of the canvas the device covers. The page needs `viewport-fit=cover`, or it is never covered. */
export function styleInsets(canvas: HTMLCanvasElement): Host['insets'] {
  // Only styles know it.
  const probe = document.createElement('div');
  probe.style.cssText = `position: fixed; visibility: hidden; inset: ${['top', 'right', 'bottom', 'left']
    .map((side) => `env(safe-area-inset-${side}, 0px)`)
    .join(' ')}`;
  document.body.append(probe);

  return () => {
    const free = probe.getBoundingClientRect();
    const all = canvas.getBoundingClientRect();
    const width = all.width || 1;
    const height = all.height || 1;
    return {
      top: Math.max(0, free.top - all.top) / height,
      bottom: Math.max(0, all.bottom - free.bottom) / height,
      left: Math.max(0, free.left - all.left) / width,
      right: Math.max(0, all.right - free.right) / width,
    };
  };
}
