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
import { sameAnswer } from '../../net/AskedAlready';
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

/** What the hunter does. */
type HuntState =
  /** The player has just come. */
  | 'arriving'
  /** He walks on, and attacks as soon as he may. */
  | 'searching'
  /** A fight is asked for or played. */
  | 'fighting'
  /** He has lost, and waits for the player. */
  | 'beaten'
  /** Nobody is left to hunt. */
  | 'cleared';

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
  private state: HuntState = 'arriving';
  /** The box moves, and taps on it do nothing; what lies in it shows when the player has decided about it. */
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
    this.watchBox();
    this.lab_level.string = '';
    if (this.dgHunter) this.arrive();
  }

  override onHide() {
    for (const figure of [this.palyerObj, this.monsterObj]) if (figure) figure.isPKOver = true;
  }

  /** What waits for it ends with the screen, and rests while that is hidden. */
  private wait(ms: number) {
    return new Promise<void>((resolve) => this.scheduleOnce(() => resolve(), ms / 1000));
  }

  /** Milliseconds until the hunter may attack again. */
  private get untilAttack() {
    return this.dgHunter!.nextAttackAt - this.game.timerManager.timestamps.frame;
  }

  // ---- The way into the woods

  private async arrive() {
    this.lab_bout.string = UIText.UIHunting_text_find;
    await this.wait(BEFORE_COUNTDOWN);
    await this.countDown(this.untilAttack > 0 ? Math.ceil(this.untilAttack / 1000) : COUNTDOWN);
    this.box_cd.active = false;
    this.box_dec.active = true;
    tween(this.failMask).to(0.1, { opacity: 0 }).start();
    this.walk(true);
    this.hunt();
  }

  private async countDown(steps: number) {
    const { node } = this.lab_cd;
    this.box_cd.active = true;
    for (let left = steps; left > 0; left--) {
      this.lab_cd.string = String(left);
      node.opacity = 255;
      node.setScale(0);
      const pop = tween(node).delay(0.2).to(0.1, { scale: 1.3 }).to(0.1, { scale: 1 });
      pop.delay(0.4).to(0.4, { opacity: 0 }).start();
      await this.wait(1200);
    }
  }

  // ---- A fight

  /** One fight after the other, until he loses one or nobody is left. */
  private async hunt() {
    const { HunterStageConfigList: stages } = this.game.staticConfig;
    while (this.state === 'arriving' || this.state === 'searching') {
      await this.attackTime();
      if (this.dgHunter!.progress < stages.length) await this.fight();
      else this.showAllCleared();
    }
  }

  /** Also when the clock leaps, the phone sleeps meanwhile, or the connection is lost. */
  private async attackTime() {
    while (this.untilAttack > 0 || !this.game.rootModel.isInGame) {
      await this.wait(this.untilAttack > 0 ? Math.min(this.untilAttack, 1000) : 1000);
    }
  }

  private async fight() {
    const isFirst = this.state === 'arriving';
    this.state = 'fighting';
    // Who comes back to the woods while his attack is on its way sees that one.
    const response = await send(() => this.dgHunter!.requestAttack(isFirst).catch(sameAnswer));
    if (!this.isValid) return;
    if (!response) {
      this.onBtnClosedClick();
      return;
    }
    const { awards, progress, report } = response;
    this.box_dec.active = false;
    this.lab_level.string = StringUtil.stringFormat(UIText.dijiguan, progress);
    // Also when it can't be shown, the hunt goes on.
    if (report) await this.play(report).catch((error) => this.isValid && reportError(error));
    if (!this.isValid) return;
    if (report?.winner === Left) {
      this.showAwards(awards);
      await this.goOn();
    } else await this.attackFail();
  }

  private async play(report: GDBattleReport) {
    const fighters = new Map<string, FirstKindFighter>();
    for (const side of [Left, Right]) {
      const character = report.characters.get(report.teams.get(side)?.characters.get(0) ?? '');
      if (!character) continue;
      const figure = await this.getFighter(character, side);
      if (!this.isValid) return;
      figure.setNodePosition({ x: side === Left ? -STAND : OUTSIDE, y: 0 }, side);
      fighters.set(character.id, figure);
    }
    await this.approach();
    const actions = [...report.actions].sort(([a], [b]) => a - b).map(([, action]) => action);
    for (const [index, action] of actions.entries()) {
      if (index > 0) await this.wait(BETWEEN);
      const source = fighters.get(action.source);
      this.lab_bout.string = StringUtil.stringFormat(UIText.UIHuntingGame_text_huihe, index + 1);
      source?.node.setParent(this.box_attackRoleePerson);
      await playAction(action, source, fighters.get(action.target));
      if (!this.isValid) return;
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

  private async getFighter(character: GDBattleCharacter, side: EMBattleTeamSide) {
    if (side === Left) {
      this.palyerObj?.initData(character);
      return (this.palyerObj ??= await this.makeFighter(character));
    }
    this.monsterObj?.monsterInitData(character);
    return (this.monsterObj ??= await this.makeFighter(character));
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
      const seconds = (OUTSIDE - STAND) / WALKING_SPEED;
      tween(monsterObj.node).to(seconds, { x: STAND }).start();
      await this.wait(1000 * seconds);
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
    this.search();
    await this.attackTime();
    this.lab_level.string = StringUtil.stringFormat(UIText.dijiguan, this.dgHunter!.progress);
    this.state = 'searching';
  }

  /** The woods grow dark, until the player wants to try again. */
  private async attackFail() {
    await this.wait(AFTER_LAST);
    tween(this.failMask).to(0.3, { opacity: 255 }).start();
    await this.wait(400);
    this.search();
    tween(this.failMask).to(0.1, { opacity: HALF }).start();
    await this.wait(100);
    this.btn_Attack.node.active = true;
    this.state = 'beaten';
  }

  /** The hunter is on his way again; he meets the next prey when he may. */
  onBtnAttackClick() {
    this.btn_Attack.node.active = false;
    stopTweens(this.failMask);
    this.failMask.opacity = 0;
    this.state = 'searching';
    this.hunt();
  }

  private showAllCleared() {
    this.state = 'cleared';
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
    this.scope.follow(
      () => huntingManager.getTempEquip(),
      () => {
        if (!this.isBoxAtWork) this.restBox();
      },
    );
    if (huntingManager.getTempEquip()) this.showPiece();
  }

  private restBox() {
    const piece = this.game.huntingManager.getTempEquip();
    if (piece) this.treasure.show(piece);
    else this.treasure.rest();
  }

  async onBtnBoxClick() {
    const { guideManager, huntingManager } = this.game;
    if (!this.dgHunter || this.isBoxAtWork) return;
    guideManager.handActiveFalse(false);
    if (!huntingManager.getTempEquip()) await this.openBox(this.dgHunter);
    if (this.isValid) await this.showPiece();
  }

  private async openBox(hunter: GDHunter) {
    const { huntingManager, soundManager, staticConfig } = this.game;
    const { treasure } = this;
    this.isBoxAtWork = true;
    treasure.wait();
    const response = await send(() => hunter.requestOpenBox());
    const piece = huntingManager.getTempEquip();
    if (!response || !piece || !this.isValid) return;
    soundManager.palySound(staticConfig.SoundConfig.grid_lockOpen);
    await treasure.open(piece);
    if (!this.isValid) return;
    soundManager.palySound(staticConfig.SoundConfig.grid_chestOpen);
    await this.game.delay(LOOK_TIME);
  }

  /** The player decides about the piece that waits, if there is one. */
  private async showPiece() {
    const { guiManager, huntingManager } = this.game;
    const item = huntingManager.getTempEquip();
    this.isBoxAtWork = true;
    const panel = item && (await guiManager.pushPanelFrom(this, UIHuntingShowEquip, { item }));
    if (panel) await panel.closed.promise;
    if (!this.isValid) return;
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
