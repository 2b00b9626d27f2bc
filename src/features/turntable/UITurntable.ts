/*
 * Shows the board as a panel and plays each throw from click to outcome. A Repeater runs the
 * throws: each one asks the server, plays the die and the walk, shows what was won, and then tells
 * whether another follows. While the Repeater is busy, the piece and tiles stop following the
 * server's data, so the animation isn't overtaken by the answer that has already arrived. The
 * continuousGetAward flag links one throw to the next; running out of gold, the end of a hunt or
 * the player's own click clears it.
 */
import { shallowRef } from '@vue/reactivity';
import { StringUtil } from '../../app/StringUtil';
import { delay } from '../../app/time';
import { UIText } from '../../app/UIText';
import { Button, Label, Node, Skeleton } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { GDAward, GDTurntableTile, RespSpinTurntable } from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { UICostIdNumTemplate } from '../../items/icons/UICostIdNumTemplate';
import { UIHelpSpecial } from '../../ui/dialogs/UIHelpSpecial';
import { playOnce } from '../../ui/helpers/playOnce';
import { Repeater } from '../../ui/helpers/Repeater';
import { send } from '../../ui/helpers/send';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import { UITurntableBossGame } from './UITurntableBossGame';
import { UITurntableGetFreeNum } from './UITurntableGetFreeNum';
import { UITurntableItem } from './UITurntableItem';
import { UITurntablePlayerItem } from './UITurntablePlayerItem';

type Awards = ReadonlyMap<number, GDAward>;

/** Milliseconds to look at what a move has brought. */
const LOOK_TIME = 450;

