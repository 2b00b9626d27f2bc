import { StringUtil } from '../../app/StringUtil';
import { TimeUtil } from '../../app/TimeUtil';
import { UIText } from '../../app/UIText';
import { Button, Label, Node, reportError, stopTweens, tween } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import {
  EMBattleTeamSide,
  type GDBattleCharacter,
  type GDBattleReport,
  type GDHunter,
  type RespHunterAttack,
} from '../../generated/records';
import { holdButton } from '../../ui/helpers/presses';
import { send } from '../../ui/helpers/send';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { EMBattleType } from '../battles/EMBattleType';
import { FirstKindFighter } from '../battles/figures/FirstKindFighter';
import { playAction } from '../battles/figures/playAction';
import { TreasureBox } from '../boxes/TreasureBox';
import { EndlessGround, WALKING_SPEED } from './EndlessGround';
import { HuntingPanel } from './HuntingPanel';
import { UIHuntingGameEquipAndPro } from './UIHuntingGameEquipAndPro';
import { UIHuntingGameGaiLv } from './UIHuntingGameGaiLv';
import { UIHuntingHelpCard } from './UIHuntingHelpCard';
import { UIHuntingShowEquip } from './UIHuntingShowEquip';
import { UIHuntingTarget } from './UIHuntingTarget';
import { UIHuntingTeamInfo } from './UIHuntingTeamInfo';

const { Left, Right } = EMBattleTeamSide;

/** How far from the middle each fighter stands, and where the prey comes from. */
const STAND = 200;
const OUTSIDE = 600;
/** Waits in ms. */
const BEFORE_COUNTDOWN = 500;
const BEFORE_FIRST = 200;
const BETWEEN = 500;
const AFTER_LAST = 1350;
/** Steps of the countdown when the hunter may attack at once. */
const COUNTDOWN = 3;
/** From the lid's opening until the piece is shown. */
const LOOK_TIME = 720;
const HALF = 127.5;

/**
 * The woods. The hunter walks, meets his prey and fights, stage after stage; the server decides each fight. After a lost
 * one he waits for the player. Below are his gear and the box that it comes from.
 */
