import { Node, type Point, type PrefabNode, tween } from '../../../engine';
import type { GDBattleActionDamageHeal } from '../../../generated/records';
import { FighterBuffs } from './FighterBuffs';
import { Enum_PlayerSpType } from './FighterFigure';
import { UIBattleRoleItem } from './UIBattleRoleItem';

const SHOT = ['fire', 'frie'];

const MOVE_SECONDS = 0.1;
/** Seconds before a fighter goes home from where it struck. */
const LINGER = 0.2;

/** Waits in ms. */
const AFTER_MOVE = 50;
const AFTER_RETURN = 500;
const SAME_TARGET = 500;
const FRONT_EFFECT = 700;
const GHOST_DELAY = 350;
const AFTER_GHOST = 100;
const AFTER_FALL = 300;

/** A fighter of fights that are told as a script of small steps. Only here there are buffs, and a life after death. */
export class SecondKindFighter extends UIBattleRoleItem.with({ box_buff: Node, box_buffIcon: Node }) {
  static readonly prefabUrl = 'prefabs/item/SecondKindFighter';

  // Set by the layout.
  buffItem!: PrefabNode;
  buffIconItem!: PrefabNode;

  readonly buffs = new FighterBuffs(this);
  isDie = false;

  /** Does what it does when it does nothing else. */
  rest() {
    if (!this.isDie) this.box_player.loop(this.buffs.pose);
  }

  // ---- Moving

  /** Runs to where it can strike; who shoots stays. */
  async newStarMovePos(point: Point) {
    if (!this.isShootAttack()) {
      await tween(this.node).to(MOVE_SECONDS, { x: point.x, y: point.y }, 'quadIn').start();
      this.stand();
    }
    await this.wait(AFTER_MOVE);
  }

  /** Goes home. */
  async newEesetPos() {
    if (!this.isDie) {
      await tween(this.node).delay(LINGER).to(MOVE_SECONDS, this.starPos, 'quadOut').start();
      this.rest();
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
    target: SecondKindFighter,
    isShootAttackBack: boolean,
    isEffect: boolean,
  ) {
    if (this.isDie) return;
    const motion = record.isCrit || isEffect ? Enum_PlayerSpType.critical : Enum_PlayerSpType.attack;
    const isShot = this.isShootAttack();
    await this.beat(motion, isShot ? SHOT : ['hit']);
    if (isShot) await this.shootBullet(target.shootHitPos);
    else if (isShootAttackBack) await this.shootBullet(target.shootHitPos, target.getBullteConf());
  }

  /** A bullet for each target; settles when all have landed. */
  async continuousAttackMultiTarget(targets: ReadonlyMap<unknown, SecondKindFighter>) {
    if (this.isDie) return;
    await this.beat(Enum_PlayerSpType.critical, SHOT);
    await Promise.all([...targets.values()].map(({ shootHitPos }) => this.shootBullet(shootHitPos)));
  }

  /** Raises the weapon, for a skill that strikes nobody. */
  cast() {
    return this.beat(Enum_PlayerSpType.critical, ['hit', ...SHOT]);
  }

  /** Plays a motion once. Settles at the first of these events, or when the motion is over without one. */
  private beat(motion: string, events: readonly string[]): Promise<void> {
    this.playSound('battle_swing');
    return new Promise((resolve) => {
      const onEvent = (event: string) => {
        if (events.includes(event)) resolve();
      };
      this.box_player.act(motion, () => this.rest(), onEvent).then(resolve);
    });
  }

  // ---- Being struck

  /** Shows one hit or heal. Settles later when more of the same attack is to come on this fighter. */
  async neShowDamageHealInfo(
    record: GDBattleActionDamageHeal,
    istruePKFrontEffect: boolean,
    sameDamageTarget: boolean,
  ) {
    const change = record.newHp - this.hp;
    if (record.isHeal) this.newHeal(change);
    else if (record.isDodge) this.dodge();
    else if (record.isViolence) this.newHeavyHit('violence', change);
    else if (record.isCrit) this.newHeavyHit('crit', change);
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

  newPlayDesEffect(name: 'crit' | 'violence' | 'heal' | 'damage', value: number) {
    const { game, img_des } = this;
    const mark = `se_txt_criticalmark${this.languageStr}`;
    if (name === 'crit') img_des.show(game, mark, img_des.lab_critical, `${value}`);
    else if (name === 'violence') img_des.show(game, mark, img_des.lab_violence, `${value}`);
    else if (name === 'heal') img_des.show(game, '', img_des.lab_bloodreturn, `+${value}`);
    else img_des.show(game, '', img_des.lab_loseblood, `-${value}`);
  }

  private newHeal(amount: number) {
    if (amount <= 0) return;
    this.playSound('battle_heal');
    this.playBattleAllType('gush');
    this.newPlayDesEffect('heal', amount);
  }

  private newHeavyHit(name: 'violence' | 'crit', change: number) {
    this.playSound('battle_crit');
    this.playBattleAllType('hit1');
    this.newPlayDesEffect(name, change);
    this.newHurt();
  }

  private newHurt() {
    if (this.isDie) return;
    this.recoil();
    this.box_player.act(Enum_PlayerSpType.hurt, () => this.rest());
  }

  // ---- Death and after

  async newDie() {
    this.isDie = true;
    this.buffs.clear();
    const { isMonster, isPet } = this.gDBattleCharacter;
    this.se_effect.node.active = false;
    this.box_hp.active = false;
    this.playSound('battle_fall');
    this.box_player.act(Enum_PlayerSpType.die, () => {});
    if (isMonster || isPet) {
      this.setShadow(false);
      await this.wait(AFTER_FALL);
      return;
    }
    this.se_effect.node.setScale(0.4);
    await this.wait(GHOST_DELAY);
    this.showGhost(this.se_effect);
    await this.wait(AFTER_GHOST);
  }

  /** Comes back to life, as it looked before. */
  newPlayRecover() {
    this.isDie = false;
    this.setShadow(true);
    this.se_effect.clear();
    this.se_effect.node.setScale(1);
    this.box_hp.active = true;
    this.playBattleAllType('gush');
    this.stand();
  }

  /** Pets have one of their own. */
  private setShadow(isShown: boolean) {
    const { petNode } = this.box_player;
    if (petNode) petNode.shadow.active = isShown;
  }
}
