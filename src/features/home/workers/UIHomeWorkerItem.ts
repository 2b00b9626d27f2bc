import { UIText } from '../../../app/UIText';
import { Button, Label } from '../../../engine';
import type { GDHomeWorkerGroup } from '../../../generated/records';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { HomeResourceItemEnemyBuff } from '../HomeResourceItemEnemyBuff';
import { UIHomeWorkerItemResItem } from './UIHomeWorkerItemResItem';

/** Where some of the player's workers pull. He can go there, or call them back. */
export class UIHomeWorkerItem extends UIItemTemplate.with({
  labPlayerName: Label,
  UIHomeResourceItem: UIHomeWorkerItemResItem,
  HomeResourceItemEnemyBuff,
  btnGo: Button,
  btnZhaoHui: Button,
}) {
  declare data: GDHomeWorkerGroup;
  /** Of the owner's name. */
  colorOwner = '';
  colorEnemy = '';

  private getInfo() {
    return this.game.tesselManager.getEntity(this.data.resource);
  }

  override dataChanged() {
    const { game, scope } = this;
    const { homeManager, playerManager } = game;
    const field = this.getInfo()!;
    const isMine = homeManager.isMine(field);
    this.UIHomeResourceItem.updateItem(game, field);
    this.HomeResourceItemEnemyBuff.updateItem(game, field);
    scope.bind(this.HomeResourceItemEnemyBuff.node, 'active', () => homeManager.enemyIsHaveBuff(field) > 0);
    // Whoever helps a guild member has no group of his own there.
    scope.bind(this.btnZhaoHui.node, 'active', () => homeManager.getMyGroup(field) !== null);
    this.btnGo.node.active = !isMine;
    this.labPlayerName.color = isMine ? this.colorOwner : this.colorEnemy;
    scope.bind(this.labPlayerName, 'string', () =>
      isMine ? UIText.yoursHome : playerManager.getPlayerName(field.ownerUserInfo) + UIText.deHome,
    );
  }

  onBtnGoClick() {
    return this.game.homeManager.visit(this.data.ownerPlayerId, this);
  }

  async onBtnZhaoHuiClickEd() {
    const { guiManager, homeManager } = this.game;
    const { data } = this;
    const { ownerPlayerId, resourceId } = data;
    const strContent = UIText.UIHomeWorker_text_zhaohuiContent;
    const about = () => homeManager.groups.includes(data);
    if (!(await guiManager.showConfirm({ strContent, showBtnClsoed: true, about }))) return;
    await homeManager.getPlayerHome()?.requestCollectHomeResource(ownerPlayerId, resourceId, new Map(), 0);
  }
}
