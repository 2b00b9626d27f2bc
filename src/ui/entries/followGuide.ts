import { componentName } from '../../engine';
import type { Panel } from '../Panel';

/** Lets the tutorial's hand point at this panel's buttons. `delay` are the seconds after which its buttons stand still. */
export function followGuide(panel: Panel, delay: number) {
  const { guideManager } = panel.game;
  const name = componentName(panel.constructor as typeof Panel);
  // Steps may say more: "UIWingTips_2" is for UIWingTips, but "UIMountShop" isn't for UIMount.
  const isMeant = new RegExp(`\\b${name}(?![A-Za-z])`);
  panel.scope.watch(
    () => guideManager.guideData.value,
    (step) => {
      if (!step || !isMeant.test(step.uiPanel)) return;
      guideManager.handActiveFalse(false);
      panel.scheduleOnce(() => {
        const button = guideManager.guideData.value === step && panel.node.findByName(step.uiBtn);
        if (button) guideManager.showGuideHand(button.toWorld());
      }, delay);
    },
    { immediate: true },
  );
}
