/*
 * Collects drawings under string keys: each entry of MONSTER_LOOKS becomes a face icon and five
 * worn parts, and the shield and what mount returns for each of MOUNTS join them in one table,
 * where a later equal key replaces an earlier one.
 */
import { arm, body, type Drawing, emoji, head, leg, mount, shield, weapon } from '../../../../tools/art';
import { MONSTER_LOOKS, MOUNTS, type MonsterLook } from '../monsterLooks';

function wornBy(key: string, { face, fur, hat, cloth, trim, skin, weapon: [name, angle] }: MonsterLook) {
  // The third number is turned round, so 12 becomes y -12.
  const headgear = hat && { emoji: hat[0], size: hat[1], y: -hat[2] };
  return {
    [`mon_${key}`]: emoji(face, { tint: fur }),
    [`mon_${key}_head`]: head(face, headgear, fur),
    [`mon_${key}_body`]: body({ cloth, trim }),
    [`mon_${key}_arm`]: arm({ cloth, skin }),
    [`mon_${key}_leg`]: leg({ cloth: trim, boot: cloth }),
    [`mon_${key}_weapon`]: weapon(name, { angle }),
  };
}

/** Icons of monsters, and what their figures wear and ride. */
export const monsters: Record<string, Drawing> = Object.assign(
  { mon_shield: shield('#6b4a8a', '#c8a24a') },
  ...Object.entries(MONSTER_LOOKS).map(([key, look]) => wornBy(key, look)),
  ...Object.entries(MOUNTS).map(([prefix, coat]) => mount(prefix, coat)),
);
