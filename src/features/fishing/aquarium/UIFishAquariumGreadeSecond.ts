import { Label } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { EMBounsType } from '../../../generated/records';
import { EMValueItemId } from '../../../items/enums';
import { ItemIconInfoEx } from '../../../items/icons/ItemIconInfoEx';
import { UIItemIconEx } from '../../../items/icons/UIItemIconEx';
import { send } from '../../../ui/helpers/send';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { Panel } from '../../../ui/Panel';

/** Spends boost tickets on the level that is under way. */
export class UIFishAquariumGreadeSecond extends Panel.with({
  UIItemIconEx,
  /** The time that the chosen tickets take off. */
  labDesc: Label,
  /** How many are chosen, and the most. */
  labNum: Label,
}) {
  override showMask = true;
  override depth = IPanelDepth.PanelTwo;
  private selectNum = 0;
  private maxNum = 0;

  override onShow(game: GameApplication) {
    this.UIItemIconEx.setData(game, new ItemIconInfoEx(game, EMValueItemId.BoostTicket, 0));
    this.scope.watch(
      () => this.secondsLeft,
      (left) => left === 0 && this.onBtnClosedClick(),
    );
    this.selectNum = this.useful;
    this.scope.watch(
      () => this.useful,
      (most) => {
        this.maxNum = most;
        this.setNum(Math.min(this.selectNum, most));
      },
      { immediate: true },
    );
  }

  /** No more tickets than it takes to bring the wait to its end, which comes nearer while he thinks. */
  private get useful() {
    const { rootModel, staticConfig } = this.game;
    const most = Math.ceil(this.secondsLeft / staticConfig.SettingConfig.timeTicketReduceTime);
    return Math.min(most, rootModel.getItemCount(EMValueItemId.BoostTicket));
  }

  private get secondsLeft() {
    const { fishManager, rootModel } = this.game;
    const box = fishManager.getFishBoxData();
    return box?.fishBoxUpgrading ? rootModel.getCD(box.fishBoxUpgradeFinishAt).cdTime : 0;
  }

  private setNum(count: number) {
    const { gameDataManager, staticConfig } = this.game;
    this.selectNum = count;
    this.labNum.string = `${count}/${this.maxNum}`;
    this.labDesc.string = gameDataManager.getSecondTime(staticConfig.SettingConfig.timeTicketReduceTime * count);
  }

  onBtnAddClick() {
    this.setNum(Math.min(this.selectNum + 1, this.maxNum));
  }

  onBtnSubClick() {
    this.setNum(Math.max(this.selectNum - 1, Math.min(1, this.maxNum)));
  }

  async onBtnClick() {
    const { fishManager, guiTipsManager, rootModel } = this.game;
    if (rootModel.getItemCount(EMValueItemId.BoostTicket) <= 0) {
      guiTipsManager.showTips('goodsNotEnough');
      return;
    }
    const isSpent = await send(() =>
      fishManager.getFishBoxData()!.requestFishReduceFishBoxUpgradeTime(EMBounsType.None, this.selectNum),
    );
    if (isSpent && this.isValid) this.onBtnClosedClick();
  }
}
