import { countText } from '../../app/amounts';
import { Button, Label, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { EMValueItemId } from '../../items/enums';
import { UICostIdNumTemplate } from '../../items/icons/UICostIdNumTemplate';
import type { AdBonusPoint } from '../../platform/IPlatform';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';
import { showVideoIcon } from './PlatformADIcon';

export interface AdOfferData {
  content: string;
  /** The price in diamonds. */
  costNum: number;
  /** Why the video is played. */
  adBonusPoint: AdBonusPoint;
  /** What is offered: when its value changes, the offer goes. */
  about?: () => unknown;
  /** Run when the panel has closed: the player pays. */
  buycallback: () => void;
  /** The same: he has watched. */
  adcallback: () => void;
}

/** Offers something for diamonds, or for watching a video. Panels with such an offer derive from it. */
export class AdOffer extends Panel.with({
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
  override depth = IPanelDepth.PanelThree;
  private data!: AdOfferData;

  override onShow(game: GameApplication, data: AdOfferData) {
    this.data = data;
    this.labComtent.string = data.content;
    this.labBtnADMoneyNum.string = countText(game.staticConfig.SettingConfig.adRewardDefault);
    this.UICostIdNumTemplate.setData(game, EMValueItemId.Diamond, data.costNum, true);
    showVideoIcon(this);
    this.btnAD.node.active = game.platform.hasVideos;
    for (const button of [this.btnAD, this.btnBuy, this.btnClosed]) {
      this.scope.bind(button, 'interactable', () => !game.adBonusManager.isWatching.value);
    }
    const about = data.about?.();
    // Whoever watches already learns afterwards that he was too late.
    const isGone = () => !game.adBonusManager.isWatching.value && !Object.is(data.about?.(), about);
    this.scope.watch(isGone, () => game.guiManager.closePanel(this));
  }

  onBtnBuyClick() {
    const { costNum, buycallback } = this.data;
    if (!this.game.rootModel.IsEnough(EMValueItemId.Diamond, costNum, true)) return;
    this.game.guiManager.closePanel(this);
    return buycallback();
  }

  onBtnADClick() {
    return this.game.adBonusManager.untilLetGo(this.watch());
  }

  private async watch() {
    const { adBonusManager, guiManager } = this.game;
    const isWatched = await adBonusManager.watch(this.data.adBonusPoint);
    guiManager.closePanel(this);
    if (isWatched) await this.data.adcallback();
  }
}
