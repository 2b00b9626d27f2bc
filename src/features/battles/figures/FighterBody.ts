import { MathUtil } from '../../../app/MathUtil';
import { instantiate, Node, type Point, type PrefabNode, Skeleton, stopTweens, tween } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { EMBattleTeamSide } from '../../../generated/records';
import { EffectItem } from '../../../ui/effects/EffectItem';
import { View } from '../../../ui/View';
import { FloatingText, wordEnding } from './FloatingText';
import { type BulletLook, UIBattleBulletItem } from './UIBattleBulletItem';

/** What every figure can do. */
export enum Enum_PlayerSpType {
  stand = 'stand',
  run = 'run',
  attack = 'attack',
  critical = 'critical',
  hurt = 'hurt',
  die = 'die',
}

/** The stars of a stunned fighter turn so far below his hit-point bar. */
const UNDER_BAR = 14;
/** Where an attacker stands before this figure. */
const REACH = 120;
/** Half the field's width: from there fighters run in. */
const OUTSIDE = 500;
/** Seconds in which what was lost of the hit points drains away behind the bar. */
const DRAIN = 0.35;

/** The body of a fighter, whoever he is: where it stands, how it moves, its hit points, its effects and shots. */
export class FighterBody extends View.with({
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
  /** Holds the figure proper. */
  box_player: Node,
}) {
  // Set by the layout.
  bulltePrefab!: PrefabNode;
  /** Flight of a bullet, in ms. */
  bulletTime = 0;

  game!: GameApplication;
  /** The figure proper. */
  sp_player: Skeleton | null = null;
  /** What its skeleton calls standing. */
  protected standing: string = Enum_PlayerSpType.stand;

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
  /** Counts what it was told to do: only the latest goes on when it has ended. */
  private acts = 0;
  /** Counts the effects over it in the same way. */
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
  protected wait(ms: number): Promise<void> {
    return new Promise((resolve) => {
      this.scheduleOnce(() => {
        if (!this.isPKOver) resolve();
      }, ms / 1000);
    });
  }

  // ---- Where it stands

  setNodePosition(pos: Point, side: EMBattleTeamSide) {
    const isLeft = side === EMBattleTeamSide.Left;
    this.isLeft = side;
    this.node.setPosition(pos.x, pos.y);
    this.node.setScale(isLeft ? -1 : 1, 1);
    this.img_des.setMirrored(isLeft);
    this.battlePos = { x: pos.x + (isLeft ? REACH : -REACH), y: pos.y };
    this.shootHitPos = { x: pos.x, y: pos.y + this.img_des.node.y };
    this.starPos = { x: pos.x, y: pos.y };
  }

  /** Runs in from outside the field. */
  async starRunEntrance(delay = 0) {
    this.box_hp.active = true;
    this.run();
    this.node.x = this.isLeft === EMBattleTeamSide.Left ? -OUTSIDE : OUTSIDE;
    const seconds = MathUtil.getRandom(50, 100) / 100;
    if (await tween(this.node).delay(delay).to(seconds, this.starPos, 'sineOut').start()) this.stand();
  }

  /** Gives way by so many units for some seconds: to a blow, or before it. */
  protected giveWay(units: number, seconds: number) {
    stopTweens(this.box_player);
    tween(this.box_player).to(0.06, { x: units }, 'quadOut').delay(seconds).to(0.16, { x: 0 }, 'quadInOut').start();
  }

  /** A blow throws it back a little. */
  protected recoil() {
    this.giveWay(18, 0.04);
  }

  /** Jumps for joy. */
  cheer() {
    tween(this.box_player).to(0.16, { y: 30 }, 'quadOut').to(0.16, { y: 0 }, 'quadIn').repeat(2).start();
  }

  // ---- How it moves

  stand() {
    this.loop(Enum_PlayerSpType.stand);
  }

  run() {
    this.loop(Enum_PlayerSpType.run);
  }

  protected loop(name: string) {
    this.acts += 1;
    if (!this.sp_player) return;
    this.sp_player.onEvent = null;
    this.sp_player.play(name === Enum_PlayerSpType.stand ? this.standing : name, true);
  }

  /**
   * Plays a motion once and then does what follows, unless it was told something else meanwhile.
   * Settles when the motion is over, for whatever reason, also when there is none; but never when the figure has gone.
   */
  protected async act(name: string, follow: () => void, onEvent: ((name: string) => void) | null = null) {
    const act = ++this.acts;
    const { sp_player } = this;
    if (sp_player) {
      const played = sp_player.play(name);
      sp_player.onEvent = onEvent;
      await played;
    }
    if (!this.isValid) await new Promise(() => {});
    if (act !== this.acts) return;
    if (sp_player) sp_player.onEvent = null;
    follow();
  }

  /** Holds the motion up for so many seconds. */
  pause(seconds: number) {
    const { sp_player } = this;
    if (!sp_player) return;
    sp_player.timeScale = 0;
    this.scheduleOnce(() => {
      sp_player.timeScale = 1;
    }, seconds);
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
  protected showStars(place: EffectItem, animation: 'stand' | 'gone', completeCallback?: () => void) {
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

  protected playSound(name: string) {
    this.game.soundManager.palySound(name);
  }

  // ---- Shots

  /** One bullet; settles when it has landed. */
  protected shoot(pos: Point, showInfo: BulletLook | null): Promise<true> {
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
