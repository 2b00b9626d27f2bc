import { type SafeArea, stage } from './Stage';

const SIDES = ['top', 'bottom', 'left', 'right'] as const;

/** Keeps the stage's safe area as the browser has it. The page needs `viewport-fit=cover`, or it is never covered. */
export function followSafeArea() {
  // Only styles know it.
  const probe = document.createElement('div');
  probe.style.cssText = `position: fixed; visibility: hidden; ${SIDES.map(
    (side) => `padding-${side}: env(safe-area-inset-${side}, 0px)`,
  ).join(';')}`;
  document.body.append(probe);

  const update = () => {
    const style = getComputedStyle(probe);
    const unitsPerPixel = stage.visibleSize.width / window.innerWidth;
    const inset = (side: keyof SafeArea) =>
      Number.parseFloat(style.getPropertyValue(`padding-${side}`)) * unitsPerPixel;
    stage.setSafeArea({ top: inset('top'), bottom: inset('bottom'), left: inset('left'), right: inset('right') });
  };
  stage.on('resize', update);
  update();
}
