import { Label } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { Panel } from '../../ui/Panel';
import { EMValueItemId } from '../enums';
import { ItemIconInfoEx } from '../icons/ItemIconInfoEx';
import { UIItemIconEx } from '../icons/UIItemIconEx';

export interface SpeedUpData {
  /** When the wait ends; read again and again, so a getter may follow it. 0: there is none any more. */
  readonly endAt: number;
  /**
   * Spends so many tickets on it. Null, as `send` gives: refused, and the player can try again. Whoever gives no promise
   * lets the panel close at once.
   */
  func(count: number): unknown;
}

/** Spends boost tickets on a wait. Features whose panel has a name of its own extend it. */
export class UIAddSpeed extends Panel.with({
  UIItemIconEx,
  /** The time that the chosen tickets take off. */
  labDesc: Label,
  /** How many are chosen, and the most. */
  labNum: Label,
}) {
  override closesOutside = true;
  private data!: SpeedUpData;
  private selectNum = 0;

  override onShow(game: GameApplication, data: SpeedUpData) {
    this.data = data;
    this.UIItemIconEx.setData(game, new ItemIconInfoEx(game, EMValueItemId.BoostTicket, 0));
    this.selectNum = this.maxNum;
    this.scope.follow(
      () => this.maxNum,
      () => this.choose(this.selectNum),
    );
    this.closeOnChange(() => this.secondsLeft === 0);
  }

  /** No more tickets than it takes to bring the wait to its end, which comes nearer while he thinks. */
  private get maxNum() {
    const { staticConfig } = this.game;
    const useful = Math.ceil(this.secondsLeft / staticConfig.SettingConfig.timeTicketReduceTime);
    return Math.min(useful, this.held);
  }

  private get held() {
    return this.game.rootModel.getItemCount(EMValueItemId.BoostTicket);
  }

  private get secondsLeft() {
    return this.game.rootModel.getCD(this.data.endAt).cdTime;
  }

  /** For tickets. */
  override isPaidIn() {
    return true;
  }

  private choose(count: number) {
    const { gameDataManager, staticConfig } = this.game;
    const { maxNum } = this;
    this.selectNum = Math.min(Math.max(count, 1), maxNum);
    this.labNum.string = `${this.selectNum}/${maxNum}`;
    this.labDesc.string = gameDataManager.getSecondTime(
      staticConfig.SettingConfig.timeTicketReduceTime * this.selectNum,
    );
  }

  onBtnAddClick() {
    this.choose(this.selectNum + 1);
  }

  onBtnSubClick() {
    this.choose(this.selectNum - 1);
  }

  async onBtnClick() {
    if (this.held <= 0) {
      this.game.guiTipsManager.showTips('goodsNotEnough');
      return;
    }
    // None: the wait is over.
    const isRefused = this.selectNum > 0 && (await this.data.func(this.selectNum)) === null;
    if (!isRefused && this.isValid) this.onBtnClosedClick();
  }
}
