import { ClientUtil } from '../../app/ClientUtil';
import { EMFunctionType } from '../../app/EMFunctionType';
import { SwitchKeys } from '../../app/SwitchKeys';
import { UIText } from '../../app/UIText';
import { watchNews } from '../../app/watchNews';
import { Button, Label, Node, Scope } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { GDAward, GDItem, RespDestroyTempEquip, RespOpenBox } from '../../generated/records';
import { getItemRow } from '../../items/itemRows';
import { PlatformType } from '../../platform/IPlatform';
import { UIMainFunctionActiveBtn } from '../../ui/entries/UIMainFunctionActiveBtn';
import { restChanged } from '../../ui/helpers/restChanged';
import { send } from '../../ui/helpers/send';
import { whenAtRest } from '../../ui/helpers/whenAtRest';
import { UITools } from '../../ui/UITools';
import { View } from '../../ui/View';
import { UIAnimRotateImg } from '../../ui/widgets/UIAnimRotateImg';
import { EMEquipSellOrFenJieType } from '../equipment/EMEquipSellOrFenJieType';
import { isTopQuality, judgeEquipIsMeWantHave } from './EntrustData';
import { TreasureBox } from './TreasureBox';

/** What the box needs of the screen that it stands on. */
export interface BoxScreen {
  /** Opens the recharge offer. */
  onBtnRecharge(): void;
}

/** Milliseconds from the lid's opening until it is decided what becomes of the piece. */
const LOOK_TIME = 720;
/** Milliseconds in which the player sees an unwanted piece before it goes. */
const GOODBYE_TIME = 200;

/** The box stands still, with the piece that waits if there is one. */
type Resting =
  /** A tap opens a box, or shows the piece. */
  | 'ready'
  /** Automatic opening was refused a box, and goes on with the next tap. */
  | 'interrupted'
  /** Automatic opening has found a piece for the player, and goes on when he has decided about it. */
  | 'found';

/** What the box does, and so what a tap on it means. */
export type BoxState =
  | Resting
  /** It opens for the player, or he looks at the piece: taps do nothing. */
  | 'opening'
  /** One box after the other opens by itself: a tap ends that. */
  | 'automatic';

const isResting = (state: BoxState): state is Resting => state !== 'opening' && state !== 'automatic';

/**
 * The treasure box on the main screen, with the buttons around it. A tap opens it and lets the player decide about the
 * piece in it. Automatic opening decides by his settings and goes on by itself, until there is something that he wants.
 */
