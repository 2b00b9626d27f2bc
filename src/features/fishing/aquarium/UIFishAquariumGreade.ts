import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Label, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { AdBonusPoint } from '../../../platform/IPlatform';
import { playOnce } from '../../../ui/helpers/playOnce';
import { send } from '../../../ui/helpers/send';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { ContentSwitch } from '../../../ui/widgets/ContentSwitch';
import { UIFishAquariumGreadeCostItem } from './UIFishAquariumGreadeCostItem';
import { UIFishAquariumGreadeSecond } from './UIFishAquariumGreadeSecond';

/** Seconds in which the player sees the finished level before the new one. */
const FINISHED_TIME = 1;

/** Gives the aquarium its next level: orders first, then a wait that can be shortened. */
export class UIFishAquariumGreade extends Panel.with({
  labCurLevel: Label,
  /** Below the last level. */
  objNext: Node,
  labMaxLevel: Label,
  /** How many fish of each type there is room for. */
  itemsEx: UIItemsEx,
  /** "free" (collecting orders), "busy", "finish", "full". */
  contentStatu: ContentSwitch,
  dingdanItemScript: UIFishAquariumGreadeCostItem,
  btnLevelup: Node,
  btnUpLevelGray: Node,
  freeLabNeedTime: Label,
  busyLabTimeCD: Label,
  red_btnjiasu: Node,
  btnAD: Node,
  /** On the button and its grey look: what shortens the wait. */
  labADs: [Label],
  busyLabBtnAD: Label,
  btnADGray: Node,
  labBtnADGray: Label,
}) {
  override depth = IPanelDepth.PanelOne;
  /** The last level is finished, and the player looks at it. */
  private isFinished = false;

  override onShow(game: GameApplication) {
    const { gameDataManager } = game;
    const way = game.platform.hasVideos ? UIText.reduceTime : UIText.reduceTimeForDiamonds;
    for (const label of this.labADs) label.string = way;
    this.busyLabBtnAD.string = gameDataManager.getSecondTime(this.secondsSaved);
    this.showTicketDot();
    this.scope.follow(
      () => this.box.fishBoxLevel,
      (level) => this.showLevel(level),
    );
    this.scope.follow(
      () => (this.box.fishBoxUpgrading ? this.secondsLeft : -1),
      () => this.showState(),
    );
    this.scope.follow(
      () => this.videoPause,
      (seconds) => {
        this.btnAD.active = seconds <= 0;
        this.btnADGray.active = seconds > 0;
        this.labBtnADGray.string = gameDataManager.getSecondTime(seconds);
      },
    );
    this.scope.bind(this.btnLevelup, 'active', () => this.dingdanItemScript.isEnough.value);
    this.scope.bind(this.btnUpLevelGray, 'active', () => !this.dingdanItemScript.isEnough.value);
  }

  private get box() {
    return this.game.fishManager.getFishBoxData()!;
  }

  private get secondsLeft() {
    return this.game.rootModel.getCD(this.box.fishBoxUpgradeFinishAt).cdTime;
  }

  /** Seconds that a video or diamonds take off. */
  private get secondsSaved() {
    return this.game.staticConfig.SettingConfig.fishBoxUpgradeAdVideoReduceTime;
  }

  /** Until he has pressed the button. */
  private showTicketDot() {
    this.red_btnjiasu.active = this.game.gameDataManager.showFishBoxCanJiaSuRed.value;
  }

  /** Seconds until the next video can shorten the wait. */
  private get videoPause() {
    const { rootModel, staticConfig } = this.game;
    const last = this.box.lastReduceFishBoxUpgradeTimeByAd;
    return last ? rootModel.getCD(last + 1000 * staticConfig.SettingConfig.adCdFishBoxLevelup).cdTime : 0;
  }

  // ---- Level and state

  /** A new level comes after a last look at the old one. */
  private showLevel(level: number) {
    const { gameDataManager, soundManager } = this.game;
    const seen = gameDataManager.fishCurBoxLevel.value || level;
    gameDataManager.fishCurBoxLevel.value = level;
    this.isFinished = seen < level;
    this.setData(this.isFinished ? seen : level);
    if (!this.isFinished) return;
    soundManager.palySound('aquarium_grown');
    playOnce(this.itemsEx.node, 'effect/aquarium_bubbles', { bundle: '' });
    this.scheduleOnce(() => {
      this.isFinished = false;
      this.setData(this.box.fishBoxLevel);
    }, FINISHED_TIME);
  }

  private setData(level: number) {
    const { fishManager, gameDataManager, staticConfig } = this.game;
    const isLast = level === staticConfig.FishBoxConfigList.length;
    this.labCurLevel.string = `${UIText.UIFishAquariumGreade_curLevel}${level}`;
    this.labMaxLevel.string = `${UIText.UIFishAquariumGreade_nextLevel}${level + 1}`;
    this.objNext.active = !isLast;
    this.itemsEx.setDataNoDestoryItems(this.game, fishManager.getConfigShowProList(level));
    const row = staticConfig.getFishBoxConfigById(level);
    if (row && !isLast) {
      this.freeLabNeedTime.string = `${UIText.UIFishAquariumGreade_time}${UIText.colon}${gameDataManager.getSecondTime(row.timeCost)}`;
      this.dingdanItemScript.updateItem(this.game, row);
    }
    this.showState();
  }

  private showState() {
    const { fishBoxLevel, fishBoxUpgrading } = this.box;
    const { secondsLeft } = this;
    const { gameDataManager } = this.game;
    this.busyLabTimeCD.string = gameDataManager.getSecondTime(secondsLeft);
    const isLast = fishBoxLevel === this.game.staticConfig.FishBoxConfigList.length;
    if (this.isFinished || (fishBoxUpgrading && secondsLeft === 0)) this.contentStatu.setName('finish');
    else this.contentStatu.setName(fishBoxUpgrading ? 'busy' : isLast ? 'full' : 'free');
  }

  // ---- What the buttons do

  async onBtnBoxUpLevelClick() {
    const { guiTipsManager } = this.game;
    if (this.box.fishBoxUpgrading) guiTipsManager.showTips('fishBoxIsLevelUp');
    else if (!this.dingdanItemScript.isEnough.value) guiTipsManager.showTips('UIFishAquariumGreade_noOrders');
    else {
      await this.box.requestFishUpgradeFishBoxLevel();
      if (this.isValid) this.showTicketDot();
    }
  }

  onBtnADClick() {
    const { adBonusManager, timerManager } = this.game;
    const minutes = Math.ceil(this.secondsSaved / 60);
    const about = () => this.box.fishBoxUpgrading && !timerManager.hasCome(this.box.fishBoxUpgradeFinishAt);
    const content = StringUtil.stringFormat(UIText.UIFishAquariumGreade_adText, minutes);
    const offer = { content, adBonusPoint: AdBonusPoint.UpgradeBox, about };
    adBonusManager.offer(offer, (paidBy) => send(() => this.box.requestFishReduceFishBoxUpgradeTime(paidBy, 0)));
  }

  onBtnJiaSuClick() {
    this.red_btnjiasu.active = false;
    this.game.guiManager.pushPanel(UIFishAquariumGreadeSecond);
  }
}
