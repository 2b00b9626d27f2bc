import { Button } from '../../engine';
import { EMNotificationPoint as Kind } from '../../generated/records';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { UISettingNoticeBtn } from './UISettingNoticeBtn';

/** The notices that a player may get while he isn't in the game. */
export class UISettingNotice extends UIItemTemplate.with({
  btn1: UISettingNoticeBtn,
  btn2: UISettingNoticeBtn,
  btn3: UISettingNoticeBtn,
  btn4: UISettingNoticeBtn,
  btn5: UISettingNoticeBtn,
  btn6: UISettingNoticeBtn,
  btn7: UISettingNoticeBtn,
  btn8: UISettingNoticeBtn,
  btn9: UISettingNoticeBtn,
  btn10: UISettingNoticeBtn,
  /** Leads to the choice for each group of resources. */
  btn1All: Button,
}) {
  override dataChanged() {
    const kinds: [UISettingNoticeBtn, ...Kind[]][] = [
      [this.btn1, Kind.HomeResourceRefresh],
      [this.btn2, Kind.HomeResourceRob],
      [this.btn3, Kind.HomeResourceFull],
      [this.btn4, Kind.AdVideoReady],
      [this.btn5, Kind.BoxUpgradeFinish],
      [this.btn6, Kind.BeforePvpSettlement, Kind.BeforePvpSettlementWeekly],
      [this.btn7, Kind.BeforeRogueTowerSettlement],
      [this.btn8, Kind.GuildMemberRequestBoxUpgradeHelp],
      [this.btn9, Kind.GuildMemberRequestHomeCollectHelp],
      [this.btn10, Kind.MountsGrainFull],
    ];
    for (const [button, ...kind] of kinds) button.updateItem(this.game, kind);
  }

  onBtn1AllClick() {
    this.game.guiManager.pushPanel('UISetting2');
  }
}
