import { shallowReactive } from '@vue/reactivity';
import { CheckBase } from './CheckBase';

/** Adds up its children. */
export class CheckGroup extends CheckBase {
  readonly children = shallowReactive(new Map<string, CheckBase>());

  protected override $getRealCount() {
    let count = 0;
    for (const child of this.children.values()) count += child.count;
    return count;
  }

  /** Takes the place of a child of the same key. The registry knows the child from now on. */
  addChild(key: string, child: CheckBase) {
    this.delChildAt(key);
    this.children.set(key, this.game.checkManager.rg(key, child));
  }

  delChildAt(key: string) {
    const child = this.children.get(key);
    if (!child) return;
    this.game.checkManager.rm(key, child);
    this.children.delete(key);
  }

  /** Follows the keys downwards from here; none where the way ends. */
  getChild(...keys: string[]): CheckBase | null {
    let node: CheckBase | null = this;
    for (const key of keys) node = (node instanceof CheckGroup && node.children.get(key)) || null;
    return node;
  }

  /** With `clearChildren` they end for good, with all below them. */
  removeAllChildren(clearChildren = false) {
    for (const [key, child] of this.children) {
      this.delChildAt(key);
      if (!clearChildren) continue;
      if (child instanceof CheckGroup) child.clear(true);
      else child.clear();
    }
  }

  override clear(clearChildren = false) {
    super.clear();
    this.removeAllChildren(clearChildren);
  }
}
