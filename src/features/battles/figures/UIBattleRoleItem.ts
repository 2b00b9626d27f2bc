import { EMBundleName } from '../../../app/EMBundleName';
import { MathUtil } from '../../../app/MathUtil';
import { instantiate, Node, type Point, type PrefabNode, Skeleton, stopTweens, tween } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { EMBattleTeamSide, type GDBattleCharacter } from '../../../generated/records';
import { EffectItem } from '../../../ui/effects/EffectItem';
import { View } from '../../../ui/View';
import { EMBattleType } from '../EMBattleType';
import { Enum_PlayerSpType, FighterFigure } from './FighterFigure';
import { FloatingText, REST_HEIGHT, wordEnding } from './FloatingText';
import { type BulletLook, UIBattleBulletItem } from './UIBattleBulletItem';

/** The stars of a stunned fighter turn so far below his hit-point bar. */
const UNDER_BAR = 14;
/** Where an attacker stands before this figure. */
const REACH = 120;
/** Half the field's width: from there fighters run in. */
const OUTSIDE = 500;
/** Seconds that the team game's fighters wait before they run in. */
const TURNTABLE_DELAY = 0.5;
/** Seconds in which what was lost of the hit points drains away behind the bar. */
const DRAIN = 0.35;

/** A fighter, whichever kind of fight he is in: his figure, his place, his hit points, his effects and shots. */
export class UIBattleRoleItem extends View.with({
  /** Holds the figure. */
  box_player: FighterFigure,
  se_battleAll: Skeleton,
  se_levelUp: Skeleton,
  se_buff: EffectItem,
  se_effect: EffectItem,
  /** Marks the player's own fighter. */
  playerIcon: Node,
  img_des: FloatingText,
  box_hp: Node,
  hpGreen: Node,
  hpLost: Node,
}) {
  // Set by the layout.
  bulltePrefab!: PrefabNode;
  /** Flight of a bullet, in ms. */
  bulletTime = 0;

  game!: GameApplication;
  type = EMBattleType.Boos;
  gDBattleCharacter!: GDBattleCharacter;

  starHp = 0;
  starHpWidth = 0;
  private _hp = 0;
  /** Its own place on the field. */
  starPos: Point = { x: 0, y: 0 };
  /** From where others strike it. */
  battlePos: Point = { x: 0, y: 0 };
  /** Where bullets hit it, and where its own begin. */
  shootHitPos: Point = { x: 0, y: 0 };
  isLeft = EMBattleTeamSide.Left;
  /** The playback is over: nothing that is still to come may act any more. */
  isPKOver = false;
  /** Counts the effects over it: only the latest hides them when it has ended. */
  private effects = 0;

  override onLayout() {
    super.onLayout();
    this.starHpWidth = this.hpGreen.width;
  }

  /** Ends the names of pictures with words in the player's language. */
  get languageStr() {
    return wordEnding(this.game);
  }

  /** Settles after that time, and never once the playback is over. */
  wait(ms: number): Promise<void> {
    return new Promise((resolve) => {
      this.scheduleOnce(() => {
        if (!this.isPKOver) resolve();
      }, ms / 1000);
    });
  }

  // ---- Who it is

  async setData(game: GameApplication, type: EMBattleType, character: GDBattleCharacter) {
    this.game = game;
    this.type = type;
    this.isPKOver = false;
    await this.box_player.dress(game, type, character);
    this.fitToFigure();
    this.initData(character);
    this.stand();
  }

  /** Unhurt, with a full bar. */
  initData(character: GDBattleCharacter) {
    this.gDBattleCharacter = character;
    this.hpGreen.width = this.hpLost.width = this.starHpWidth;
    this.starHp = character.hpMax;
    this.hp = character.hpMax;
    this.img_des.node.opacity = 0;
    this.se_effect.node.active = true;
    this.box_hp.active = true;
  }

  /** Another monster of the hunting game in the same place. */
  monsterInitData(character: GDBattleCharacter) {
    this.node.active = true;
    this.box_player.showHunted(character);
    this.fitToFigure();
    this.initData(character);
    this.stand();
  }

  /** Bar and effects go with the figure's height. */
  private fitToFigure() {
    const { barHeight, pet } = this.box_player;
    this.box_hp.y = barHeight;
    if (!pet) return;
    const lower = barHeight - (pet.posY / 2 + 20);
    this.box_hp.y = pet.posY / 2 + 10;
    this.se_buff.node.setPosition(0, 40 - lower);
    this.se_battleAll.node.setPosition(0, -lower);
    this.se_effect.node.setPosition(0, 40 - lower);
  }

  // ---- Where it stands

  setNodePosition(pos: Point, side: EMBattleTeamSide) {
    const isLeft = side === EMBattleTeamSide.Left;
    this.isLeft = side;
    this.node.setPosition(pos.x, pos.y);
    this.node.setScale(isLeft ? -1 : 1, 1);
    this.img_des.setMirrored(isLeft);
    this.battlePos = { x: pos.x + (isLeft ? REACH : -REACH), y: pos.y };
    const aim = this.box_player.pet ? this.se_effect.node.y : REST_HEIGHT;
    this.shootHitPos = { x: pos.x, y: pos.y + aim };
    this.starPos = { x: pos.x, y: pos.y };
  }

  /** Runs in from outside the field. */
  async starRunEntrance() {
    this.box_hp.active = true;
    this.run();
    this.node.x = this.isLeft === EMBattleTeamSide.Left ? -OUTSIDE : OUTSIDE;
    const delay = this.type === EMBattleType.Turntable ? TURNTABLE_DELAY : 0;
    const seconds = MathUtil.getRandom(50, 100) / 100;
    if (await tween(this.node).delay(delay).to(seconds, this.starPos, 'sineOut').start()) this.stand();
  }

  /** Gives way by so many units for some seconds: to a blow, or before it. */
  protected giveWay(units: number, seconds: number) {
    const { node } = this.box_player;
    stopTweens(node);
    tween(node).to(0.06, { x: units }, 'quadOut').delay(seconds).to(0.16, { x: 0 }, 'quadInOut').start();
  }

  /** A blow throws it back a little. */
  protected recoil() {
    this.giveWay(18, 0.04);
  }

  /** Steps out of a blow's way, and back again. */
  dodge() {
    this.playSound('battle_swing');
    this.img_des.show(this.game, `se_txt_dodge${this.languageStr}`);
    this.giveWay(46, 0.14);
  }

  /** Jumps for joy. */
  cheer() {
    tween(this.box_player.node).to(0.16, { y: 30 }, 'quadOut').to(0.16, { y: 0 }, 'quadIn').repeat(2).start();
  }

  stand() {
    this.box_player.stand();
  }

  run() {
    this.box_player.loop(Enum_PlayerSpType.run);
  }

  // ---- Hit points

  get hp() {
    return this._hp;
  }

  set hp(value: number) {
    this._hp = Math.max(0, Math.min(value, this.starHp));
    this.hpGreen.width = this.starHp > 0 ? (this._hp / this.starHp) * this.starHpWidth : 0;
    stopTweens(this.hpLost);
    if (this.hpLost.width <= this.hpGreen.width) this.hpLost.width = this.hpGreen.width;
    else tween(this.hpLost).delay(0.15).to(DRAIN, { width: this.hpGreen.width }, 'quadIn').start();
  }

  // ---- Effects

  /** Shines, and then calls back. */
  async upgrade(callback: () => void) {
    this.se_levelUp.node.active = true;
    await this.se_levelUp.play('come');
    if (!this.isValid) return;
    this.se_levelUp.node.active = false;
    callback();
  }

  /** An effect over the whole fighter, once. */
  async playBattleAllType(name: string, callback: (() => void) | null = null) {
    const effect = ++this.effects;
    this.se_battleAll.node.active = true;
    await this.se_battleAll.play(name);
    if (!this.isValid) return;
    callback?.();
    if (effect === this.effects) this.se_battleAll.node.active = false;
  }

  /** Stars over the head; the effect's place may be anywhere on the figure. */
  showStars(place: EffectItem, animation: 'stand' | 'gone', completeCallback?: () => void) {
    const head = this.node.toWorld(0, this.box_hp.y - UNDER_BAR);
    place.spine!.node.y = place.node.toLocal(head.x, head.y).y;
    place.node.active = true;
    const loop = animation === 'stand';
    place.setDataByEffectName(this.game, 'se_stun', animation, loop, true, { completeCallback });
  }

  /** What is left of the fallen rises from the ground. */
  protected showGhost(place: EffectItem) {
    place.spine!.node.y = 0;
    place.node.active = true;
    place.setDataByEffectName(this.game, 'se_ghost', 'come1', false, true);
  }

  playSound(name: string) {
    this.game.soundManager.palySound(name);
  }

  // ---- Shots

  /** What it shoots; none: it fights from close by. */
  getBullteConf(): BulletLook | null {
    const effect = this.box_player.pet?.battleName;
    return effect ? { effect, bundle: EMBundleName.Pet } : null;
  }

  /** Whether it fights from where it stands. */
  isShootAttack() {
    return this.getBullteConf() !== null;
  }

  /** One bullet; settles when it has landed. */
  shootBullet(pos: Point, showInfo = this.getBullteConf()): Promise<true> {
    // Into the field, which isn't mirrored.
    const field = this.node.parent!;
    const node = field.addChild(instantiate(this.bulltePrefab));
    const muzzle = field.toWorld(this.shootHitPos.x, this.shootHitPos.y);
    const forward = (this.isLeft === EMBattleTeamSide.Left ? 1 : -1) * (node.width / 2);
    this.playSound('battle_shoot');
    return new Promise((resolve) => {
      node.getComponent(UIBattleBulletItem)!.data = {
        game: this.game,
        from: { x: muzzle.x + forward, y: muzzle.y },
        to: field.toWorld(pos.x, pos.y),
        time: this.bulletTime,
        autoMove: true,
        autoDestroy: true,
        showInfo,
        finishCallBack: () => resolve(true),
      };
    });
  }
}
