import {
  bob,
  breathe,
  hop,
  keys,
  type Motion,
  motion,
  type Part,
  type Puppet,
  puppet,
  sway,
  wave,
} from '../../../../tools/art';
import { EMPetType } from '../../../generated/records';
import { creature } from '../../battles/drawings/creature';
import type { PetKind } from '../kinds';

/** What floats around the better ones, by their type. */
const CHARMS: Record<EMPetType, string> = {
  [EMPetType.Nature]: 'pet_charm_leaf',
  [EMPetType.Element]: 'pet_charm_flame',
  [EMPetType.Ghost]: 'pet_charm_moon',
  [EMPetType.Human]: 'pet_charm_star',
};

/** Where the charms float, from the middle of the feet. */
const PLACES: [x: number, y: number][] = [
  [-64, 92],
  [60, 104],
  [2, 146],
];

/** A pet breathes, and hops when it feels like it; no two kinds do so at the same time. */
export function petFigure(kind: PetKind, number: number): Puppet {
  const base = creature(`pet_${kind.look}`);
  const count = kind.quality < 3 ? 0 : kind.quality < 5 ? 1 : kind.quality < 7 ? 2 : 3;
  const charms = PLACES.slice(0, count).map((at, index) => [`charm${index}`, at] as const);
  const float = (from: Motion, cycles: number): Motion => ({
    ...from,
    poses: {
      ...from.poses,
      ...Object.fromEntries(
        charms.map(([name], index) => [name, [bob(6, index / 3, cycles), sway(14, index / 3 + 0.2, cycles)]]),
      ),
    },
  });
  const seconds = 4.2 + (number % 7) * 0.4;
  const from = 0.25 + ((number * 5) % 11) / 22;
  const idle = motion(seconds, {
    creature: [breathe(0.04, 0, 3), { turn: wave(1.5, 0.2, 3) }, hop(18, from, from + 0.7 / seconds)],
  });
  const parts: Record<string, Part> = { ...base.parts };
  for (const [name, at] of charms) parts[name] = { picture: CHARMS[kind.type], at };
  const motions = Object.entries({ ...base.motions, idle, stand: idle });
  const all = Object.fromEntries(motions.map(([name, one]) => [name, float(one, one === idle ? 2 : 1)]));
  for (const [name] of charms) all.die.poses[name] = { fade: keys([0, 1], [0.4, 0]) };
  return puppet({ parts, motions: all });
}
