import { type Point, tween } from '../../../engine';
import type { GDBattleActionDamageHeal } from '../../../generated/records';
import { EMBattleType } from '../EMBattleType';
import { BuffedFighter } from './BuffedFighter';
import { Enum_PlayerSpType } from './FighterBody';
import type { BulletLook } from './UIBattleBulletItem';

const SHOT = ['fire', 'frie'];

const MOVE_SECONDS = 0.1;
/** Seconds before a fighter goes home from where it struck. */
const LINGER = 0.2;
/** The team game's fighters wait a little before they run in. */
const TURNTABLE_DELAY = 0.5;

/** Waits in ms. */
const AFTER_MOVE = 50;
const AFTER_RETURN = 500;
const SAME_TARGET = 500;
const FRONT_EFFECT = 700;
const GHOST_DELAY = 350;
const AFTER_GHOST = 100;
const AFTER_FALL = 300;

/** A fighter on the field. What follows here it does in fights that are told as a script of small steps. */
export class UIBattleRoleItem extends BuffedFighter {
  /** It stands at its own place. */
  isTrueStopStarPos = true;

  // ---- Moving

  newStarRunEntrance() {
    return this.starRunEntrance(this.type === EMBattleType.Turntable ? TURNTABLE_DELAY : 0);
  }

  /** Runs to where it can strike; who shoots stays. */
  async newStarMovePos(point: Point) {
    if (!this.isShootAttack()) {
      this.isTrueStopStarPos = false;
      await tween(this.node).to(MOVE_SECONDS, { x: point.x, y: point.y }, 'quadIn').start();
      this.stand();
    }
    await this.wait(AFTER_MOVE);
  }

  /** Goes home. */
  async newEesetPos() {
    if (!this.isDie) {
      await tween(this.node).delay(LINGER).to(MOVE_SECONDS, this.starPos, 'quadOut').start();
      this.isTrueStopStarPos = true;
      if (!this.isDie) this.loop(this.actionEffect);
    }
    await this.wait(AFTER_RETURN);
  }

  // ---- Striking

  /**
   * Settles when the blow or the bullet has landed, and also when the motion can't bring it about. With
   * `isShootAttackBack` it throws back at a shooter what he shoots.
   */
  async newAttack(
    record: GDBattleActionDamageHeal,
    target: UIBattleRoleItem,
    isShootAttackBack: boolean,
    isEffect: boolean,
  ) {
    if (this.isDie) return;
    const motion = record.isCrit || isEffect ? Enum_PlayerSpType.critical : Enum_PlayerSpType.attack;
    const isShot = this.newIsShootAttack();
    await this.beat(motion, isShot ? SHOT : ['hit']);
    if (isShot) await this.newShootBullet(target.shootHitPos, null);
    else if (isShootAttackBack) await this.newShootBullet(target.shootHitPos, target.newGetBullteConf());
  }

  /** A bullet for each target; settles when all have landed. */
  async continuousAttackMultiTarget(targets: ReadonlyMap<unknown, UIBattleRoleItem>) {
    if (this.isDie) return;
    await this.beat(Enum_PlayerSpType.critical, SHOT);
    await Promise.all([...targets.values()].map(({ shootHitPos }) => this.newShootBullet(shootHitPos, null)));
  }

  /** Plays a motion once. Settles at the first of these events, or when the motion is over without one. */
  beat(motion: string, events: readonly string[]): Promise<void> {
    this.playSound('battle_swing');
    return new Promise((resolve) => {
      const onEvent = (event: string) => {
        if (events.includes(event)) resolve();
      };
      this.act(motion, () => this.loop(this.actionEffect), onEvent).then(resolve);
    });
  }

  newShootBullet(point: Point, look: BulletLook | null) {
    return this.shoot(point, look ?? this.newGetBullteConf());
  }

  newGetBullteConf() {
    return this.getBullteConf();
  }

  newIsShootAttack() {
    return this.isShootAttack();
  }

  newGetPetConf() {
    return this.getPetConf();
  }

  // ---- Being struck

  /** Shows one hit or heal. Settles later when more of the same attack is to come on this fighter. */
  async neShowDamageHealInfo(
    record: GDBattleActionDamageHeal,
    istruePKFrontEffect: boolean,
    sameDamageTarget: boolean,
  ) {
    const change = record.newHp - this.hp;
    if (record.isHeal) this.newHeal(change, istruePKFrontEffect);
    else if (record.isDodge) this.newDodge();
    else if (record.isViolence) this.newViolence(change);
    else if (record.isCrit) this.newCrit(change);
    else {
      this.playSound('battle_hit');
      this.playBattleAllType('hit1');
      this.newPlayDesEffect('damage', record.damageValue);
      this.newHurt();
    }
    this.hp = record.newHp;
    if (sameDamageTarget) await this.wait(SAME_TARGET);
    else if (istruePKFrontEffect) await this.wait(FRONT_EFFECT);
  }

  newPlayDesEffect(name: string, value: number) {
    const { game, img_des } = this;
    const mark = `se_txt_criticalmark${this.languageStr}`;
    if (name === 'crit') img_des.show(game, mark, img_des.lab_critical, `${value}`);
    else if (name === 'violence') img_des.show(game, mark, img_des.lab_violence, `${value}`);
    else if (name === 'heal' || name === 'effectHp') img_des.show(game, '', img_des.lab_bloodreturn, `+${value}`);
    else if (name === 'damage') img_des.show(game, '', img_des.lab_loseblood, `-${value}`);
    else img_des.show(game, name);
  }

  newHeal(amount: number, _isFront: boolean) {
    if (amount <= 0) return;
    this.playSound('battle_heal');
    this.playBattleAllType('gush');
    this.newPlayDesEffect('heal', amount);
  }

  newHurt() {
    if (this.isDie) return;
    this.recoil();
    this.act(Enum_PlayerSpType.hurt, () => {
      if (!this.isDie) this.loop(this.actionEffect);
    });
  }

  /** Steps back and forth again. */
  newDodge() {
    this.playSound('battle_swing');
    this.newPlayDesEffect(`se_txt_dodge${this.languageStr}`, 0);
    this.giveWay(46, 0.14);
  }

  newViolence(change: number) {
    this.newHeavyHit('violence', change);
  }

  newCrit(change: number) {
    this.newHeavyHit('crit', change);
  }

  private newHeavyHit(name: 'violence' | 'crit', change: number) {
    this.playSound('battle_crit');
    this.playBattleAllType('hit1');
    this.newPlayDesEffect(name, change);
    this.newHurt();
  }

  // ---- Death and after

  async newDie() {
    this.isDie = true;
    this.clearBuffs();
    const { isMonster, isPet } = this.gDBattleCharacter;
    this.se_effect.node.active = false;
    this.box_hp.active = false;
    this.playSound('battle_fall');
    this.act(Enum_PlayerSpType.die, () => {});
    if (isMonster || isPet) {
      if (this.petNode) this.petNode.shadow.active = false;
      await this.wait(AFTER_FALL);
      return;
    }
    this.se_effect.node.setScale(0.4);
    await this.wait(GHOST_DELAY);
    this.showGhost(this.se_effect);
    await this.wait(AFTER_GHOST);
  }

  newPlayRecover() {
    this.isDie = false;
    if (this.petNode) this.petNode.shadow.active = true;
    this.revive();
    this.stand();
  }

  /** As it looked before its death. */
  revive() {
    this.se_effect.clear();
    this.se_effect.node.setScale(1);
    this.box_hp.active = true;
    this.playBattleAllType('gush');
  }
}
