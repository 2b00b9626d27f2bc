import { tween } from '../engine';
import { IPanelDepth } from './IPanelDepth';
import type { Panel } from './Panel';

/** Seconds; over before anybody could wait for it. */
const POP_TIME = 0.16;
/** So near to the full size that a finger hits what it aims at. */
const FIRST_SCALE = 0.95;
const FIRST_OPACITY = 90;

/** A dialog comes in with a soft pop; pages are simply there. */
export function popIn({ node, depth }: Panel) {
  const dialog = depth > IPanelDepth.PanelOne && node.children.find(({ name }) => name === 'panel');
  if (!dialog) return;
  dialog.setScale(FIRST_SCALE);
  dialog.opacity = FIRST_OPACITY;
  tween(dialog).to(POP_TIME, { scale: 1 }, 'backOut').start();
  tween(dialog).to(POP_TIME, { opacity: 255 }, 'sineOut').start();
}
