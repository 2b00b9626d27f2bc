import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import { Button, Label } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { EMBounsType } from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { ItemIconInfoEx } from '../../items/icons/ItemIconInfoEx';
import { UIItemIconEx } from '../../items/icons/UIItemIconEx';
import { send } from '../../ui/helpers/send';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';

/** Spends boost tickets on the level-up that is under way. */
export class UIBoxLevelUpSecond extends Panel.with({
  UIItemIconEx,
  /** The time that the chosen tickets take off. */
  labDesc: Label,
  /** How many are chosen, and the most. */
  labNum: Label,
  btn: Button,
}) {
  override showMask = true;
  override depth = IPanelDepth.PanelTwo;
  selectNum = 0;
  maxNum = 0;

  override onShow(game: GameApplication) {
    const { rootModel, staticConfig } = game;
    const { secondsLeft } = this;
    this.UIItemIconEx.setData(game, new ItemIconInfoEx(game, EMValueItemId.BoostTicket, 0));
    this.scope.watch(
      () => this.secondsLeft,
      (left) => left === 0 && this.onBtnClosedClick(),
    );
    // No more than it takes to bring the wait to its end.
    const useful = Math.ceil(secondsLeft / staticConfig.SettingConfig.timeTicketReduceTime);
    this.maxNum = this.selectNum = Math.min(useful, rootModel.getItemCount(EMValueItemId.BoostTicket));
    this.setNum();
  }

  private get secondsLeft() {
    const { playerManager, rootModel } = this.game;
    return playerManager.boxUpgrading ? rootModel.getCD(playerManager.boxUpgradeFinishAt).cdTime : 0;
  }

  private setNum() {
    const { gameDataManager, staticConfig } = this.game;
    this.labNum.string = StringUtil.stringFormat('{0}/{1}', this.selectNum, this.maxNum);
    this.labDesc.string = gameDataManager.getSecondTime(
      staticConfig.SettingConfig.timeTicketReduceTime * this.selectNum,
    );
  }

  onBtnAddClick() {
    this.selectNum = Math.min(this.selectNum + 1, this.maxNum);
    this.setNum();
  }

  onBtnSubClick() {
    this.selectNum = Math.max(this.selectNum - 1, Math.min(1, this.maxNum));
    this.setNum();
  }

  async onBtnClick() {
    const { guiTipsManager, rootModel } = this.game;
    if (rootModel.getItemCount(EMValueItemId.BoostTicket) <= 0) {
      guiTipsManager.showTips(UIText.goodsNotEnough, false);
      return;
    }
    const isSpent = await send(() => rootModel.player!.requestReduceBoxUpgradeTime(EMBounsType.None, this.selectNum));
    if (isSpent) this.onBtnClosedClick();
  }
}
