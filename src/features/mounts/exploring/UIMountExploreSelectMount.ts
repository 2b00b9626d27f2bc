import { Button } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import type { GDItem } from '../../../generated/records';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';

interface Choice {
  /** Who explores there now. */
  current?: GDItem | null;
  /** Null calls it back. */
  callback: (mount: GDItem | null) => void;
}

/** Asks which mount shall explore. */
export class UIMountExploreSelectMount extends Panel.with({ mounts: UIItemsEx, btnBack: Button }) {
  override depth = IPanelDepth.PanelThree;
  private choice!: Choice;

  override onShow(game: GameApplication, choice: Choice) {
    this.choice = choice;
    const { current } = choice;
    this.btnBack.node.active = !!current;
    const choose = (mount: GDItem | null) => this.answer(mount);
    const others = [...game.mountManager.getMountMap().values()].filter(({ id }) => id !== current?.id);
    this.mounts.setData(
      game,
      others.map((mount) => ({ mount, choose })),
    );
  }

  private answer(mount: GDItem | null) {
    this.onBtnClosedClick();
    return this.choice.callback(mount);
  }

  onBtnBackClick() {
    return this.answer(null);
  }
}
