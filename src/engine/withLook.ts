import { Component } from './Component';

/**
 * Gives a widget members that can be seen. Whenever one of them gets another value, the widget shows itself anew; copies
 * take them over, with its `others`:
 *
 *     class Mask extends withLook({ radius: 0 }) {
 *       protected override refresh() { … this.look.radius … }
 *     }
 */
export function withLook<L extends object>(look: L, ...others: string[]) {
  const names = Object.keys(look) as (keyof L & string)[];
  const copied = [...names, ...others];

  abstract class Widget extends Component {
    override copied = copied;
    /** Their values, for the widget itself. */
    protected readonly look = { ...look };

    /** Also called before the widget has its node. */
    protected abstract refresh(): void;
  }

  for (const name of names) {
    Object.defineProperty(Widget.prototype, name, {
      get(this: Widget) {
        return this.look[name];
      },
      set(this: Widget, value: L[typeof name]) {
        if (value === this.look[name]) return;
        this.look[name] = value;
        this.refresh();
      },
    });
  }
  return Widget as unknown as abstract new () => Widget & L;
}
