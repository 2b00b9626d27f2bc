import { type Point, tween } from '../../../engine';
import type { GDBattleAction, GDBattleCharacter } from '../../../generated/records';
import { Enum_PlayerSpType } from './FighterFigure';
import { UIBattleRoleItem } from './UIBattleRoleItem';

const MOVE_SECONDS = 0.1;
/** From a bullet's landing until the shooter is done, in ms. */
const AFTER_SHOT = { attack: 200, drainlife: 30 };
/** From the fall to the ghost, in ms. */
const GHOST_DELAY = 350;

/** A fighter of fights whose steps say who strikes whom: `playAction` lets two of them play a step. */
export class FirstKindFighter extends UIBattleRoleItem {
  static readonly prefabUrl = 'prefabs/item/FirstKindFighter';

  /** Loops its daze until its own next attack. */
  isStun = false;

  /** Also for the next fight of a figure that was stunned in the last one. */
  override initData(character: GDBattleCharacter) {
    super.initData(character);
    this.isStun = false;
    this.se_buff.node.active = false;
  }

  _attack(pos: Point, action: GDBattleAction, accomplish: () => void, reset: (isBack: boolean) => void) {
    return this.strike(pos, action, 'attack', accomplish, reset);
  }

  /** Heals by what it takes. */
  _suck(pos: Point, action: GDBattleAction, accomplish: () => void, reset: (isBack: boolean) => void) {
    return this.strike(pos, action, 'drainlife', () => this.drain(action, accomplish), reset);
  }

  _shootAttack(pos: Point, action: GDBattleAction, accomplish: () => void, reset: (isBack: boolean) => void) {
    return this.fire(pos, action, 'attack', accomplish, reset);
  }

  _shootSuck(pos: Point, action: GDBattleAction, accomplish: () => void, reset: (isBack: boolean) => void) {
    return this.fire(pos, action, 'drainlife', () => this.drain(action, accomplish), reset);
  }

  private drain(action: GDBattleAction, accomplish: () => void) {
    this.bloodreturn(action);
    this.playDrainlife();
    accomplish();
  }

  /** Each blow calls `land`; a motion without one still lands once. */
  private async strike(
    pos: Point,
    action: GDBattleAction,
    motion: 'attack' | 'drainlife',
    land: () => void,
    reset: (isBack: boolean) => void,
  ) {
    const { isBack, isCombo } = action;
    this.begin(action);
    const aim = isBack ? { x: this.node.x, y: this.node.y } : { x: pos.x, y: pos.y };
    if (
      !(await tween(this.node)
        .to(isBack || isCombo ? 0 : MOVE_SECONDS, aim)
        .start())
    )
      return;
    if (action.isStun && motion === 'attack') this.playDesEffect(`se_txt_critical${this.languageStr}`, action);
    let landed = false;
    let left = false;
    const hit = () => {
      landed = true;
      land();
    };
    const leave = () => {
      if (left) return;
      left = true;
      if (!landed) hit();
      reset(isBack);
    };
    this.playSound('battle_swing');
    await this.box_player.act(this.motionOf(action, motion), this.rest, (event) => {
      if (left) return;
      if (event === 'hit') hit();
      else if (event === 'move_start') leave();
    });
    leave();
  }

  private async fire(
    pos: Point,
    action: GDBattleAction,
    motion: 'attack' | 'drainlife',
    land: () => void,
    reset: (isBack: boolean) => void,
  ) {
    this.begin(action);
    if (action.isStun && motion === 'attack') this.playDesEffect(`se_txt_critical${this.languageStr}`, action);
    let fired = false;
    const shoot = async () => {
      if (fired) return;
      fired = true;
      await this.shootBullet(pos);
      land();
      await this.wait(AFTER_SHOT[motion]);
      reset(action.isBack);
    };
    await this.box_player.act(this.motionOf(action, motion), this.rest, (event) => {
      if (event === 'fire') shoot();
    });
    shoot();
  }

  private begin({ isCombo, isBack }: GDBattleAction) {
    if (isCombo) this.playDesEffect(`se_txt_combo${this.languageStr}`, null);
    if (isBack) return;
    this.isStun = false;
    this.se_buff.node.active = false;
  }

  private motionOf({ isCrit }: GDBattleAction, motion: string) {
    return isCrit ? Enum_PlayerSpType.critical : motion;
  }

  /** After a motion: who struck back in his daze falls into it again. */
  private readonly rest = () => {
    if (this.isStun) this.stun();
    else this.stand();
  };

  // ---- What is seen of it

  /** Floats a picture with words, or a number of the action. */
  playDesEffect(name: string, action: GDBattleAction | null) {
    const { game, img_des } = this;
    if (name === 'se_txt_criticalmark') {
      img_des.show(game, name + this.languageStr, img_des.lab_critical, `${action?.damage ?? ''}`);
    } else if (name === 'bloodreturn') img_des.show(game, '', img_des.lab_bloodreturn, `+${action?.suck}`);
    else if (name === 'effectHp') img_des.show(game, '', img_des.lab_bloodreturn, `+${action?.effectHp}`);
    else if (name === 'loseblood') img_des.show(game, '', img_des.lab_loseblood, `-${action?.damage}`);
    else img_des.show(game, name);
  }

  /** What the drain gives to the attacker. */
  bloodreturn(action: GDBattleAction) {
    this.playDesEffect('bloodreturn', action);
  }

  playDrainlife() {
    return this.playBattleAllType('gush');
  }

  playRecover(action: GDBattleAction) {
    this.playSound('battle_heal');
    this.playDesEffect('effectHp', action);
    this.playBattleAllType('gush');
  }

  stun() {
    if (this.hp <= 0) {
      this.die();
      return;
    }
    this.isStun = true;
    this.box_player.loop('stun');
    this.se_effect.node.setScale(1);
    this.se_buff.node.setScale(0.5);
    this.showStars(this.se_buff, 'stand');
  }

  hurt(_isCrit = false) {
    if (this.isStun) {
      if (this.hp <= 0) this.die();
      return;
    }
    this.recoil();
    this.box_player.act(Enum_PlayerSpType.hurt, () => (this.hp <= 0 ? this.die() : this.stand()));
  }

  die() {
    this.se_buff.node.setScale(0.4);
    this.se_buff.node.active = false;
    if (!this.gDBattleCharacter.isMonster) {
      this.scheduleOnce(() => this.showGhost(this.se_buff), GHOST_DELAY / 1000);
    }
    this.se_effect.node.active = false;
    this.playSound('battle_fall');
    this.box_player.act(Enum_PlayerSpType.die, () => {});
    this.box_hp.active = false;
  }
}
