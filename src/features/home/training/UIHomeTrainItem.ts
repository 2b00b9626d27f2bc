import { AttributeItemData } from '../../../app/AttributeItemData';
import { levelText } from '../../../app/amounts';
import { ClientUtil } from '../../../app/ClientUtil';
import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Button, Label, Node, Sprite, tween } from '../../../engine';
import { UICostIdNumTemplate } from '../../../items/icons/UICostIdNumTemplate';
import { playOnce } from '../../../ui/helpers/playOnce';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { EMHomeTrainBtnState } from '../EMHomeTrainBtnState';
import type { EMHomeTrainType } from '../EMHomeTrainType';
import { UIHomeTrainIProgressStateItem } from './UIHomeTrainIProgressStateItem';

const { CanLevel, LevelSucc, MaxLevel } = EMHomeTrainBtnState;

/** A training building: what it gives, and what its next level adds, costs and takes. */
export class UIHomeTrainItem extends UIItemTemplate.with({
  icon: Sprite,
  labName: Label,
  labLevel: Label,
  labPro: Label,
  labProAdd: Label,
  btn: Button,
  btnRed: Node,
  btnUICostIdNum: UICostIdNumTemplate,
  /** The home level that the next level takes, while it isn't reached. */
  labHomeLevel: Label,
  /** Done in this stage. */
  btnSucc: Node,
  objMaxLevel: Node,
  objLevel: Node,
  UIHomeTrainIProgressStateItem,
}) {
  declare data: EMHomeTrainType;

  override dataChanged() {
    const { data: type, game, scope } = this;
    const { homeManager, staticConfig } = game;
    const level = () => homeManager.getTransItemLevel(type);
    const state = () => homeManager.getTransLevelState(type);
    const { UIHomeTrain_name0, UIHomeTrain_name1, UIHomeTrain_name2, UIHomeTrain_name3 } = UIText;
    this.labName.string = [UIHomeTrain_name0, UIHomeTrain_name1, UIHomeTrain_name2, UIHomeTrain_name3][type];
    this.icon.image = `home_icon_train${type + 1}`;
    scope.bind(this.labLevel, 'string', () => levelText(level()));
    scope.bind(this.labPro, 'string', () => this.getShowPro());
    scope.bind(this.labProAdd, 'string', () => this.getShowAddPro());
    scope.follow(state, (state) => {
      this.objMaxLevel.active = state === MaxLevel;
      this.objLevel.active = state !== MaxLevel;
      this.btn.node.active = state === CanLevel;
      this.btnSucc.active = state === LevelSucc;
      this.UIHomeTrainIProgressStateItem.updateItem(game, state !== CanLevel);
    });
    scope.follow(level, () => {
      const cost = homeManager.getHomeTrainCostData(type);
      if (cost) this.btnUICostIdNum.setData(game, cost.costId, cost.costNum, true);
    });
    const missing = () => {
      const needed = staticConfig.getHomeTrainingLevelConfigById(level() + 1)?.homeLevel ?? 0;
      return state() === CanLevel && homeManager.getHomeLevel() < needed ? needed : 0;
    };
    scope.bind(this.labHomeLevel.node, 'active', () => missing() > 0);
    scope.bind(this.labHomeLevel, 'string', () => StringUtil.stringFormat(UIText.UIHomeTrain_homeLevel, missing()));
    scope.bind(this.btnRed, 'active', () => homeManager.canTrain(type));
  }

  /** What the building adds to its attribute at a level. */
  private getPro(level: number): AttributeItemData {
    const rows = this.game.staticConfig.HomeTrainingLevelConfigList;
    const value = rows.filter(({ id }) => id <= level).reduce((sum, row) => sum + row.value[this.data], 0);
    return new AttributeItemData(rows[0].attribute[this.data], value);
  }

  private getShowPro(): string {
    const { game } = this;
    const { attributeId, num } = this.getPro(game.homeManager.getTransItemLevel(this.data));
    const row = game.staticConfig.getAttributeConfigById(attributeId);
    const name = row?.name ?? '';
    return StringUtil.stringFormat('{0} +{1}', name, ClientUtil.formatPropertyValueById(attributeId, num));
  }

  /** Empty when there is no next level now. */
  private getShowAddPro(): string {
    const { homeManager } = this.game;
    if (homeManager.getTransLevelState(this.data) !== CanLevel) return '';
    const level = homeManager.getTransItemLevel(this.data);
    const { attributeId, num } = this.getPro(level + 1);
    return `+${ClientUtil.formatPropertyValueById(attributeId, num - this.getPro(level).num)}`;
  }

  async onBtnClick() {
    const { guiTipsManager, homeManager, rootModel } = this.game;
    const cost = homeManager.getHomeTrainCostData(this.data);
    if (!cost || !rootModel.IsEnough(cost.costId, cost.costNum, true)) return;
    const answer = await homeManager.getPlayerHome()?.requestTrainingUpLv(this.data + 1);
    if (!answer) return;
    guiTipsManager.showTips('levelUpSucc');
    if (this.isValid) this.celebrate();
  }

  private celebrate() {
    const { node } = this.icon;
    this.game.soundManager.palySound('home_trained');
    node.setScale(0.75);
    tween(node).to(0.4, { scale: 1 }, 'backOut').start();
    playOnce(node, 'effect/home_glitter');
  }
}
