import type { Button } from '../../engine';
import { beginPress, rest } from './presses';
import { send } from './send';

/**
 * Does what a pressed button does. Until its handler is done the button rests; see `rest`. What fails, the player reads:
 *
 *     async onBtnBuyClick() {
 *       if (!(await this.isSure())) return;
 *       const { awards } = await this.shop.requestBuy(this.data.id);
 *       this.show(awards);
 *     }
 */
export function press(button: Button, handler: () => unknown) {
  const pressed = beginPress(button);
  const result = handler();
  if (result instanceof Promise)
    rest(
      pressed,
      send(() => result),
    );
}
