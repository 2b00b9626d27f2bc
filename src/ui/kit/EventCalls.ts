import { ClientUtil } from '../../app/ClientUtil';
import { Button, Component } from '../../engine';
import { UITools } from '../UITools';

/** Written by the build for `onClick="onBtnBuyClick"` and the like: calls methods of the view on its node's events. */
export class EventCalls extends Component {
  calls: { event: string; method: string }[] = [];
  target!: Component;
  /** Of a click; empty: none. */
  sound = 'click';

  override onLoad() {
    const button = this.getComponent(Button);
    for (const { event, method } of this.calls) {
      const handler = (this.target as any)[method];
      if (typeof handler !== 'function') throw new Error(`${this.target.constructor.name} has no ${method}()`);
      if (button && event === 'click')
        UITools.AddButtonEvent(button, handler, this.target, !!this.sound, ClientUtil.game, this.sound);
      else this.node.on(event, handler, this.target);
    }
  }
}
