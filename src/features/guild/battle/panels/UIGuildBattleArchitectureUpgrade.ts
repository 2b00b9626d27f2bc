import { levelText } from '../../../../app/amounts';
import { UIText } from '../../../../app/UIText';
import { Label, Node, Sprite } from '../../../../engine';
import type { GameApplication } from '../../../../game/GameApplication';
import { EMGuildPost } from '../../../../generated/records';
import { playOnce } from '../../../../ui/helpers/playOnce';
import { UIItemsEx } from '../../../../ui/lists/UIItemsEx';
import { Panel } from '../../../../ui/Panel';
import { GuildBattleMapEvent } from '../GuildBattleMapEvent';
import { ArchitectureStata } from './ArchitectureStata';
import { GuildBattleArchitectureInfo } from './GuildBattleArchitectureInfo';
import { buildingEffect } from './UIGuildBattleArchUpgardeAfterEffectItem';

/** A building: what it does for the guild, and what its next level takes. The leader raises it. */
export class UIGuildBattleArchitectureUpgrade extends Panel.with({
  archName: Label,
  archIcon: Sprite,
  lv: Label,
  buildDesCon: Label,
  effectDesc: Label,
  effectList: UIItemsEx,
  /** What is wrong with it. */
  destoryLab: Label,
  /** The materials; none after the highest level. */
  needsCon: UIItemsEx,
  titleTwo: Node,
  isMax: Node,
  upgardeBtn: Node,
  closeTBtn: Node,
  /** Where the new level is celebrated. */
  aniAction: Node,
}) {
  private info!: GuildBattleArchitectureInfo;

  override onShow(game: GameApplication, groundId: number) {
    const { gbMapManager, guildManager } = game;
    const { scope } = this;
    const info = new GuildBattleArchitectureInfo(game, groundId);
    this.info = info;
    scope.listen(gbMapManager, GuildBattleMapEvent.endBattle, () => this.onBtnClosedClick());
    scope.follow(
      () => info.resData,
      () => this.showLevel(),
    );
    const canRaise = () => info.isOwn && info.next !== null && guildManager.getMyPost() === EMGuildPost.Leader;
    scope.bind(this.upgardeBtn, 'active', canRaise);
    scope.bind(this.closeTBtn, 'active', () => !canRaise());
    scope.bind(this.destoryLab, 'string', () => {
      const trouble = this.obstacle || troubleOf(info.stata);
      const isCostly = trouble !== '' && info.viewConsum && info.consumPhysical > 0;
      return isCostly ? `${trouble} (${UIText.UIGuildBattleResource_energy} ${info.consumPhysical})` : trouble;
    });
  }

  /** Why nobody can raise it now. */
  private get obstacle() {
    if (!this.info.isOwn) return '';
    if (this.info.groundInfo?.isBroken) return UIText.UIGuildBattle_building_destroyed;
    return this.game.gbMapManager.guildHallInvalid ? UIText.UIGuildBattle_hall_destroyed : '';
  }

  private showLevel() {
    const { game, info } = this;
    const { next, resData } = info;
    if (!resData) return;
    this.archName.string = info.name;
    this.archIcon.image = resData.icon;
    this.lv.string = levelText(info.lv);
    this.buildDesCon.string = info.desc;
    this.effectDesc.string = resData.descT;
    this.effectList.setData(game, [buildingEffect(game, resData, next)]);
    this.needsCon.setData(
      game,
      resData.levelUpCostType.map((id, index) => ({ id, Cnt: resData.levelUpCostCount[index] })),
    );
    this.titleTwo.active = next !== null;
    this.isMax.active = next === null;
  }

  async onClickUpgarde() {
    const { gbMapManager, guiTipsManager } = this.game;
    if (gbMapManager.guildHallInvalid) {
      guiTipsManager.showTips('UIGuildBattle_hall_destroyed');
      return;
    }
    if (!gbMapManager.archCanUpgarde(this.info.resData?.id ?? 0)) {
      guiTipsManager.showTips('UIGuildBattle_Insufficient_resources');
      return;
    }
    const { upgradeResult } = await gbMapManager.reqUpgradeArchit(this.info.groundId);
    if (!upgradeResult || !this.node.isValid) return;
    const camp = gbMapManager.getGuildCamp(gbMapManager.selfGuildId);
    playOnce(this.aniAction, 'spine/se_guildwar_buildinglvup', { animation: `come${camp}` });
  }
}

function troubleOf(state: ArchitectureStata) {
  if (state === ArchitectureStata.attacking) return UIText.UIGuildBattle_being_wrecked;
  if (state === ArchitectureStata.repairing) return UIText.UIGuildBattleUnderRepair;
  return state === ArchitectureStata.invalid ? UIText.UIGuildBattle_wrecked : '';
}
