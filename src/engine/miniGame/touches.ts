import type { Screen } from '../Screen';
import { stage } from '../Stage';
import type { HostTouch, MiniGameApi } from './MiniGameApi';

/** Brings the player's fingers to the stage. */
export function listenToFingers(api: MiniGameApi, screen: Screen) {
  const { touches } = stage;
  /** Units of the stage, from the screen's points. */
  const place = (touch: HostTouch): [number, number] => {
    const { clientX, clientY, pageX, pageY, screenX = 0, screenY = 0 } = touch;
    const { width, height } = screen.size();
    const visible = stage.visibleSize;
    return [
      ((clientX ?? pageX ?? screenX) / width) * visible.width,
      (1 - (clientY ?? pageY ?? screenY) / height) * visible.height,
    ];
  };
  const each = (run: (touch: HostTouch) => void) => (event: { changedTouches: ArrayLike<HostTouch> }) => {
    for (const touch of Array.from(event.changedTouches)) run(touch);
  };
  api.onTouchStart(each((touch) => touches.start(touch.identifier, ...place(touch))));
  api.onTouchMove(each((touch) => touches.move(touch.identifier, ...place(touch))));
  api.onTouchEnd(each((touch) => touches.end(touch.identifier, ...place(touch))));
  api.onTouchCancel(each((touch) => touches.cancel(touch.identifier)));
  // Nobody tells of fingers that leave the screen while the game is away.
  api.onHide?.(() => touches.cancelAll());
}
