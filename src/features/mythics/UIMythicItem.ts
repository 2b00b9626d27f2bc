import { levelText } from '../../app/amounts';
import { StringUtil } from '../../app/StringUtil';
import { Button, Label, Node, Sprite, tween } from '../../engine';
import type { GDExtractMythicResult, GDMythicMapTile } from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { showPicture } from '../../items/icons/showPicture';
import { playOnce } from '../../ui/helpers/playOnce';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { getWorldPosition, getWorldPositionTop } from '../../ui/NodeUtil';
import { UITools } from '../../ui/UITools';
import { UIMythicSecond } from './UIMythicSecond';

/** Agreed with the operator: from this level on a mythic has no dot, also when it can get better. */
const NO_DOT_FROM = 20;
/** Seconds in which the light fades behind itself. */
const FADE = 0.8;

/** A tile of the board: a mythic with its level and its fragments, or something special. */
export class UIMythicItem extends UIItemTemplate.with({
  btnItem: Button,
  itemQuality: Sprite,
  itemIcon: Sprite,
  itemLabLevel: Label,
  itemLabPropress: Label,
  /** It can be activated or raised. */
  img_rad: Node,
  objIsWear: Node,

  btnLian: Button,
  lianPin: Sprite,
  lianIcon: Sprite,
  labWanNengSuiPian: Label,

  /** The running light, and the frame where it stops. */
  objPaoMadeng: Node,
  objSelect: Node,
  /** Rise from the tile for a moment: a fragment that was won, and tickets that lie here now. */
  objWon: Node,
  objTickets: Node,
}) {
  declare data: GDMythicMapTile;

  override addListener() {
    UITools.AddButtonEvent(this.btnItem, this.onBtnClick, this, true, this.game);
    UITools.AddButtonEvent(this.btnLian, this.onBtnLianClick, this, true, this.game);
  }

  override dataChanged() {
    const { game, data } = this;
    const row = game.staticConfig.getItemConfigById(data.itemId);
    this.btnItem.node.active = !!row;
    this.btnLian.node.active = !row;
    this.clearState();
    if (!row) {
      this.showSpecial();
      return;
    }
    showPicture(game, this.itemIcon, row.icon, row.resBundle);
    showPicture(game, this.itemQuality, `shenqi_quality_${row.quality}`);
    this.showMythic();
  }

  /** A tile without a mythic: the spring, the fragments, or one that sends the light on. */
  private showSpecial() {
    const { game, data } = this;
    const { mythicsManager } = game;
    const isFragments = mythicsManager.isWanNengSuiPian(data.tileId);
    const isSpecial = isFragments || mythicsManager.isShenQiChongNeng(data.tileId);
    const icon = isFragments ? 'Goods_MathicsFragment' : 'Goods_MathicsEnergy';
    showPicture(game, this.lianPin, isSpecial ? 'icon_MoreMathicsEnergy' : `icon_shenqi_${data.times}`);
    showPicture(game, this.lianIcon, isSpecial ? icon : '');
    this.labWanNengSuiPian.node.active = isFragments;
    this.scope.bind(this.labWanNengSuiPian, 'string', () => String(data.universalFragment));
  }

  /** During a draw its numbers rest: they change when the light has stopped. */
  private showMythic() {
    const { data, game, scope } = this;
    const { mythicsManager } = game;
    const { itemId } = data;
    const panel = mythicsManager.uiMythic!;
    const level = () => mythicsManager.getLevel(itemId);
    const progress = () => mythicsManager.getPropress(itemId)!;
    scope.bind(this.objIsWear, 'active', () => mythicsManager.isWear(itemId));
    panel.bindAtRest(scope, this.itemLabLevel, 'string', () => levelText(level()));
    panel.bindAtRest(scope, this.itemLabLevel.node, 'active', () => level() > 0);
    panel.bindAtRest(scope, this.itemIcon.node, 'opacity', () => (level() > 0 ? 255 : 150));
    panel.bindAtRest(scope, this.itemLabPropress, 'string', () => {
      const { curPropress, maxPropress } = progress();
      return StringUtil.stringFormat('{0}/{1}', curPropress, maxPropress);
    });
    panel.bindAtRest(scope, this.img_rad, 'active', () => level() < NO_DOT_FROM && mythicsManager.canLevelUp(itemId));
  }

  // ---- The light

  clearState() {
    this.objPaoMadeng.opacity = 0;
    this.objSelect.active = false;
  }

  /** The light passes after so many seconds, or stops here. */
  selectEffect(hold: number, isStop = false) {
    this.objSelect.active = isStop;
    this.objPaoMadeng.opacity = isStop ? 0 : 255;
    if (!isStop) tween(this.objPaoMadeng).delay(hold).to(FADE, { opacity: 0 }).start();
  }

  showWon({ mythicId, productMythicTicket }: GDExtractMythicResult) {
    const { mythicsManager, propInit } = this.game;
    const { tileId, universalFragment } = this.data;
    const { x, y } = getWorldPosition(this.node);
    if (mythicsManager.isWanNengSuiPian(tileId) && universalFragment > 0)
      propInit.showOneReward(x, y, EMValueItemId.MythicUniversalFragment, universalFragment);
    if (productMythicTicket > 0) propInit.showOneReward(x, y, EMValueItemId.MythicTicket, productMythicTicket);
    playOnce(this.node, 'effect/mythic_burst', { scale: 0.6 });
    if (mythicId) rise(this.objWon);
  }

  showTickets() {
    rise(this.objTickets);
  }

  // ---- Its buttons

  onBtnClick() {
    this.game.guiManager.pushPanel(UIMythicSecond, { data: this.data });
  }

  onBtnLianClick() {
    const { showItemTipsManager, staticConfig } = this.game;
    const row = staticConfig.getMythicsMapConfigById(this.data.tileId);
    if (row) showItemTipsManager.showItemTips2(row.name, row.desc, getWorldPositionTop(this.node));
  }
}

async function rise(node: Node) {
  node.active = true;
  node.opacity = 255;
  node.y = 0;
  const isThere = await tween(node).to(0.5, { y: 46 }, 'backOut').delay(0.4).to(0.3, { opacity: 0 }).start();
  if (isThere) node.active = false;
}