/** The board: the player throws the die, and gets what lies on the tile where his piece stops. */
export class UITurntable extends Panel.with({
  /** What his team does here. */
  UITurntableBossGame,
  gridItemArr: [UITurntableItem],
  objPlayer: UITurntablePlayerItem,
  team_1: UITurntablePlayerItem,
  team_2: UITurntablePlayerItem,
  team_3: UITurntablePlayerItem,
  se_dice: Skeleton,
  /** What a whole lap brings. */
  lapAwards: UIItemsEx,
  btnParent: Node,
  btnGold: Button,
  goldUICostNum: UICostIdNumTemplate,
  btnFree: Button,
  freeLab: Label,
  /** Lies over all controls in mid-move, but for the way out and the one that ends what goes on by itself. */
  objMakNoCanClick: Node,
  obj_continuousGetAward: Node,
  /** Marks that another throw follows each. */
  objCancel: Node,
}) {
  override depth = IPanelDepth.PanelOne;
  private readonly throws = new Repeater(this);
  /** After each throw comes the next one by itself. */
  private readonly continuousGetAward = shallowRef(false);

  /**
   * Read afresh on each use and without a null check, so the panel must open only after the
   * player's board has arrived.
   */
  private get board() {
    return this.game.turntableGameManager.getInfo();
  }

  /**
   * The piece gets its places before followBoard asks it to stand on one. Position -1 marks the
   * player's own piece, while companions get 1 to 3.
   */
  override onShow(game: GameApplication, data?: { showGame: boolean }) {
    const { turntableGameManager: manager } = game;
    const { continuousGetAward, scope, throws } = this;
    this.objPlayer.updateItem(game, { positon: -1, places: this.places });
    this.lapAwards.setData(game, [...this.board.completeRewardPreview.values()]);
    this.followBoard();
    scope.follow(
      () => manager.isGameIng(),
      (isHunting) => {
        this.showCompanions(isHunting);
        if (!isHunting) this.stopContinuousGetAward();
      },
    );

    // With a count of 0 or more exactly one of the two buttons shows: 2 free throws show btnFree,
    // 0 shows btnGold.
    scope.bind(this.btnFree.node, 'active', () => this.board.freeTimes > 0);
    scope.bind(this.btnGold.node, 'active', () => this.board.freeTimes === 0);
    scope.bind(this.freeLab, 'string', () => StringUtil.stringFormat(UIText.surplusNum, this.board.freeTimes));
    for (const button of [this.btnFree, this.btnGold]) scope.bind(button, 'interactable', () => !throws.isBusy);
    scope.bind(this.objMakNoCanClick, 'active', () => throws.isBusy);
    scope.follow(
      () => this.board.spinCostGold,
      (cost) => this.goldUICostNum.setData(game, EMValueItemId.Gold, cost, true),
    );
    // Needs both the flag and a running throw. With the flag set but nothing running, btnParent
    // stays, so the player can still start the first throw or take the choice back.
    const goesOn = () => continuousGetAward.value && throws.isBusy;
    scope.bind(this.obj_continuousGetAward, 'active', goesOn);
    scope.bind(this.btnParent, 'active', () => !goesOn());
    scope.bind(this.objCancel, 'active', () => continuousGetAward.value);

    this.UITurntableBossGame.updateItem(game, 1);
    if (data?.showGame) this.enterGame();
  }

  /**
   * The saved time is what needShowEveryDayKeyRed compares with today. Without a team nothing is
   * saved, so this visit doesn't count there.
   */
  override onHide() {
    const { turntableGameManager } = this.game;
    if (turntableGameManager.isHaveTeam()) turntableGameManager.saveTurntableGameEveryDaySaveData();
  }

  /** As the button of the hunt does. */
  enterGame() {
    return this.UITurntableBossGame.onBtnEnterGameClick();
  }

  // ---- The board

  private get places() {
    // A position on the board is an index into this list. It is cut to the number of normal tiles,
    // during a hunt too.
    return this.gridItemArr.slice(0, this.board.tiles.size).map(({ node }) => node);
  }

  private get tiles(): ReadonlyMap<number, GDTurntableTile> {
    const { tiles, tilesBoss } = this.board;
    return this.game.turntableGameManager.isGameIng() ? tilesBoss : tiles;
  }

  /** Between two moves the piece and the tiles are as the server says. */
  private followBoard() {
    // Null stands for a throw in progress. When the last throw ends, the value turns from null
    // into the real position, which sets the piece right even if its walk was cut short.
    const { scope, throws } = this;
    scope.follow(
      () => (throws.isBusy ? null : this.board.position),
      (position) => position !== null && this.objPlayer.stand(position),
    );
    // Reading every look here makes a change to any single tile redraw them all.
    scope.follow(
      () =>
        throws.isBusy ? null : [...this.tiles.values()].flatMap((tile) => Object.values(UITurntableItem.lookOf(tile))),
      (looks) => looks && this.showTiles(),
    );
  }

  private showTiles() {
    for (const position of this.gridItemArr.keys()) this.showTile(position);
  }

  /** The layout may have more places than the board has tiles. */
  private showTile(position: number) {
    const place = this.gridItemArr[position];
    const tile = this.tiles.get(position);
    place.node.active = tile !== undefined;
    if (tile) place.updateItem(this.game, tile);
  }

  /** The others of his team are on the board while they hunt. */
  private showCompanions(isHunting: boolean) {
    [this.team_1, this.team_2, this.team_3].forEach((piece, index) => {
      if (isHunting) piece.updateItem(this.game, { positon: index + 1, places: this.places });
      else piece.leave();
    });
  }

  // ---- A throw

  onBtnSpinClick() {
    return this.throws.start(() => this.spin());
  }

  /** Tells whether another one follows. */
  private async spin(): Promise<boolean> {
    const { rootModel, soundManager, staticConfig, turntableGameManager } = this.game;
    const { board } = this;
    // Gold matters only when no free throw is left. This is checked before each throw, so a
    // running series ends here once the gold is used up.
    if (board.freeTimes === 0 && !rootModel.IsEnough(EMValueItemId.Gold, board.spinCostGold, true)) {
      soundManager.palySound(staticConfig.SoundConfig.panel_deny);
      this.stopContinuousGetAward();
      return false;
    }
    soundManager.palySound(staticConfig.SoundConfig.dice);
    // The kind of request is chosen at the moment of sending, so a series that began before a hunt
    // goes on with hunt throws.
    const response = await send(() =>
      turntableGameManager.isGameIng() ? board.requestSpinBoss() : board.requestSpin(),
    );
    // No answer ends the series, but the flag keeps its value.
    if (!response) return false;
    await this.move(response);
    return this.continuousGetAward.value;
  }

  /**
   * The panel may close during either animation, so isValid is asked again after each wait. Awards
   * are shown in both cases.
   */
  private async move(response: RespSpinTurntable) {
    const { awards, lapAwards, moveCD, newPosition, step } = response;
    if (this.isValid) await this.se_dice.play(`0${step}`);
    if (this.isValid) await this.objPlayer.walkTo(newPosition);
    if (!this.isValid) {
      // The board has closed meanwhile.
      this.game.showRewardManager.showUIShowGetItems(joined(awards, lapAwards), true);
      return;
    }
    this.showOutcome(response);
    // Waits until moveCD but at least LOOK_TIME: with 2000 ms left it waits 2000, with 200 left or
    // none it waits 450.
    await delay(Math.max(LOOK_TIME, moveCD - this.game.timerManager.timestamps.frame));
    // What the move has changed; while throws go on by themselves, a hunt may have begun too.
    if (this.isValid) this.showTiles();
  }

  private showOutcome({
    awards,
    gotFreeTimes,
    lapAwards,
    multiplePosition,
    multipleTimes,
    newPosition,
  }: RespSpinTurntable) {
    const { guiManager, showRewardManager } = this.game;
    this.gridItemArr[newPosition].press();
    this.fly(newPosition, awards);
    if (gotFreeTimes > 0) {
      this.sparkle(newPosition, 'turntable_lucky');
      guiManager.showTips(StringUtil.stringFormat(UIText.UITurntable_gotFree, gotFreeTimes));
    }
    // This tile is redrawn by hand, because followBoard doesn't redraw while the throw is busy.
    if (multipleTimes > 0) {
      this.sparkle(multiplePosition, 'turntable_lucky');
      this.showTile(multiplePosition);
    }
    // While it goes on by itself, panels would pile up.
    if (this.continuousGetAward.value) this.fly(0, lapAwards);
    else if (lapAwards.size > 0) showRewardManager.showUIShowGetItems(lapAwards, true);
  }

  private fly(position: number, awards: Awards) {
    if (awards.size === 0) return;
    const { x, y } = this.places[position].toWorld();
    this.sparkle(position, 'turntable_won');
    this.game.propInit.showTurntableReward(x, y, awards);
  }

  /**
   * The effect hangs on the tile's parent and so takes the tile's local x and y, unlike fly, which
   * needs world coordinates.
   */
  private sparkle(position: number, sound: string) {
    const { parent, x, y } = this.places[position];
    this.game.soundManager.palySound(sound);
    playOnce(parent!, 'spine/turntable_happy', { x, y });
  }

  // ---- One throw after the other

  onBtnContinuous() {
    if (this.continuousGetAward.value) this.stopContinuousGetAward();
    else this.continuousGetAward.value = true;
  }

  onBtnStopContinuous() {
    this.game.guiTipsManager.showTips('UITurntable_stopped');
    this.stopContinuousGetAward();
  }

  /**
   * Stops only what would follow; a throw already under way plays to its end, and spin then
   * returns false.
   */
  private stopContinuousGetAward() {
    this.continuousGetAward.value = false;
  }

  // ---- The other buttons

  onBtnGetFreeNumClick() {
    this.game.guiManager.pushPanelFrom(this, UITurntableGetFreeNum);
  }

  onBtnHelpClick() {
    this.game.guiManager.pushPanelFrom(this, UIHelpSpecial, '寻宝之旅');
  }
}

/**
 * Numbers the awards anew from 0, since equal keys in two lists would overwrite each other. Keys 1
 * and 2 joined with another key 1 give 0, 1 and 2.
 */
const joined = (...lists: Awards[]) => new Map(lists.flatMap((awards) => [...awards.values()]).entries());