export class UIHuntingGame extends HuntingPanel.with({
  grounds: [EndlessGround],
  box_roleParent: Node,
  /** Whoever acts stands before the other. */
  box_attackRoleePerson: Node,
  /** Dims the woods. */
  failMask: Node,
  lab_level: Label,
  lab_bout: Label,
  lab_huntingScore: Label,
  box_cd: Node,
  lab_cd: Label,
  /** After the countdown, until the first prey comes. */
  box_dec: Node,
  btn_Attack: Button,
  img_all: Node,
  objHuntTargetBosDesc: Node,
  labHuntTargetBosDesc: Label,
  btnTargetRed: Node,
  btnHelpCardRed: Node,
  UIHuntingGameEquipAndPro,
  UIHuntingGameGaiLv,
  btnOpenBox: Button,
  treasure: TreasureBox,
}) {
  override depth = IPanelDepth.PanelOne;
  /** The player's hunter. Null for whoever is in no hunt. */
  dgHunter: GDHunter | null = null;
  /** A fight is asked for or played. */
  isAttack = false;
  /** An attack that was due while the connection was lost. */
  private missed: { first: boolean } | null = null;
  isOver = false;
  /** The box moves; what lies in it shows when the player has decided about it. */
  private isBoxAtWork = false;
  /** Both are kept for all fights. */
  palyerObj: FirstKindFighter | null = null;
  monsterObj: FirstKindFighter | null = null;

  override onShow(game: GameApplication) {
    const { huntingManager } = game;
    const { scope } = this;
    this.dgHunter = huntingManager.getGDHunter();
    this.UIHuntingGameEquipAndPro.updateItem(game, 0);
    this.UIHuntingGameGaiLv.updateItem(game, 0);
    scope.bind(this.btnHelpCardRed, 'active', () => huntingManager.showHelpCardRed());
    scope.bind(this.btnTargetRed, 'active', () => huntingManager.showTargetRed());
    scope.bind(this.objHuntTargetBosDesc, 'active', () => huntingManager.getHuntTargetBossDesc() !== '');
    scope.bind(this.labHuntTargetBosDesc, 'string', () => huntingManager.getHuntTargetBossDesc());
    scope.bind(this.lab_huntingScore, 'string', () => {
      return `${UIText['UIHuntingGame_text_score:']}+${this.dgHunter?.scoreSpeed ?? 0}/${TimeUtil.inSeconds(5)}`;
    });
    scope.listen(game.rootModel, 'reconnect', () => this.offLine());
    this.watchBox();
    if (!this.dgHunter) return;
    this.lab_level.string = StringUtil.stringFormat(UIText.dijiguan, this.dgHunter.progress + 1);
    this.begin();
  }

  override onHide() {
    this.isOver = true;
    for (const figure of [this.palyerObj, this.monsterObj]) if (figure) figure.isPKOver = true;
  }

  // What waits for these ends with the screen: they never settle once it is closed.

  private async until<T>(work: Promise<T>): Promise<T> {
    const result = await work;
    if (this.isOver || !this.isValid) await new Promise(() => {});
    return result;
  }

  private wait(ms: number) {
    return this.until(new Promise<void>((resolve) => this.scheduleOnce(() => resolve(), ms / 1000)));
  }

  /** Milliseconds until the hunter may attack again. */
  private get untilAttack() {
    return this.dgHunter!.nextAttackAt - this.game.timerManager.timestamps.frame;
  }

  /** Also when the clock leaps, or the phone sleeps meanwhile. */
  private async attackTime() {
    while (this.untilAttack > 0) await this.wait(Math.min(this.untilAttack, 1000));
  }

  // ---- The way into the woods

  private async begin() {
    this.lab_bout.string = UIText.UIHunting_text_find;
    await this.wait(BEFORE_COUNTDOWN);
    await this.countDown(this.untilAttack > 0 ? Math.ceil(this.untilAttack / 1000) : COUNTDOWN);
    this.box_cd.active = false;
    this.box_dec.active = true;
    tween(this.failMask).to(0.1, { opacity: 0 }).start();
    this.walk(true);
    await this.attackTime();
    this.starAttackMonster(true);
  }

  private async countDown(steps: number) {
    const { node } = this.lab_cd;
    this.box_cd.active = true;
    for (let left = steps; left > 0; left--) {
      this.lab_cd.string = String(left);
      node.opacity = 255;
      node.setScale(0);
      const pop = tween(node).delay(0.2).to(0.1, { scale: 1.3 }).to(0.1, { scale: 1 });
      await this.until(pop.delay(0.4).to(0.4, { opacity: 0 }).start());
    }
  }

  // ---- A fight

  /** `first`: since the player has come. */
  private async starAttackMonster(first: boolean) {
    const { rootModel, staticConfig } = this.game;
    if (this.isAttack) return;
    this.missed = rootModel.isInGame ? null : { first };
    if (this.missed) return;
    if (this.dgHunter!.progress >= staticConfig.HunterStageConfigList.length) {
      this.showAllCleared();
      return;
    }
    this.isAttack = true;
    // Who comes back to the woods while his attack is on its way sees that one.
    const answer = await this.until(send(async () => ({ response: await this.dgHunter!.requestAttack(first) })));
    if (!answer) {
      this.onBtnClosedClick();
      return;
    }
    const { response } = answer;
    this.box_dec.active = false;
    this.lab_level.string = StringUtil.stringFormat(UIText.dijiguan, response.progress);
    const { awards, report } = response;
    // Also when it can't be shown, the hunt goes on.
    if (report) await this.until(this.play(report).catch(reportError));
    const isWon = report?.winner === Left;
    if (isWon) {
      this.showAwards(awards);
      await this.goOn();
    } else await this.attackFail();
    this.isAttack = false;
    if (isWon) this.starAttackMonster(false);
  }

  /** The connection is back. An attack that is under way knows by itself what has become of it. */
  private offLine() {
    if (this.missed) this.starAttackMonster(this.missed.first);
  }

  private async play(report: GDBattleReport) {
    const fighters = new Map<string, FirstKindFighter>();
    await this.addFighter(report, Left, fighters);
    await this.addFighter(report, Right, fighters);
    await this.approach();
    const actions = [...report.actions].sort(([a], [b]) => a - b).map(([, action]) => action);
    for (const [index, action] of actions.entries()) {
      if (index > 0) await this.wait(BETWEEN);
      const source = fighters.get(action.source);
      this.lab_bout.string = StringUtil.stringFormat(UIText.UIHuntingGame_text_huihe, index + 1);
      source?.node.setParent(this.box_attackRoleePerson);
      await this.until(playAction(action, source, fighters.get(action.target)));
      source?.node.setParent(this.box_roleParent);
    }
  }

  /** They fly from where the prey has stood. */
  private showAwards(awards: RespHunterAttack['awards']) {
    const { propInit, soundManager } = this.game;
    const { x, y } = (this.monsterObj?.node ?? this.box_roleParent).toWorld();
    soundManager.palySound('hunting_won');
    propInit.showTurntableReward(x, y, awards);
  }

  private async addFighter(report: GDBattleReport, side: EMBattleTeamSide, fighters: Map<string, FirstKindFighter>) {
    const character = report.characters.get(report.teams.get(side)?.characters.get(0) ?? '');
    if (!character) return;
    const isHunter = side === Left;
    const known = isHunter ? this.palyerObj : this.monsterObj;
    const figure = known ?? (await this.until(this.makeFighter(character)));
    if (known && isHunter) known.initData(character);
    else if (known) known.monsterInitData(character);
    if (isHunter) this.palyerObj = figure;
    else this.monsterObj = figure;
    figure.setNodePosition({ x: isHunter ? -STAND : OUTSIDE, y: 0 }, side);
    fighters.set(character.id, figure);
  }

  private async makeFighter(character: GDBattleCharacter) {
    const { game, box_roleParent } = this;
    const { itemIconTemplateManager } = game;
    const figure = await itemIconTemplateManager.addView(FirstKindFighter, FirstKindFighter.prefabUrl, box_roleParent);
    // Until it is dressed it waits outside.
    figure.node.x = 2 * OUTSIDE;
    await figure.setData(game, EMBattleType.Hunting, character);
    return figure;
  }

  /** The hunter walks on until his prey stands before him. */
  private async approach() {
    const { monsterObj } = this;
    this.walk(true);
    if (monsterObj) {
      const way = OUTSIDE - STAND;
      await this.until(
        tween(monsterObj.node)
          .to(way / WALKING_SPEED, { x: STAND })
          .start(),
      );
      monsterObj.setNodePosition({ x: STAND, y: 0 }, Right);
    }
    this.walk(false);
    await this.wait(BEFORE_FIRST);
  }

  private walk(isWalking: boolean) {
    for (const ground of this.grounds) ground.isMoving = isWalking;
    if (isWalking) this.palyerObj?.run();
    else this.palyerObj?.stand();
  }

  /** Nobody is there but the hunter, who walks on. */
  private search() {
    this.lab_bout.string = UIText.UIHunting_text_find;
    if (this.monsterObj) this.monsterObj.node.active = false;
    this.walk(true);
  }

  // ---- After a fight

  private async goOn() {
    if (this.untilAttack <= 0) await this.wait(AFTER_LAST);
    else await this.wait(BETWEEN);
    this.search();
    await this.attackTime();
  }

  /** The woods grow dark, until the player wants to try again. */
  private async attackFail() {
    await this.wait(AFTER_LAST);
    await this.until(tween(this.failMask).to(0.3, { opacity: 255 }).delay(0.1).start());
    this.search();
    await this.until(tween(this.failMask).to(0.1, { opacity: HALF }).start());
    this.btn_Attack.node.active = true;
  }

  /** The hunter is on his way again; he meets the next prey when he may. */
  async onBtnAttackClick() {
    this.btn_Attack.node.active = false;
    stopTweens(this.failMask);
    this.failMask.opacity = 0;
    await this.attackTime();
    this.starAttackMonster(false);
  }

  private showAllCleared() {
    this.walk(false);
    this.box_dec.active = false;
    this.img_all.active = true;
    this.failMask.opacity = HALF;
    this.lab_bout.string = '';
    for (const figure of [this.palyerObj, this.monsterObj]) figure?.node.destroy();
    this.palyerObj = this.monsterObj = null;
  }

  // ---- The box

  /** A piece that waits lies on it. */
  private watchBox() {
    const { huntingManager } = this.game;
    this.scope.watch(
      () => huntingManager.getTempEquip(),
      () => {
        if (!this.isBoxAtWork) this.restBox();
      },
      { immediate: true },
    );
    if (huntingManager.getTempEquip()) this.showPiece();
  }

  private restBox() {
    const piece = this.game.huntingManager.getTempEquip();
    if (piece) this.treasure.show(piece);
    else this.treasure.rest();
  }

  onBtnBoxClick() {
    const { guideManager, huntingManager } = this.game;
    if (!this.dgHunter) return;
    guideManager.handActiveFalse(false);
    return holdButton(async () => {
      if (!huntingManager.getTempEquip()) await this.openBox(this.dgHunter!);
      await this.showPiece();
    });
  }

  private async openBox(hunter: GDHunter) {
    const { huntingManager, soundManager, staticConfig } = this.game;
    const { treasure } = this;
    this.isBoxAtWork = true;
    treasure.wait();
    const response = await this.until(send(() => hunter.requestOpenBox()));
    const piece = huntingManager.getTempEquip();
    if (!response || !piece) return;
    soundManager.palySound(staticConfig.SoundConfig.grid_lockOpen);
    await this.until(treasure.open(piece));
    soundManager.palySound(staticConfig.SoundConfig.grid_chestOpen);
    await this.wait(LOOK_TIME);
  }

  /** The player decides about the piece that waits, if there is one. */
  private async showPiece() {
    const { guiManager, huntingManager } = this.game;
    const item = huntingManager.getTempEquip();
    this.isBoxAtWork = true;
    const panel = item && (await guiManager.pushPanelFrom(this, UIHuntingShowEquip, { item }));
    if (panel) await this.until(panel.closed.promise);
    this.isBoxAtWork = false;
    this.restBox();
  }

  // ---- Buttons

  onBtnTargetClick() {
    this.game.guiManager.pushPanelFrom(this, UIHuntingTarget);
  }

  onBtnTeamClick() {
    this.game.guiManager.pushPanelFrom(this, UIHuntingTeamInfo, { bool: true });
  }

  onBtnHelpCardClick() {
    this.game.guiManager.pushPanelFrom(this, UIHuntingHelpCard);
  }
}
