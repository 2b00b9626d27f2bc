import type { WrittenRow } from '../../app/data';
import { MONSTER_LOOKS, type MonsterLook } from './monsterLooks';

/** A row of the monster table. Its strength is that of a player of the same level; `more` changes what is special. */
export function monster(
  id: number,
  look: keyof typeof MONSTER_LOOKS,
  level: number,
  more: Partial<WrittenRow<'Monster'>> = {},
): WrittenRow<'Monster'> {
  const { name, mount }: MonsterLook = MONSTER_LOOKS[look];
  const picture = `mon_${look}`;
  return {
    id,
    name,
    icon: picture,
    model: '',
    petId: 0,
    weapon: `${picture}_weapon`,
    shield: 'mon_shield',
    head: `${picture}_head`,
    leg: `${picture}_leg`,
    arm: `${picture}_arm`,
    body: `${picture}_body`,
    horse: mount,
    speed: 8 + level,
    hp: 160 + 38 * level,
    atk: 18 + 5 * level,
    def: 4 + 2 * level,
    suck: 0,
    back: 0,
    combo: 0,
    dodge: 0,
    crit: 0,
    stun: 0,
    ignoreSuck: 0,
    ignoreBack: 0,
    ignoreCombo: 0,
    ignoreDodge: 0,
    ignoreCrit: 0,
    ignoreStun: 0,
    behead: 0,
    critDamageIncrease: 0,
    stunDamageIncrease: 0,
    damageLimit: 0,
    ...more,
  };
}
