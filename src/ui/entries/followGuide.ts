import type { Row } from '../../app/data';
import { componentName, type Node } from '../../engine';
import { UIWait } from '../dialogs/UIWait';
import type { Panel } from '../Panel';

/**
 * Seconds until a new panel's buttons stand still, and between two looks for one that isn't there yet: lists often come
 * later than their panel, and another one may lie over it.
 */
const PAUSE = 0.25;

/** Lets the tutorial's hand point at this panel's buttons. */
export function followGuide(panel: Panel) {
  const { guideManager, guiManager } = panel.game;
  const name = componentName(panel.constructor as typeof Panel);
  // Steps may say more: "UIWingTips_2" is for UIWingTips, but "UIMountShop" isn't for UIMount.
  const named = new RegExp(`\\b${name}(?![A-Za-z])`);
  const isMeant = ({ uiPanel }: Row<'Guide'>) => named.test(uiPanel);
  // What has just opened lies over what the hand has shown; a wait goes by itself, and the hand stays.
  if (!(panel instanceof UIWait)) guideManager.handActiveFalse(false);
  panel.scope.follow(
    () => guideManager.guideData.value,
    (step) => {
      if (!step) return;
      const later = guideManager.stepsAfter(step).filter(isMeant);
      if (isMeant(step)) guideManager.handActiveFalse(false);
      else if (later.length === 0) return;
      const look = () => {
        if (guideManager.guideData.value !== step) return;
        const isCovered = guiManager.getPanels().at(-1) !== panel;
        const find = ({ uiBtn }: Row<'Guide'>) => (isCovered ? null : findShown(panel.node, uiBtn));
        const button = isMeant(step) ? find(step) : null;
        const from = step.from ? findShown(panel.node, step.from) : null;
        // What has been done already has no button any more: the hand goes on where there is one.
        const next = button ? undefined : later.find(find);
        if (button) guideManager.showGuideHand(button.toWorld(), from?.toWorld());
        else if (next) guideManager.startGuide(next.id);
        else panel.scheduleOnce(look, PAUSE);
      };
      panel.scheduleOnce(look, PAUSE);
    },
  );
}

/** Of several with this name, such as those of a list's rows, the first one that the player sees. */
function findShown(parent: Node, name: string): Node | null {
  for (const node of parent.children) {
    if (!node.active) continue;
    const found = node.name === name ? node : findShown(node, name);
    if (found) return found;
  }
  return null;
}
