import type { Row } from '../../../app/data';
import { EMBundleName } from '../../../app/EMBundleName';
import { instantiate, tween } from '../../../engine';
import { EMBattleTeamSide, type GDBattleActionBuffAttach } from '../../../generated/records';
import { EffectItem } from '../../../ui/effects/EffectItem';
import { BuffIconItem } from './BuffIconItem';
import { Enum_PlayerSpType } from './FighterFigure';
import type { SecondKindFighter } from './SecondKindFighter';

interface Buff {
  record: GDBattleActionBuffAttach;
  row: Row<'Buff'>;
  /** One whose rounds are over shows nothing any more, but holds him until he is told that it goes. */
  state: 'coming' | 'shown' | 'over';
  effect: EffectItem | null;
  /** Of several buffs of a kind one icon is shown. */
  icon: BuffIconItem | null;
}

/** Effects of buffs that are called otherwise than the buffs. */
const OTHER_EFFECTS: Partial<Record<string, { effect: string; animation: string; bundle: string }>> = {
  burn: { effect: 'petbuff_03', animation: 'stand', bundle: EMBundleName.Pet },
};

/** What is played while a buff lasts. */
export function effectOf({ ani }: Row<'Buff'>) {
  return OTHER_EFFECTS[ani] ?? { effect: ani, animation: 'come', bundle: EMBundleName.Atlas };
}

/** The effect of the stunned, which turns over the head and has an end of its own. */
const STARS = 'se_stun';

/** Waits in ms. */
const ATTACH = 100;
const STOP = 200;
const LAST_ROUND = 700;

/** The buffs of a fighter: each can hold him in a pose, play an effect on him, and show an icon with the rounds left. */
export class FighterBuffs {
  /** By their ids, in the order in which they came. */
  private readonly buffs = new Map<string, Buff>();

  constructor(private readonly fighter: SecondKindFighter) {}

  has(buffId: string) {
    return this.buffs.has(buffId);
  }

  /** What the fighter does when he does nothing else: the pose of the latest buff that has one. */
  get pose(): string {
    const held = [...this.buffs.values()].findLast(({ state, row }) => state === 'shown' && row.action);
    return held?.row.action ?? Enum_PlayerSpType.stand;
  }

  // ---- Coming

  async attach(record: GDBattleActionBuffAttach) {
    const { fighter, buffs } = this;
    const row = fighter.game.staticConfig.getBuffConfigById(record.buffTemplateId);
    if (!row || fighter.isDie) return;
    // The same buff anew: its rounds have changed.
    const former = buffs.get(record.buffId);
    if (former) this.end(former);
    const buff: Buff = { record, row, state: 'coming', effect: null, icon: null };
    buffs.delete(record.buffId);
    buffs.set(record.buffId, buff);
    await fighter.wait(ATTACH);
    if (buff.state === 'coming') this.show(buff);
  }

  /** Shows that a buff takes effect. */
  trigger(buffId: string) {
    const buff = this.buffs.get(buffId);
    if (buff?.state === 'coming') this.show(buff);
    else if (buff?.icon) {
      tween(buff.icon.node).to(0.12, { scaleY: 1.6 }, 'quadOut').to(0.2, { scaleY: 1 }, 'backOut').start();
    }
  }

  private show(buff: Buff) {
    const { icon, ani, action } = buff.row;
    buff.state = 'shown';
    if (icon) buff.icon = this.addIcon(buff);
    if (ani) buff.effect = this.addEffect(buff.row);
    if (action) this.fighter.rest();
  }

  private addIcon({ record, row }: Buff) {
    const { fighter } = this;
    const icon = instantiate(fighter.buffIconItem).getComponent(BuffIconItem)!;
    icon.setData(fighter.game, row.icon, record.rounds);
    if (fighter.isLeft === EMBattleTeamSide.Left) icon.node.setScale(-1, 1);
    icon.node.active = !this.iconsLike(row).some(({ node }) => node.active);
    fighter.box_buffIcon.addChild(icon.node);
    return icon;
  }

  private iconsLike({ id }: Row<'Buff'>) {
    return [...this.buffs.values()].flatMap(({ row, icon }) => (icon && row.id === id ? [icon] : []));
  }

  private addEffect(row: Row<'Buff'>) {
    const { fighter } = this;
    const { x, y } = fighter.se_buff.node;
    fighter.box_buff.setPosition(x, y - 15);
    const place = fighter.box_buff.addChild(instantiate(fighter.buffItem)).getComponent(EffectItem)!;
    const { effect, animation, bundle } = effectOf(row);
    if (row.ani === STARS) fighter.showStars(place, 'stand');
    else place.setDataByEffectName(fighter.game, effect, animation, true, true, null, bundle);
    return place;
  }

  // ---- Going

  /** A round has passed. */
  countRound() {
    for (const buff of this.buffs.values()) if (buff.icon?.changeShowBout()) this.expire(buff);
  }

  private async expire(buff: Buff) {
    await this.fighter.wait(LAST_ROUND);
    // Unless it has been taken away meanwhile.
    if (this.buffs.get(buff.record.buffId) === buff) this.hide(buff);
  }

  async detach(buffId: string) {
    const { fighter, buffs } = this;
    if (fighter.isDie) {
      fighter.se_effect.node.active = fighter.se_buff.node.active = false;
      return;
    }
    const buff = buffs.get(buffId);
    if (!buff || fighter.isPKOver) return;
    buffs.delete(buffId);
    const { effect, row } = buff;
    if (effect && row.ani === STARS) {
      await new Promise<void>((resolve) => fighter.showStars(effect, 'gone', resolve));
    }
    this.end(buff);
    if (row.ani) await fighter.wait(STOP);
  }

  /** The fallen have none. */
  clear() {
    for (const buff of this.buffs.values()) {
      buff.state = 'over';
      this.hide(buff);
    }
    this.buffs.clear();
  }

  private end(buff: Buff) {
    const wasHeld = buff.state === 'shown' && buff.row.action;
    buff.state = 'over';
    this.hide(buff);
    if (wasHeld) this.fighter.rest();
  }

  /** Nothing is seen of it any more. */
  private hide(buff: Buff) {
    const wasShown = buff.icon?.node.active;
    buff.effect?.node.destroy();
    buff.icon?.node.destroy();
    buff.effect = buff.icon = null;
    const [next] = this.iconsLike(buff.row);
    if (wasShown && next) next.node.active = true;
  }
}
