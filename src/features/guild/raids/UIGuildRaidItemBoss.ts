import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Button, Label, Node } from '../../../engine';
import { RewardItemData } from '../../../items/icons/RewardItemData';
import { UIWait } from '../../../ui/dialogs/UIWait';
import { send } from '../../../ui/helpers/send';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { UITools } from '../../../ui/UITools';
import { EMBattleType } from '../../battles/EMBattleType';
import { UIBattlePanelShowData } from '../../battles/UIBattlePanelShowData';
import { MountedPlayer } from '../../mounts/MountedPlayer';
import { PlayerIcon } from '../../profile/PlayerIcon';
import { GuildRaidType } from './GuildRaidType';

/** Rewards that have room side by side. */
const FEW = 4;

/** The daily training fight: what it brings, and how often it is left. */
export class UIGuildRaidItemBoss extends UIItemTemplate.with({
  LabDesc: Label,
  LabAttackTime: Label,
  btnFight: Button,
  btnFightGray: Button,
  btnFightRed: Node,
  /** What the levels bring: in the middle, or in a row that can be moved when they are many. */
  downCenterUIItemsEx: UIItemsEx,
  downUIItemsEx: UIItemsEx,
  /** The player, ready to fight: on foot, or on his mount. */
  PlayerIcon,
  RoleMountIcon: MountedPlayer,
}) {
  override addListener() {
    UITools.AddButtonEvent(this.btnFight, this.onBtnFightClick, this, true, this.game);
    UITools.AddButtonEvent(this.btnFightGray, this.onBtnFightGrayClick, this, true, this.game);
  }

  override dataChanged() {
    const { game, scope } = this;
    const { guildRaidManager } = game;
    this.PlayerIcon.updateItem(game, null);
    this.RoleMountIcon.updateItem(game, null);
    const isLeft = () => guildRaidManager.getBossLeftTimes() > 0;
    scope.bind(this.btnFightRed, 'active', () => guildRaidManager.showBossRed());
    scope.bind(this.btnFight.node, 'active', isLeft);
    scope.bind(this.btnFightGray.node, 'active', () => !isLeft());
    scope.bind(this.LabAttackTime, 'string', () =>
      StringUtil.stringFormat(UIText.UIGuildBoss_left, guildRaidManager.getBossLeftTimes()),
    );
  }

  /** It is unfolded. */
  showDown() {
    const { game } = this;
    this.LabDesc.string = game.guildRaidManager.getActivityDownDesc(GuildRaidType.Boss);
    const levels = game.staticConfig.GuildBossConfigList.filter(({ reward }) => reward?.length);
    const rewards = levels.map(({ reward, rewardCount }) => new RewardItemData(reward![0], rewardCount![0]));
    const isFew = rewards.length <= FEW;
    this.downCenterUIItemsEx.node.active = isFew && rewards.length > 0;
    this.downUIItemsEx.node.active = !isFew;
    (isFew ? this.downCenterUIItemsEx : this.downUIItemsEx).setData(game, rewards);
  }

  private async onBtnFightClick() {
    const { guiManager, rootModel } = this.game;
    const response = await send(() => {
      const fight = rootModel.player!.requestAttackBoss(false);
      guiManager.pushPanel(UIWait, { target: fight });
      return fight;
    });
    if (!response?.report) return;
    const { awards, damage, report } = response;
    const data = new UIBattlePanelShowData(null, EMBattleType.GuildBoos, report, false, awards);
    guiManager.pushPanel('UIBattlePanel', { data, damage });
  }

  private onBtnFightGrayClick() {
    this.game.guiTipsManager.showTips('UIGuildBoss_usedUp');
  }
}
