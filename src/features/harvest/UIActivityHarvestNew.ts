import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import { Button, Label, Node, Skeleton, tween } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { RespActivityWheelBuy } from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { send } from '../../ui/helpers/send';
import { FestivalPanel } from '../activities/FestivalPanel';
import { showPrizesWon } from '../activities/showPrizesWon';

/** Every so many draws one brings a limited prize. */
const SURE = 100;
/** Where the egg lies in the machine, and where it falls to. */
const EGG = { inside: -285, outside: -450 };

/** The harvest festival: a machine that gives painted eggs for coins. */
export class UIActivityHarvestNew extends FestivalPanel.with({
  btnSignInRed: Node,
  btnHomeRed: Node,
  /** How many draws it takes at most until a red prize comes. */
  labGetRedNum: Label,
  boxGetRed: Node,
  btnDial: Button,
  lab_DialTime: Label,
  /** Lies over everything during a draw. */
  maskNoCanClick: Node,
  sp_gashapon: Skeleton,
  // The egg that drops out, in one of its colours.
  getGashponBall: Node,
  getGashponBallRed: Node,
  getGashponBallOrange: Node,
  getGashponBallPurple: Node,
}) {
  override onShow(_game: GameApplication) {
    const { scope, source } = this;
    if (!this.stayUntilEnd(source, UIText.harvest_end)) return;
    scope.bind(this.boxGetRed, 'active', () => source.isBuyAllWheelItemlimitSucc());
    scope.bind(this.labGetRedNum, 'string', () => {
      const drawn = source.getWeelsInfo()?.buyTimes ?? 0;
      return StringUtil.stringFormat(UIText.harvest_sure, SURE - (drawn % SURE));
    });
    scope.bind(this.lab_DialTime, 'string', () =>
      this.drawDialTime === 10 ? UIText.harvest_drawTen : UIText.harvest_drawOne,
    );
    scope.bind(this.btnSignInRed, 'active', () => source.showSignInRed());
    scope.bind(this.btnHomeRed, 'active', () => source.showHomeRed());
  }

  private get source() {
    return this.game.activityHarvestNewManager;
  }

  /** Draws at once: as many as the player can pay. */
  private get drawDialTime() {
    return this.game.rootModel.getItemCount(EMValueItemId.HarvestTicket) >= 10 ? 10 : 1;
  }

  // ---- Drawing

  async onBtnDialClick() {
    const { drawDialTime, game, maskNoCanClick, source } = this;
    if (!game.rootModel.IsEnough(EMValueItemId.HarvestTicket, 1, true)) return;
    if (source.canWinMount() && game.mountManager.mountIsMax()) {
      game.guiTipsManager.showTips('harvest_mountsFull');
      return;
    }
    maskNoCanClick.active = true;
    const response = await send(() => source.getWeelsInfo()!.requestWheelBuy(drawDialTime));
    if (response && this.isValid) await this.playMachine(response);
    if (response) await showPrizesWon(game, response, source.getWheelKey());
    if (this.isValid) maskNoCanClick.active = false;
  }

  /** Resolves when the egg has dropped out. */
  private async playMachine(response: RespActivityWheelBuy) {
    const { game, getGashponBall: egg, source, sp_gashapon: machine } = this;
    const last = [...response.result.values()].at(-1);
    this.showGetBall(last ? source.getRewardPrewMap(last.slot)?.quality : undefined);
    game.soundManager.palySound('harvest_crank');
    await machine.play('press');
    machine.play('stand', true);
    const hasFallen = await tween(egg).to(0.3, { y: EGG.outside }, 'cubicIn').delay(0.5).start();
    if (!hasFallen) return;
    egg.y = EGG.inside;
    game.soundManager.palySound('harvest_won');
  }

  private showGetBall(quality = 0) {
    this.getGashponBallRed.active = quality === 7;
    this.getGashponBallOrange.active = quality === 6;
    this.getGashponBallPurple.active = quality !== 7 && quality !== 6;
  }

  // ---- Its pages

  onBtnSignInClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIActivityHarvestNewSignIn');
  }

  onBtnGiftBagClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIActivityHarvestNewGiftBag');
  }

  onBtnBlackMallClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIActivityHarvestNewShop');
  }

  onBtnHomeClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIActivityHarvestNewHome');
  }

  onBtnGachaClick() {
    const { guiManager, staticConfig } = this.game;
    const { harvestGachaShowProbability, harvestGachaShowProbabilityQuality } = staticConfig.SettingConfig;
    guiManager.pushPanelFrom(this, 'UIActivityRewardList', {
      wheelKey: this.source.getWheelKey(),
      countedBy: 'id',
      gailvSet: harvestGachaShowProbability,
      qualitySet: harvestGachaShowProbabilityQuality,
    });
  }
}
