import { ClientUtil } from '../../app/ClientUtil';
import { EMFunctionType } from '../../app/EMFunctionType';
import { SwitchKeys } from '../../app/SwitchKeys';
import { Button, Label, Node } from '../../engine';
import type { GDItem, RespDestroyTempEquip, RespOpenBox } from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { getItemRow } from '../../items/itemRows';
import { PlatformType } from '../../platform/IPlatform';
import { UIMainFunctionActiveBtn } from '../../ui/entries/UIMainFunctionActiveBtn';
import { send } from '../../ui/helpers/send';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { UITools } from '../../ui/UITools';
import { UIAnimRotateImg } from '../../ui/widgets/UIAnimRotateImg';
import { EMEquipSellOrFenJieType } from '../equipment/EMEquipSellOrFenJieType';
import { EQUIP_BUNDLE } from '../equipment/gear';
import { UIShowEquip } from '../equipment/UIShowEquip';
import { type EntrustData, isTopQuality, judgeEquipIsMeWantHave } from './EntrustData';
import { TreasureBox } from './TreasureBox';
import { UIBoxLevelUp } from './UIBoxLevelUp';
import { UIBuyBox } from './UIBuyBox';
import { UIEntrust } from './UIEntrust';
import { UIGetBoxGuide } from './UIGetBoxGuide';

/** What the box needs of the screen that it stands on. */
export interface BoxScreen {
  /** Opens the recharge offer. */
  onBtnRecharge(): void;
}

/** What the box asks of the shops. */
export interface BoxOffers {
  /** The player has opened as many boxes as it takes to be offered a recharge. */
  showUIRechargeInUIMain(): boolean;
  /** The same for the question what he thinks of the game; true only once. */
  showCommentIosInUIMain(): boolean;
}

/** Seconds from the lid's opening until it is decided what becomes of the piece. */
const LOOK_TIME = 0.72;
/** Milliseconds in which the player sees an unwanted piece before it goes. */
const GOODBYE_TIME = 200;

/**
 * The treasure box on the main screen, with the buttons around it. A tap opens it and lets the player decide about the
 * piece in it. Automatic opening decides by his settings and goes on by itself, until there is something that he wants.
 */
