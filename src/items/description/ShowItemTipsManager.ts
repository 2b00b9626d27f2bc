import type { Node, Point } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { UIDescribe } from './UIDescribe';

/** Describes items, and whatever else has a name and a text, in one popup. */
export class ShowItemTipsManager {
  UIDescribe: UIDescribe | null = null;
  /** While its layout loads. */
  private making: Promise<UIDescribe | null> | null = null;

  constructor(
    private readonly game: GameApplication,
    private readonly itemtipsParent: Node,
  ) {}

  /** `pos` is the world point at the top of what was tapped. */
  async showItemTips(itemId: number, pos: Point) {
    const popup = await this.open();
    popup?.showData(this.game, itemId, pos);
  }

  async showItemTips2(name: string, desc: string, pos: Point) {
    const popup = await this.open();
    popup?.showData2(this.game, name, desc, pos);
  }

  hideItemTips() {
    if (this.UIDescribe) this.UIDescribe.node.active = false;
  }

  private async open() {
    this.making ??= this.make();
    this.UIDescribe = await this.making;
    // A layout that couldn't be loaded is asked for again next time.
    if (this.UIDescribe) this.UIDescribe.node.active = true;
    else this.making = null;
    return this.UIDescribe;
  }

  private async make() {
    const node = await this.game.guiManager.addPrefab(this.itemtipsParent, UIDescribe.prefabUrl);
    return node?.getComponent(UIDescribe) ?? null;
  }
}
