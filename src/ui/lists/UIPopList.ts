import { Button, Node, type Point } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { Panel } from '../Panel';
import { UITools } from '../UITools';
import { View } from '../View';
import type { PopListItemData } from './PopListItemData';
import { UIItemsEx } from './UIItemsEx';
import { type PopListRow, UIPopListItem } from './UIPopListItem';

/** A list that drops down to pick one of a few entries. Its node is active while it is open. */
export class UIPopList extends View.with({
  /** The frame around the rows. */
  panel: Node,
  /** Behind the frame; a tap there closes the list. */
  btnMask: Button,
  UIItemsEx,
}) {
  datas: readonly PopListItemData[] = [];
  func!: (entry: PopListItemData) => void;
  maskClosedfunc?: () => void;
  /** Where it stands in the layout; while it is open it lies over everything else in the panel. */
  private home: { parent: Node; index: number; x: number; y: number } | null = null;

  override onLoad() {
    UITools.AddButtonEvent(this.btnMask, this.onBtnMaskClick, this, false);
  }

  setData(
    game: GameApplication,
    datas: readonly PopListItemData[],
    func: (entry: PopListItemData) => void,
    func2?: () => void,
  ) {
    this.datas = datas;
    this.func = func;
    this.maskClosedfunc = func2;
    const callback = (entry: PopListItemData) => this.onBtnClick(entry);
    this.UIItemsEx.setData(
      game,
      datas.map((data): PopListRow => ({ data, callback })),
    );
  }

  /** Opens the list with the entry of this id marked and in view, and its frame at `pos` if given. */
  showPanel(curId: number, pos?: Point) {
    if (pos) this.panel.setPosition(pos.x, pos.y);
    this.rise();
    this.node.active = true;
    for (const [index, row] of this.UIItemsEx.items.entries()) {
      const item = row.getComponent(UIPopListItem)!;
      const isChosen = item.data.data.id === curId;
      item.showSelect(isChosen);
      if (isChosen) this.UIItemsEx.showRow(index);
    }
  }

  hidePanel() {
    // A pick may have closed the whole panel.
    if (!this.isValid) return;
    this.node.active = false;
    if (!this.home) return;
    const { parent, index, x, y } = this.home;
    this.home = null;
    parent.addChild(this.node, index);
    this.node.setPosition(x, y);
  }

  onBtnClick(entry: PopListItemData) {
    this.func(entry);
    this.hidePanel();
  }

  onBtnMaskClick() {
    this.hidePanel();
    this.maskClosedfunc?.();
  }

  private rise() {
    const { node } = this;
    let top = node.parent;
    while (top && !top.getComponent(Panel)) top = top.parent;
    if (!top || this.home) return;
    this.home = { parent: node.parent!, index: node.siblingIndex, x: node.x, y: node.y };
    node.setParent(top, true);
  }
}