export class UIMainBox extends UIItemTemplate.with({
  btnOpenBox: Button,
  treasure: TreasureBox,
  labBoxCount: Label,
  labBoxLevel: Label,
  btn_entrust: UIMainFunctionActiveBtn,
  btnGaiLv: Button,
  /** Gets more boxes. */
  btnAddboix: Button,
  /** Tells where boxes come from. */
  btnBuyBox: Button,
  redBoxLevelUp: Node,
  red_boxcanjiasu: Node,
  redBoxLevelUpFinished: Node,
}) {
  declare data: BoxScreen;
  /** False from a tap until the box is closed again or shows the piece that waits. */
  isCanClick = true;
  /** Automatic opening runs. */
  playStarEntrust = false;
  /** The box stands open with a piece that waits. */
  isBoxAniStand = false;
  /** Automatic opening has stopped at a piece that the player may want, and goes on when he has decided. */
  entrustPanelClose = false;

  override addListener() {
    const { game } = this;
    UITools.AddButtonEvent(this.btnOpenBox, this.onBtnBoxClick, this, true, game);
    UITools.AddButtonEvent(this.btn_entrust.btn, this.onBtnEntrust, this, true, game);
    UITools.AddButtonEvent(this.btnGaiLv, this.onBtnBoxLevelUpClick, this, true, game);
    UITools.AddButtonEvent(this.btnAddboix, this.onBtnBuyBoxClick, this, true, game);
    UITools.AddButtonEvent(this.btnBuyBox, this.onBtnGetBoxGuideClick, this, true, game);
  }

  override dataChanged() {
    const { game, scope } = this;
    const { assetsManager, playerManager, messagePromptManager, rootModel } = game;
    if (!assetsManager.isBundleAlready(EQUIP_BUNDLE)) assetsManager.start(null, EQUIP_BUNDLE).catch(() => {});
    scope.bind(this.labBoxCount, 'string', () => ClientUtil.formatNum(playerManager.boxCount));
    scope.bind(this.labBoxLevel, 'string', () => playerManager.getPlayerLevel(playerManager.boxLevel));
    scope.watch(
      () => playerManager.boxLevel,
      (level, before) => level > before && messagePromptManager.onBoxlevelupSucc(),
    );
    scope.watch(
      () => this.piece,
      (piece) => this.isBoxAniStand && this.followPiece(piece),
    );
    game.boxLevelUpManager.curBoxLevel = playerManager.boxLevel;
    this.btn_entrust.updateItem(game, EMFunctionType.BoxEntrus);
    this.initRedPoint();
    this.getGDItem();
    // Only now is it known what the server made of a request whose answer was lost.
    scope.listen(rootModel, 'reconnect', () => this.isCanClick && this.showState());
  }

  override dispose() {
    super.dispose();
    this.btn_entrust.dispose();
  }

  // ---- A box by hand

  /** Opens a box, or shows the piece that waits in it. While automatic opening is at work, a tap ends it. */
  onBtnBoxClick() {
    if (!this.isCanClick) {
      if (this.playStarEntrust) this.endEntrust();
      return;
    }
    this.game.guideManager.handActiveFalse(false);
    this.isCanClick = false;
    const { piece } = this;
    if (piece) this.showPiece(piece, true);
    else if (this.hasBoxes()) this.openBoxes();
    else this.rest();
  }

  /** Boxes for one request. */
  private get multi() {
    return this.playStarEntrust ? this.game.entrustManager.boxNum.value : 1;
  }

  /** Too few of them end automatic opening. */
  private hasBoxes() {
    const { playerManager, guiTipsManager, multilingualManager } = this.game;
    const { boxCount } = playerManager;
    if (boxCount > 0 && boxCount >= this.multi) return true;
    this.setEntrust(false);
    const { noHaveBox, boxCountNotEnough } = multilingualManager;
    guiTipsManager.showTips(boxCount > 0 ? boxCountNotEnough : noHaveBox, false);
    return false;
  }

  private async openBoxes() {
    const { game, multi } = this;
    const { grid_lockOpen, grid_chestOpen } = game.staticConfig.SoundConfig;
    this.treasure.wait();
    const response = await send(this, () => game.rootModel.player!.requestOpenBox(multi));
    if (!this.isValid) return;
    if (response) game.soundManager.palySound(grid_lockOpen);
    const { piece } = this;
    if (!response || !piece) {
      // Automatic opening goes on with the player's next tap.
      this.showState();
      if (piece) this.showPiece(piece);
      return;
    }
    await this.treasure.open(piece);
    if (!this.isValid) return;
    game.soundManager.palySound(grid_chestOpen);
    if (this.playStarEntrust) this.treasure.lift();
    this.scheduleOnce(() => this.decide(response), LOOK_TIME);
  }

  private decide(response: RespOpenBox) {
    const { piece } = this;
    if (this.playStarEntrust) {
      this.openBoxAwards(piece, response);
      return;
    }
    if (piece) this.showPiece(piece);
    else this.rest();
    this.game.showRewardManager.showUIShowGetItems(response.awards);
  }

  /** On the main screen the player decides about the piece; under another panel it waits for him. */
  private async showPiece(item: GDItem, isResuming = false) {
    const { guiManager } = this.game;
    const onClose = () => {
      this.rest();
      this.showUIRechargeInUIMain();
      if (isResuming && this.entrustPanelClose) this.startEntrust();
    };
    const onExit = () => this.showState();
    const panel = guiManager.onlyShowUIMain() && (await guiManager.pushPanel(UIShowEquip, { item, onClose, onExit }));
    if (panel) return;
    // The box opens once more around a piece that waits already: something has called for it.
    if (this.isBoxAniStand) await this.treasure.open(item);
    this.showState();
  }

  // ---- Automatic opening

  /** Ends automatic opening, or lets the player choose how it goes. */
  onBtnEntrust() {
    const { functionManager, guiManager } = this.game;
    functionManager.fristOpenBoxEntrust.value = false;
    if (this.playStarEntrust) this.endEntrust();
    else if (!this.mustDecideFirst()) {
      guiManager.pushPanel(UIEntrust, { btnConfrim: () => this.mustDecideFirst() || this.startEntrust() });
    }
  }

  private mustDecideFirst() {
    const { guiTipsManager, multilingualManager } = this.game;
    if (this.piece) guiTipsManager.showTips(multilingualManager.pleaseDoCurBox, false);
    return this.piece !== null;
  }

  private startEntrust() {
    this.entrustPanelClose = false;
    this.setEntrust(true);
    this.onBtnBoxClick();
  }

  private endEntrust() {
    const { entrustManager, guiTipsManager, multilingualManager } = this.game;
    this.setEntrust(false);
    guiTipsManager.showTips(multilingualManager.openBoxEntrustIsEnd, false);
    entrustManager.onEntrustStop();
  }

  private setEntrust(isOn: boolean) {
    this.playStarEntrust = isOn;
    this.gearState();
  }

  /** The gears turn while automatic opening runs. */
  gearState() {
    for (const gear of this.btn_entrust.node.getComponentsInChildren(UIAnimRotateImg)) {
      if (this.playStarEntrust) gear.playAni();
      else gear.stopAni();
    }
  }

  /** Decides about a piece as the player's settings say. */
  openBoxAwards(data: GDItem | null, resp: RespOpenBox) {
    const { entrustManager } = this.game;
    if (!data) {
      this.setEntrust(false);
      entrustManager.onEntrustStop();
      this.rest();
      return;
    }
    const settings = entrustManager.getEntrustData();
    const row = getItemRow(this.game, data.templateId);
    const { special } = ClientUtil.getEquipPros(data.equipInfo!.properties);
    if (isTopQuality(row, settings)) this.stopAtPiece();
    else if (row.quality >= settings.quality && judgeEquipIsMeWantHave(row, settings, special)) {
      this.stopAtPiece();
      this.game.gameDataManager.boxAutoTips.value = true;
    } else this.requestDestroyTempEquip(settings, resp);
  }

  /** The player may want this one. */
  private stopAtPiece() {
    this.entrustPanelClose = true;
    this.endEntrust();
    this.showState();
  }

  async requestDestroyTempEquip(entrustData: EntrustData, respOpenBox: RespOpenBox) {
    const { rootModel, showRewardManager } = this.game;
    showRewardManager.showUIShowGetItems(respOpenBox.awards);
    const isDecomposed = entrustData.type === EMEquipSellOrFenJieType.FenJie;
    const response = await send(this, () => rootModel.player!.requestDestroyTempEquip(isDecomposed));
    if (this.isValid) await this.boxClose(entrustData, response);
  }

  /** Closes the box after an unwanted piece, and opens the next one. `resp` is null when the piece couldn't be disposed of. */
  async boxClose(entrustData: EntrustData, resp: RespDestroyTempEquip | null) {
    const { game, treasure } = this;
    const { gameDataManager, guiManager, propInit, rootModel } = game;
    const isFull = rootModel.getItemCount(EMValueItemId.Ticket) >= rootModel.getMaxTicketCount();
    if (entrustData.isFightItemIsFullToStop && isFull) {
      this.endEntrust();
      gameDataManager.boxAutoTips.value = true;
      this.showState();
      return;
    }
    await game.delay(GOODBYE_TIME);
    if (!this.isValid) return;
    if (resp && guiManager.onlyShowUIMain()) {
      const { x, y } = treasure.node.toWorld();
      propInit.showReward(x, y, resp.awards);
    }
    await treasure.close();
    if (!this.isValid) return;
    this.showState();
    if (this.playStarEntrust) this.onBtnBoxClick();
  }

  // ---- The piece that waits

  /** The piece that waits for a decision. */
  private get piece(): GDItem | null {
    const { rootModel, playerManager } = this.game;
    return rootModel.getGDItem(playerManager.tempEquipId);
  }

  /** After a swap the other piece waits; one whose sale was answered after the player had left is gone. */
  private followPiece(piece: GDItem | null) {
    if (piece) this.treasure.showIcon(piece);
    else if (this.isCanClick) this.rest();
  }

  /** Shows the piece that an earlier visit left. */
  getGDItem() {
    if (!this.piece) return;
    this.showState();
    this.showUIRechargeInUIMain();
  }

  /** Closed, and ready for the next tap. */
  private rest() {
    if (!this.isValid) return;
    this.treasure.rest();
    this.isBoxAniStand = false;
    this.isCanClick = true;
  }

  /** Open while a piece waits, else closed; ready for the next tap. */
  private showState() {
    const { piece } = this;
    if (!piece) {
      this.rest();
      return;
    }
    if (!this.isValid) return;
    this.treasure.show(piece);
    this.isBoxAniStand = true;
    this.isCanClick = true;
  }

  // ---- The buttons around it

  /** What each dot stands for, and who puts it out. */
  private initRedPoint() {
    const { game, scope } = this;
    const { gameDataManager, playerManager, redPointManager, rootModel } = game;
    scope.bind(this.redBoxLevelUp, 'active', () => redPointManager.boxCanLevelUpRedPoint);
    scope.watch(
      () => redPointManager.boxCanJiaSuRed,
      (canSpeedUp) => {
        this.red_boxcanjiasu.active = canSpeedUp;
        gameDataManager.showBoxCanJiaSuRed = canSpeedUp;
      },
      { immediate: true },
    );
    this.redBoxLevelUpFinished.active = false;
    scope.watch(
      () => playerManager.boxUpgrading && rootModel.getCDLeftTime(playerManager.boxUpgradeFinishAt) <= 0,
      (isFinished) => {
        if (isFinished) this.redBoxLevelUpFinished.active = true;
      },
      { immediate: true },
    );
  }

  onBtnBoxLevelUpClick() {
    const { gameDataManager, guiManager, subscribeManager } = this.game;
    const callback = () => {
      this.redBoxLevelUpFinished.active = false;
    };
    const callback_clickbtnjiasu = () => {
      this.red_boxcanjiasu.active = false;
      gameDataManager.showBoxCanJiaSuRed = false;
    };
    callback();
    guiManager.pushPanel(UIBoxLevelUp, { callback, callback_clickbtnjiasu });
    subscribeManager.callSubscribeFrame('UIBoxLevelUp');
  }

  onBtnBuyBoxClick() {
    this.game.guiManager.pushPanel(UIBuyBox);
  }

  onBtnGetBoxGuideClick() {
    this.game.guiManager.pushPanel(UIGetBoxGuide);
  }

  /** After so many boxes the player is offered a recharge, and asked for a rating. */
  showUIRechargeInUIMain() {
    const { platform, shopManager, switchManager } = this.game;
    if (!shopManager || !switchManager.get(SwitchKeys.Payment)) return;
    if (shopManager.showUIRechargeInUIMain()) this.data.onBtnRecharge();
    const canRate = platform.type !== PlatformType.HW || switchManager.get(SwitchKeys.QuickHaoPing);
    if (shopManager.showCommentIosInUIMain() && canRate) platform.showCommentIos();
  }
}
