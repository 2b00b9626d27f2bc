import { Button, Label, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { UITools } from '../UITools';
import { View } from '../View';
import { PopListItemData } from './PopListItemData';
import { UIPopList } from './UIPopList';

/** No value: whatever is picked next is a change. */
const NO_VALUE = 99999;

/** A button that shows the chosen one of a few values, and drops down a list to choose another. */
export class UIPopListCtr<R = unknown> extends View.with({
  btnType: Button,
  /** The one is shown while the list is open, the other while it is closed. */
  objArrowUp: Node,
  objArrowDown: Node,
  labBtnType: Label,
  UIPopList,
}) {
  game!: GameApplication;
  curType = -1;
  isShowPopList = false;
  popList: PopListItemData[] = [];
  func!: (value: number) => R;

  override onLoad() {
    UITools.AddButtonEvent(this.btnType, this.onBtnTypeClick, this, false);
    this.setOpen(false);
  }

  /** The values with their texts, in order. Calls `func` with the first value at once, and then with each new one. */
  setData(game: GameApplication, map: ReadonlyMap<number, string>, curType: number, func: (value: number) => R) {
    this.game = game;
    this.func = func;
    this.curType = curType;
    this.labBtnType.string = map.get(curType) ?? '';
    this.popList = [...map].map(([id, str]) => new PopListItemData(id, str));
    this.setOpen(false);
    return func(curType);
  }

  /** Forgets the value, but goes on showing its text. */
  clear() {
    this.curType = NO_VALUE;
    this.setOpen(false);
  }

  onBtnTypeClick() {
    this.setOpen(!this.isShowPopList);
  }

  /** Applies a pick; the value that it already has calls nothing. */
  setType(id: number, str: string) {
    this.setOpen(false);
    if (id === this.curType) return undefined;
    this.curType = id;
    this.labBtnType.string = str;
    return this.func(id);
  }

  private setOpen(open: boolean) {
    this.isShowPopList = open;
    this.updateBtnTypeArrow();
    const list = this.UIPopList;
    if (!open) {
      list.hidePanel();
      return;
    }
    list.setData(
      this.game,
      this.popList,
      ({ id, str }) => this.setType(id, str),
      () => this.setOpen(false),
    );
    list.showPanel(this.curType);
  }

  updateBtnTypeArrow() {
    UITools.SetActive(this.objArrowUp, this.isShowPopList);
    UITools.SetActive(this.objArrowDown, !this.isShowPopList);
  }
}
