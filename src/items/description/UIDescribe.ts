import { Label, Layout, Node, type Point, stage, type Touch, tween } from '../../engine';
import { contains } from '../../engine/geometry';
import type { GameApplication } from '../../game/GameApplication';
import { lastPress } from '../../ui/helpers/presses';
import { View } from '../../ui/View';
import type { ItemIconInfoEx } from '../icons/ItemIconInfoEx';
import { getItemRow, isEquip2 } from '../itemRows';
import { UIDescribeEquip } from './UIDescribeEquip';

/** How far the bubble may stand from the middle of the screen. */
const MOST_ASIDE = 170;
/** Between the bubble and what was tapped: room for its tail. */
const GAP = 26;
/** Height of most things that can be tapped; a bubble without room above them hangs below. */
const TAPPED = 112;
/** The tail covers this much of the bubble's edge. */
const EDGE = 5;
/** The tail keeps this far from the bubble's corners. */
const CORNER = 40;

/** A bubble beside what was tapped, with a name and a description, or with all that a piece of equipment has. */
export class UIDescribe extends View.with({
  btnMask: Node,
  /** Stands at the tapped point. */
  anchor: Node,
  tail: Node,
  objItem: Node,
  labname: Label,
  labdesc: Label,
  UIDescribeEquip,
}) {
  static readonly prefabUrl = 'prefabs/panels/UIDescribe';
  game!: GameApplication;
  /** The button that has asked for the bubble. */
  private explained: Node | null = null;

  override onLoad() {
    this.btnMask.on('capturestart', this.onTouch, this);
  }

  /** What an icon shows. */
  setData(game: GameApplication, item: ItemIconInfoEx, pos: Point) {
    if (this.isDescribedAsEquip(game, item.templateId)) this.showEquipData(game, item.templateId, pos);
    else this.showData2(game, item.name, item.desc, pos);
  }

  showData(game: GameApplication, itemId: number, pos: Point) {
    const { name, desc } = getItemRow(game, itemId);
    if (this.isDescribedAsEquip(game, itemId)) this.showEquipData(game, itemId, pos);
    else this.showData2(game, name, desc, pos);
  }

  showData2(game: GameApplication, name: string, desc: string, pos: Point) {
    this.labname.string = name;
    this.labdesc.string = desc;
    this.showBox(game, this.objItem, pos);
  }

  showEquipData(game: GameApplication, itemId: number, pos: Point) {
    this.UIDescribeEquip.updateItem(game, itemId);
    this.showBox(game, this.UIDescribeEquip.node, pos);
  }

  onBtnClosedClick() {
    this.node.active = false;
  }

  /** The bubble goes as soon as a finger comes down. One beside it has meant what lies there. */
  private onTouch(touch: Touch) {
    const isOnBubble = contains(this.box.worldBox(), touch.x, touch.y);
    this.onBtnClosedClick();
    if (!isOnBubble && this.isMeant(stage.touches.takers(touch.x, touch.y))) stage.touches.passOn(touch);
  }

  /** Not what the bubble explains, which would bring it back, nor what closes a panel wherever it is tapped. */
  private isMeant(takers: Node[]) {
    const { width, height } = stage.visibleSize;
    const box = takers[0]?.worldBox();
    const fillsScreen = box && box.width >= width && box.height >= height;
    return !fillsScreen && !(this.explained && takers.includes(this.explained));
  }

  private get box() {
    return this.objItem.active ? this.objItem : this.UIDescribeEquip.node;
  }

  /** Equipment from boxes has other attributes each time: only its name and its text are certain. */
  private isDescribedAsEquip(game: GameApplication, itemId: number) {
    return isEquip2(game, itemId) && game.staticConfig.getCustomEquipConfigById(itemId) !== undefined;
  }

  private showBox(game: GameApplication, box: Node, pos: Point) {
    this.game = game;
    this.explained = lastPress()?.button.node ?? null;
    for (const one of [this.objItem, this.UIDescribeEquip.node]) one.active = one === box;
    box.getComponent(Layout)!.updateLayout();
    this.place(box, pos);
    this.anchor.setScale(0.8);
    tween(this.anchor).to(0.14, { scale: 1 }, 'backOut').start();
  }

  private place(box: Node, pos: Point) {
    const { anchor, tail } = this;
    const root = this.node.toWorld();
    const x = Math.max(-MOST_ASIDE, Math.min(MOST_ASIDE, pos.x - root.x));
    anchor.setPosition(x, pos.y - root.y);
    const highest = stage.visibleSize.height - stage.safeArea.top;
    const isAbove = pos.y + GAP + box.height <= highest;
    box.setPosition(0, isAbove ? GAP : -TAPPED - GAP - box.height);
    const reach = box.width / 2 - CORNER;
    tail.setPosition(
      Math.max(-reach, Math.min(reach, pos.x - root.x - x)),
      isAbove ? GAP + EDGE : -TAPPED - GAP - EDGE,
    );
    tail.scaleY = isAbove ? 1 : -1;
  }
}