export class UIMainBox extends View.with({
  btnOpenBox: Button,
  treasure: TreasureBox,
  labBoxCount: Label,
  labBoxLevel: Label,
  /** What a tap on the box does now. */
  labOpen: Label,
  btn_entrust: UIMainFunctionActiveBtn,
  /** Leads to the box's next level. */
  btnGaiLv: Button,
  /** Gets more boxes. */
  btnAddboix: Button,
  /** Tells where boxes come from. */
  btnBuyBox: Button,
  redBoxLevelUp: Node,
  red_boxcanjiasu: Node,
  redBoxLevelUpFinished: Node,
}) {
  private game!: GameApplication;
  private screen!: BoxScreen;
  private readonly scope = new Scope(this);
  private _state: BoxState = 'ready';
  /** What automatic opening has brought besides the pieces, and the player hasn't seen yet. */
  private prizes: GDAward[] = [];

  onShow(game: GameApplication, screen: BoxScreen) {
    this.game = game;
    this.screen = screen;
    UITools.AddButtonEvent(this.btnOpenBox, this.onBtnBoxClick, this, true, game);
    UITools.AddButtonEvent(this.btn_entrust.btn, this.onBtnEntrust, this, true, game);
    UITools.AddButtonEvent(this.btnGaiLv, this.onBtnBoxLevelUpClick, this, true, game);
    UITools.AddButtonEvent(this.btnAddboix, this.onBtnBuyBoxClick, this, true, game);
    UITools.AddButtonEvent(this.btnBuyBox, this.onBtnGetBoxGuideClick, this, true, game);

    const { scope } = this;
    const { boxLevelUpManager, playerManager, messagePromptManager } = game;
    scope.bind(this.labBoxCount, 'string', () => ClientUtil.formatNum(playerManager.boxCount));
    scope.bind(this.labBoxLevel, 'string', () => playerManager.getPlayerLevel(playerManager.boxLevel));
    watchNews(
      game,
      scope,
      () => playerManager.boxLevel,
      (level, before) => level > before && messagePromptManager.onBoxlevelupSucc(),
    );
    scope.watch(
      () => UIText.UIMainBox_open,
      () => this.showTaps(),
    );
    // Pieces also come and go while the box rests: after a swap, a late answer, a reconnection.
    scope.follow(
      () => this.piece,
      (piece) => {
        if (isResting(this.state)) this.rest(this.state);
        else if (piece) this.treasure.showIcon(piece);
      },
    );
    // An earlier visit has left one.
    if (this.piece) this.showUIRechargeInUIMain();
    scope.follow(
      () => playerManager.boxLevel,
      (level) => {
        boxLevelUpManager.curBoxLevel.value ||= level;
      },
    );
    this.btn_entrust.updateItem(game, EMFunctionType.BoxEntrus);
    this.initRedPoint();
  }

  override onDestroy() {
    this.scope.dispose();
  }

  get state() {
    return this._state;
  }

  private set state(state: BoxState) {
    this._state = state;
    this.gearState();
    this.showTaps();
  }

  /** What a tap does now, on the box and on the button beside it. */
  private showTaps() {
    const { UIMainBox_automatic, UIMainBox_goOn, UIMainBox_look, UIMainBox_open, UIMainBox_paused, UIMainBox_stop } =
      UIText;
    const { isAutomatic, piece, state } = this;
    if (state === 'automatic') this.labOpen.string = UIMainBox_stop;
    else if (piece) this.labOpen.string = UIMainBox_look;
    else this.labOpen.string = state === 'interrupted' ? UIMainBox_goOn : UIMainBox_open;
    const entrust = this.btn_entrust.node.getComponentInChildren(Label)!;
    if (isAutomatic) entrust.string = UIMainBox_stop;
    else entrust.string = state === 'found' ? UIMainBox_paused : UIMainBox_automatic;
  }

  /** The gears turn while automatic opening runs. */
  gearState() {
    for (const gear of this.btn_entrust.node.getComponentsInChildren(UIAnimRotateImg)) {
      if (this.isAutomatic) gear.playAni();
      else gear.stopAni();
    }
  }

  private get isAutomatic() {
    return this.state === 'automatic' || this.state === 'interrupted';
  }

  /** The piece that waits for a decision. */
  private get piece(): GDItem | null {
    const { rootModel, playerManager } = this.game;
    return rootModel.getGDItem(playerManager.tempEquipId);
  }

  /** Stands still, open around the piece that waits, else closed. */
  private rest(state: Resting) {
    if (!this.isValid) return;
    const { piece, treasure } = this;
    // There is nothing to decide any more about a piece that has gone.
    this.state = state === 'found' && !piece ? 'ready' : state;
    if (piece) treasure.show(piece);
    else treasure.rest();
  }

  // ---- Open

  /**
   * Opens a box, or shows the piece that waits in it, and resolves when it stands there. While automatic opening is at
   * work, a tap ends it.
   */
  async onBtnBoxClick() {
    const { state, piece } = this;
    if (state === 'automatic') this.endEntrust();
    if (!isResting(state)) return;
    this.game.guideManager.handActiveFalse(false);
    if (piece) return this.showPiece(piece);
    if (state !== 'interrupted') return this.openBoxes('opening');
    // The button doesn't rest: the next tap ends it.
    this.openBoxes('automatic');
  }

  /** Resolves when the first lid is up; what comes then goes on by itself. */
  private async openBoxes(state: 'opening' | 'automatic') {
    const response = await this.openBox(state);
    if (response) this.goThrough(response);
  }

  /** Resolves when the lid is up. Null: it stays shut. */
  private async openBox(state: 'opening' | 'automatic'): Promise<RespOpenBox | null> {
    const { game, treasure } = this;
    const { grid_lockOpen, grid_chestOpen } = game.staticConfig.SoundConfig;
    const { boxCount } = game.playerManager;
    const multi = state === 'automatic' ? game.entrustManager.boxNum.value : 1;
    if (boxCount < multi) {
      // Agreed with the operator: the stored settings don't hear of this end.
      this.tellEnd(boxCount > 0 ? 'boxCountNotEnough' : 'noHaveBox');
      this.rest('ready');
      return null;
    }
    this.state = state;
    treasure.wait();
    const response = await send(() => game.rootModel.player!.requestOpenBox(multi));
    if (!this.isValid) return null;
    if (response) game.soundManager.palySound(grid_lockOpen);
    const { piece } = this;
    if (!response || !piece) {
      this.interrupt();
      return null;
    }
    await treasure.open(piece);
    if (!this.isValid) return null;
    game.soundManager.palySound(grid_chestOpen);
    if (this.isAutomatic) treasure.lift();
    return response;
  }

  /**
   * Decides about one box after the other. The player may start and end automatic opening at any time: what lies there
   * when it has ended is for him.
   */
  private async goThrough(first: RespOpenBox) {
    const { entrustManager, showRewardManager } = this.game;
    for (let box: RespOpenBox | null = first; box; box = await this.openBox('automatic')) {
      await this.game.delay(LOOK_TIME);
      if (!this.isValid) return;
      const { piece } = this;
      if (!this.isAutomatic) {
        if (piece) await this.showPiece(piece);
        else this.rest('ready');
        showRewardManager.showUIShowGetItems(box.awards);
        return;
      }
      if (!piece) {
        entrustManager.onEntrustStop();
        return this.rest('ready');
      }
      if (this.isWanted(piece)) {
        this.endEntrust();
        return this.rest('found');
      }
      this.showPrizes(box);
      if (!(await this.destroyPiece())) return;
    }
  }

  /** Boxes open faster than panels close: what they bring while one is open comes together in the next one. */
  private async showPrizes({ awards }: RespOpenBox) {
    const { playerManager, showRewardManager } = this.game;
    const isWaiting = this.prizes.length > 0;
    // The piece itself goes.
    this.prizes.push(...[...awards.values()].filter(({ itemId }) => itemId !== playerManager.tempEquipId));
    if (isWaiting) return;
    await showRewardManager.whenSeen();
    if (this.isValid) showRewardManager.showUIShowGetItems(new Map(this.prizes.splice(0).entries()));
  }

  /** Whether automatic opening keeps the piece for the player. */
  private isWanted({ templateId, equipInfo }: GDItem) {
    const { entrustManager, gameDataManager } = this.game;
    const settings = entrustManager.getEntrustData();
    const row = getItemRow(this.game, templateId);
    // Agreed with the operator: the best qualities, kept by their own option, show no bubble on the water.
    if (isTopQuality(row, settings)) return true;
    const { special } = ClientUtil.getEquipPros(equipInfo!.properties);
    const isWanted = row.quality >= settings.quality && judgeEquipIsMeWantHave(row, settings, special);
    if (isWanted) gameDataManager.boxAutoTips.value = true;
    return isWanted;
  }

  /** Gets rid of an unwanted piece, and resolves with whether the next box can open. */
  private async destroyPiece() {
    const { entrustManager, gameDataManager, rootModel } = this.game;
    const isDecomposed = entrustManager.getEntrustData().type === EMEquipSellOrFenJieType.FenJie;
    const sale = await send(() => rootModel.player!.requestDestroyTempEquip(isDecomposed));
    if (!this.isValid) return false;
    if (this.isAutomatic && entrustManager.stopsForTickets()) {
      gameDataManager.boxAutoTips.value = true;
      this.endEntrust();
      this.rest('ready');
      return false;
    }
    await this.sayGoodbye(sale);
    if (!this.isValid) return false;
    if (this.isAutomatic && !this.piece) return true;
    // A piece that the server has kept is for the player.
    if (this.isAutomatic) this.interrupt();
    else this.rest('ready');
    return false;
  }

  /** The server has refused something. If a piece waits all the same, the player decides about it. */
  private interrupt() {
    const { piece } = this;
    this.rest(this.isAutomatic ? 'interrupted' : 'ready');
    if (piece) this.showPiece(piece);
  }

  /** On the main screen the player decides about the piece; under another panel it waits for him. */
  private async showPiece(item: GDItem) {
    const { guiManager } = this.game;
    const { state } = this;
    const next = isResting(state) ? state : 'ready';
    this.state = 'opening';
    let isDecided = false;
    const onClose = () => {
      isDecided = true;
    };
    const panel = guiManager.onlyShowUIMain() && (await guiManager.pushPanel('UIShowEquip', { item, onClose }));
    if (panel) panel.closed.promise.then(() => this.goOn(next, isDecided));
    else {
      // Something has called for a piece that waits already: the box opens around it once more.
      if (isResting(state)) await this.treasure.open(item);
      this.rest(next);
    }
  }

  /** The player has seen the piece. */
  private goOn(next: Resting, isDecided: boolean) {
    if (!this.isValid) return;
    if (isDecided) this.showUIRechargeInUIMain();
    if (next === 'found' && isDecided && !this.piece) {
      restChanged(this.btnOpenBox);
      this.openBoxes('automatic');
    } else this.rest(next);
  }

  // ---- Automatic opening

  /** Ends automatic opening, or lets the player choose how it goes. */
  onBtnEntrust() {
    const { functionManager, guiManager } = this.game;
    functionManager.fristOpenBoxEntrust.value = false;
    if (this.isAutomatic) this.endEntrust();
    else if (!this.mustDecideFirst()) {
      guiManager.pushPanel('UIEntrust', { btnConfrim: () => this.mustDecideFirst() || this.startEntrust() });
    }
  }

  private mustDecideFirst() {
    if (this.piece) this.game.guiTipsManager.showTips('pleaseDoCurBox');
    return this.piece !== null;
  }

  private startEntrust() {
    if (isResting(this.state)) this.openBoxes('automatic');
    // The box that opens just now is the first one.
    else this.state = 'automatic';
  }

  private endEntrust() {
    this.state = isResting(this.state) ? 'ready' : 'opening';
    this.tellEnd('openBoxEntrustIsEnd');
    this.game.entrustManager.onEntrustStop();
  }

  /** No more boxes open. Who does something else, such as a fight, may have no eye for a tip. */
  private tellEnd(tip: 'boxCountNotEnough' | 'noHaveBox' | 'openBoxEntrustIsEnd') {
    const { guiManager, guiTipsManager, messagePromptManager } = this.game;
    guiTipsManager.showTips(tip);
    if (!guiManager.onlyShowUIMain()) messagePromptManager.onBoxEntrusEnding();
  }

  /** The unwanted piece goes, what it brings flies to its place, and the box shuts. */
  private async sayGoodbye(sale: RespDestroyTempEquip | null) {
    const { game, treasure } = this;
    await game.delay(GOODBYE_TIME);
    if (!this.isValid) return;
    const { x, y } = treasure.node.toWorld();
    if (sale && game.guiManager.onlyShowUIMain()) game.propInit.showReward(x, y, sale.awards);
    await treasure.close();
  }

  // ---- The buttons around it

  /** What each dot stands for. */
  private initRedPoint() {
    const { game, scope } = this;
    const { boxLevelUpManager, gameDataManager, playerManager, redPointManager, timerManager } = game;
    scope.bind(this.redBoxLevelUp, 'active', () => redPointManager.boxCanLevelUpRedPoint);
    scope.follow(
      () => redPointManager.boxCanJiaSuRed,
      (canSpeedUp) => {
        this.red_boxcanjiasu.active = canSpeedUp;
        gameDataManager.showBoxCanJiaSuRed.value = canSpeedUp;
      },
    );
    this.redBoxLevelUpFinished.active = false;
    // The wait is over, or the new level is there already and the player doesn't know.
    scope.follow(
      () =>
        boxLevelUpManager.isNewLevel ||
        (playerManager.boxUpgrading && timerManager.hasCome(playerManager.boxUpgradeFinishAt)),
      (isFinished) => {
        if (isFinished) this.redBoxLevelUpFinished.active = true;
      },
    );
  }

  onBtnBoxLevelUpClick() {
    const { gameDataManager, guiManager, subscribeManager } = this.game;
    const callback = () => {
      this.redBoxLevelUpFinished.active = false;
    };
    const callback_clickbtnjiasu = () => {
      this.red_boxcanjiasu.active = false;
      gameDataManager.showBoxCanJiaSuRed.value = false;
    };
    callback();
    guiManager.pushPanel('UIBoxLevelUp', { callback, callback_clickbtnjiasu });
    subscribeManager.callSubscribeFrame('UIBoxLevelUp');
  }

  onBtnBuyBoxClick() {
    this.game.guiManager.pushPanel('UIBuyBox');
  }

  onBtnGetBoxGuideClick() {
    this.game.guiManager.pushPanel('UIGetBoxGuide');
  }

  /** After so many boxes the player is offered a recharge, and asked for a rating. */
  showUIRechargeInUIMain() {
    const { game, screen } = this;
    const { packageManager, platform, playerManager, shopManager, switchManager } = game;
    if (!switchManager.get(SwitchKeys.Payment)) return;
    const { totalOpenBox } = playerManager;
    const offer = shopManager.getUIRechargeShowData()?.goodsId;
    // He may have looked at it himself, or bought it.
    const isDue = () =>
      packageManager.rechargeSeenAt.value < totalOpenBox && shopManager.getUIRechargeShowData()?.goodsId === offer;
    if (shopManager.showUIRechargeInUIMain() && isDue()) whenAtRest(game, isDue, () => screen.onBtnRecharge());
    const canRate = platform.type !== PlatformType.HW || switchManager.get(SwitchKeys.QuickHaoPing);
    if (shopManager.showCommentIosInUIMain() && canRate) platform.showCommentIos();
  }
}
