import { Button } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import type { GDItem } from '../../../generated/records';
import { summaryMountProperties } from '../../../items/attributes/attributeSummaries';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';

interface Choice {
  /** The mount that gets the attribute. */
  main: GDItem;
  /** The one chosen so far. */
  data: GDItem | null;
  callback: (mount: GDItem) => void;
}

/** Asks which mount shall give an attribute. */
export class UIMountHeChengSelect extends Panel.with({ mounts: UIItemsEx, attributes: UIItemsEx, btnConfirm: Button }) {
  override depth = IPanelDepth.PanelThree;
  private callback!: Choice['callback'];

  override onShow(game: GameApplication, { main, data, callback }: Choice) {
    this.callback = callback;
    const { mountManager } = game;
    const { UIMountHeChengSelect_SelectData: marked } = mountManager;
    marked.value = data;
    this.mounts.setData(game, mountManager.getFuMaList(main));
    this.scope.follow(
      () => summaryMountProperties(game, marked.value?.mountsInfo?.mountsProperties ?? new Map()),
      ({ base, special }) => this.attributes.setData(game, [...special, ...base]),
    );
    this.scope.bind(this.btnConfirm, 'interactable', () => marked.value !== null);
  }

  override onHide() {
    this.game.mountManager.UIMountHeChengSelect_SelectData.value = null;
  }

  onBtnConfirmClick() {
    const chosen = this.game.mountManager.UIMountHeChengSelect_SelectData.value;
    this.onBtnClosedClick();
    if (chosen) return this.callback(chosen);
  }
}
