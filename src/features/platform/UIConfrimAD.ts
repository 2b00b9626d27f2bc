import { ClientUtil } from '../../app/ClientUtil';
import { Button, Label, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { EMValueItemId } from '../../items/enums';
import { UICostIdNumTemplate } from '../../items/icons/UICostIdNumTemplate';
import type { AdBonusPoint } from '../../platform/IPlatform';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';
import { showVideoIcon } from './PlatformADIcon';

/** Seconds that the player waits for a video before he may leave. */
const PATIENCE = 15;

export interface UIConfrimADData {
  content: string;
  /** The price in diamonds. */
  costNum: number;
  /** Why the video is played. */
  adBonusPoint: AdBonusPoint;
  /** Run when the panel has closed: the player pays. */
  buycallback: () => void;
  /** The same: he has watched. */
  adcallback: () => void;
}

/** Offers something for diamonds, or for watching a video. */
export class UIConfrimAD extends Panel.with({
  btnClosed: Button,
  labComtent: Label,
  btnBuy: Button,
  UICostIdNumTemplate,
  btnAD: Button,
  /** How often the video gives what it is watched for. */
  labBtnADMoneyNum: Label,
  adIcon: Node,
  adIconDouyin: Node,
}) {
  override showMask = true;
  override depth = IPanelDepth.PanelThree;
  private data!: UIConfrimADData;

  override onShow(game: GameApplication, data: UIConfrimADData) {
    this.data = data;
    this.labComtent.string = data.content;
    this.labBtnADMoneyNum.string = `x${game.staticConfig.SettingConfig.adRewardDefault}`;
    this.UICostIdNumTemplate.setData(game, EMValueItemId.Diamond, data.costNum, true);
    showVideoIcon(this);
  }

  /** While a video is under way the panel rests. */
  private rest() {
    const waysOut = [this.btnBuy, this.btnClosed];
    for (const button of [this.btnAD, ...waysOut]) button.interactable = false;
    // Some hosts never answer. Whoever watches a video doesn't see the panel.
    this.scheduleOnce(() => {
      for (const button of waysOut) button.interactable = true;
    }, PATIENCE);
  }

  onBtnBuyClick() {
    const { costNum, buycallback } = this.data;
    if (!this.game.rootModel.IsEnough(EMValueItemId.Diamond, costNum, true)) return;
    this.game.guiManager.closePanel(this);
    buycallback();
  }

  onBtnADClick() {
    this.rest();
    this.playAD();
  }

  async playAD() {
    const { game } = this;
    const { adBonusPoint, adcallback } = this.data;
    let isInGame = true;
    game.playerScope.onEnd(() => {
      isInGame = false;
    });
    this.trace('0');
    const isWatched = await game.platform.playAdVideo(adBonusPoint);
    this.trace(isWatched ? '1' : '2');
    if (isWatched) {
      // The connection may have been lost meanwhile.
      await ClientUtil.waitConnect();
      this.trace('3');
    }
    if (!isInGame) return;
    const isOpen = this.isValid;
    game.guiManager.closePanel(this);
    // He has watched it to its end, also when he had given up waiting for it.
    if (isWatched) adcallback();
    else if (isOpen) game.guiTipsManager.showTips('adPlayFailed');
    game.soundManager.palyMusic(game.staticConfig.SoundConfig.bgm_main);
  }

  private trace(step: string) {
    this.game.platform.traceLog('playAdVideo', { c_step_str: step, c_data_str: this.data.adBonusPoint });
  }
}
