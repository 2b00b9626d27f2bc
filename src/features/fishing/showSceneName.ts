import { type Node, tween } from '../../engine';

/** Seconds for which a ground's name stands over the water. */
const NAME_TIME = 1.4;

/** The sign with a ground's name comes, stands and goes. */
export async function showSceneName(sign: Node) {
  sign.active = true;
  sign.opacity = 0;
  sign.setScale(0.6);
  await tween(sign).to(0.35, { opacity: 255, scale: 1 }, 'backOut').delay(NAME_TIME).to(0.4, { opacity: 0 }).start();
  if (sign.isValid) sign.active = false;
}
