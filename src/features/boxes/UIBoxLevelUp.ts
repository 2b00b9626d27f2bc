import { CostIdNumData } from '../../app/DataTypes';
import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import { Button, Label, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { EMValueItemId } from '../../items/enums';
import { AdBonusPoint } from '../../platform/IPlatform';
import { UIHelp } from '../../ui/dialogs/UIHelp';
import { send } from '../../ui/helpers/send';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import { PlatformADIcon } from '../platform/PlatformADIcon';
import { UIBoxLevelUpCostItem } from './UIBoxLevelUpCostItem';
import { UIBoxLevelUpSecond } from './UIBoxLevelUpSecond';

export interface BoxLevelUpData {
  /** The player has seen that the level-up is finished. */
  callback: () => void;
  /** He has seen that he can speed it up. */
  callback_clickbtnjiasu: () => void;
}

/** Seconds that a video takes off the wait, as the question before it says. */
const VIDEO_CUT = 30 * 60;
/** Seconds in which the player sees the finished level before the new one. */
const FINISHED_TIME = 1;
/** Seconds until the guild can be asked again. */
const HELP_PAUSE = 60;

/** Raises the level of the treasure box: orders first, then a wait that can be shortened. */
export class UIBoxLevelUp extends Panel.with({
  // At the highest level: the level and the chances of all qualities.
  maxlevel_panel: Node,
  maxlevel_labLevel: Label,
  maxlevel_UIItemsEx: UIItemsEx,

  // Below it: the same beside those of the next level, and the way there.
  level_panel: Node,
  level_labCurLevel: Label,
  level_labMaxLevel: Label,
  level_UIItemsEx: UIItemsEx,

  // One of these shows: collecting orders, waiting, finished.
  obj_free: Node,
  obj_busy: Node,
  obj_finished: Node,

  free_costItem: UIBoxLevelUpCostItem,
  free_labNeedTime: Label,
  free_btnLevelup: Button,
  free_btnUpLevelGray: Button,

  busy_labTimeCD: Label,
  busy_btnGuildHelp: Button,
  busy_btnGuildHelpGray: Button,
  busy_btnAddSpeed_Red: Node,
  busy_labAD: Label,
  busy_btnAD_labDefaultTime: Label,
  platformADIcons: [PlatformADIcon],
}) {
  override depth = IPanelDepth.PanelOne;
  private showData!: BoxLevelUpData;
  /** The last level is finished, and the player looks at it. */
  private isFinished = false;
  /** The guild has been asked a moment ago. */
  private isHelp = false;

  override onShow(game: GameApplication, showData: BoxLevelUpData) {
    this.showData = showData;
    const { playerManager } = game;
    this.initPlatform();
    this.scope.follow(
      () => playerManager.boxLevel,
      // It may come later than the player.
      (level) => level > 0 && this.showLevel(level),
    );
    this.scope.follow(
      () => (playerManager.boxUpgrading ? this.secondsLeft : -1),
      () => this.showState(),
    );
    this.scope.bind(this.free_btnLevelup.node, 'active', () => this.free_costItem.isEnough.value);
    this.scope.bind(this.free_btnUpLevelGray.node, 'active', () => !this.free_costItem.isEnough.value);
    const isInGuild = () => game.guildManager.isHaveUnion();
    this.scope.bind(this.busy_btnGuildHelp.node, 'active', isInGuild);
    this.scope.bind(this.busy_btnGuildHelpGray.node, 'active', () => !isInGuild());
  }

  /** The video button carries the sign of the platform's advertisements. Where there are none, diamonds do the same. */
  private initPlatform() {
    this.busy_labAD.string = this.game.platform.hasVideos ? UIText.reduceTime : UIText.reduceTimeForDiamonds;
    this.busy_btnAD_labDefaultTime.string = `−${this.game.gameDataManager.getSecondTime(VIDEO_CUT)}`;
    for (const icon of this.platformADIcons) icon.updateItem(this.game, null);
  }

  // ---- Level and state

  /** A new level comes after a last look at the old one. */
  private showLevel(level: number) {
    const { boxLevelUpManager } = this.game;
    const seen = boxLevelUpManager.curBoxLevel.value;
    this.isFinished = boxLevelUpManager.isNewLevel;
    boxLevelUpManager.curBoxLevel.value = level;
    this.setLevel(this.isFinished ? seen : level);
    if (!this.isFinished) return;
    this.scheduleOnce(() => {
      this.isFinished = false;
      this.setLevel(this.game.playerManager.boxLevel);
    }, FINISHED_TIME);
  }

  private setLevel(curLv: number) {
    const { game } = this;
    const { boxLevelUpManager, gameDataManager, staticConfig } = game;
    const chances = boxLevelUpManager.getChestConfigShowProList(curLv);
    const isMaxLevel = boxLevelUpManager.isHighest(curLv);
    this.maxlevel_panel.active = isMaxLevel;
    this.level_panel.active = !isMaxLevel;
    if (isMaxLevel) {
      this.maxlevel_labLevel.string = `${UIText.curLv}${UIText.colon}${curLv}`;
      this.maxlevel_UIItemsEx.setDataNoDestoryItems(game, chances);
      return;
    }
    const { orderGoldCost, timeCost } = staticConfig.getChestConfigById(curLv)!;
    this.level_labCurLevel.string = `${UIText.curLv}${UIText.colon}${curLv}`;
    this.level_labMaxLevel.string = `${UIText.nextLv}${UIText.colon}${curLv + 1}`;
    this.level_UIItemsEx.setDataNoDestoryItems(game, chances);
    this.free_costItem.updateItem(game, new CostIdNumData(EMValueItemId.BoxOrder, orderGoldCost.length));
    const time = gameDataManager.getSecondTime(timeCost);
    this.free_labNeedTime.string = StringUtil.stringFormat(UIText.UIBoxLevelUp_time, UIText.time, time);
    this.showState();
  }

  private get secondsLeft() {
    return this.game.rootModel.getCD(this.game.playerManager.boxUpgradeFinishAt).cdTime;
  }

  private showState() {
    const { boxUpgrading } = this.game.playerManager;
    const { secondsLeft } = this;
    if (this.isFinished || (boxUpgrading && secondsLeft === 0)) this.showFinished();
    else if (boxUpgrading) this.updateBusy(secondsLeft);
    else this.showFree();
  }

  private showFree() {
    this.showOnly(this.obj_free);
  }

  private showBusy() {
    this.showOnly(this.obj_busy);
    this.busy_btnAddSpeed_Red.active = this.game.gameDataManager.showBoxCanJiaSuRed.value;
  }

  private showFinished() {
    this.showOnly(this.obj_finished);
    this.showData.callback();
  }

  private showOnly(state: Node) {
    for (const one of [this.obj_free, this.obj_busy, this.obj_finished]) one.active = one === state;
  }

  /** Takes the seconds that are left. */
  private updateBusy(time: number) {
    this.showBusy();
    this.busy_labTimeCD.string = this.game.gameDataManager.getSecondTime(time);
  }

  // ---- Begin

  async onBtnBoxUpLevelClick() {
    const { guiTipsManager, playerManager, rootModel } = this.game;
    if (playerManager.boxUpgrading) guiTipsManager.showTips('boxIsLevelUpIng');
    else if (!this.free_costItem.isEnough.value) guiTipsManager.showTips('UIBoxLevelUp_needsOrders');
    else await rootModel.player!.requestUpgradeBoxLevel();
  }

  // ---- Shorten the wait

  onBtnJiaSuClick() {
    this.showData.callback_clickbtnjiasu();
    this.busy_btnAddSpeed_Red.active = false;
    this.game.guiManager.pushPanel(UIBoxLevelUpSecond);
  }

  onBtnADClick() {
    const { adBonusManager, playerManager, rootModel, timerManager } = this.game;
    const about = () => playerManager.boxUpgrading && !timerManager.hasCome(playerManager.boxUpgradeFinishAt);
    const offer = { content: UIText.watchingVideoToSubTimes, adBonusPoint: AdBonusPoint.UpgradeBox, about };
    adBonusManager.offer(offer, (paidBy) => send(() => rootModel.player!.requestReduceBoxUpgradeTime(paidBy, 0)));
  }

  /** Asks the guild for help; the request stays in its chat until it has as many helpers as it needs. */
  async boxGuildHelp() {
    const { guiTipsManager, guildManager } = this.game;
    const request = guildManager.myHelpRequest?.boxUpgradeHelpRequestInfo;
    if (request && request.helpers.size >= request.needCount) {
      guiTipsManager.showTips('xieZhuIsFull');
      return;
    }
    if (!this.isHelp) {
      if (!(await send(() => guildManager.getMyGuildPlayer()!.requestSendBoxUpgradeHelpRequest()))) return;
      this.isHelp = true;
      this.scheduleOnce(() => {
        this.isHelp = false;
      }, HELP_PAUSE);
    }
    guiTipsManager.showTips('yiSendGuildXieZhuQingQiu');
  }

  /** Without a guild there is nobody to ask. */
  boxGuildHelpGray() {
    const { guild_inBoxLevelNotGuildTips, comfirml } = UIText;
    this.game.guiManager.showConfirm({
      strContent: guild_inBoxLevelNotGuildTips,
      strBtnComfirml: comfirml,
      showBtnClsoed: true,
    });
  }

  onBtnHelpClick() {
    this.game.guiManager.pushPanel(UIHelp, this.game.helpManager.getHelpConf('宝箱'));
  }
}
