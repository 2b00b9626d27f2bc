import {
  arm,
  body,
  circle,
  compose,
  type Drawing,
  drawing,
  emoji,
  group,
  head,
  leg,
  path,
  place,
  rimmed,
  SOFT,
  shade,
  shield,
  soft,
  weapon,
} from '../../../tools/art';
import { EMEquipSlot as Slot } from '../../generated/records';
import { type GearSet, gearIcon, SPECIAL_GEAR } from './gear';

const SIZE = 96;
/** What a piece is shown on. */
const LINEN = '#ead9bd';

/** A polished stone. */
const stone = (x: number, y: number, r: number, colour: string) =>
  circle(x, y, r + 1.6, { fill: shade(colour, -0.55) }) +
  circle(x, y, r, { fill: colour }) +
  circle(x - r * 0.3, y - r * 0.35, r * 0.35, { fill: '#ffffff', opacity: 0.85 });

const mirrored = (content: string) => group(content, { transform: `translate(${SIZE} 0) scale(-1 1)` });
/** On both sides. */
const twice = (content: string) => content + mirrored(content);

/** The dome of a helmet with its plume and brow. */
function dome({ main, trim, gem }: GearSet) {
  return [
    soft('M46 16 Q52 -2 72 4 Q92 12 88 44 Q82 24 62 20 Z', gem),
    soft('M14 58 Q10 16 48 13 Q86 16 82 58 Z', main),
    soft('M43 13 H53 L54 52 H42 Z', trim),
    soft('M12 54 Q48 40 84 54 V66 Q48 53 12 66 Z', trim),
    stone(48, 52, 5.5, gem),
  ].join('');
}

const icons: Partial<Record<Slot, (set: GearSet) => string>> = {
  [Slot.Helmet]: (set) =>
    [
      path('M22 58 H74 V80 Q48 94 22 80 Z', { fill: shade(set.main, -0.65) }),
      twice(soft('M14 60 Q26 58 38 60 L36 90 Q18 84 14 60 Z', shade(set.main, -0.1))),
      dome(set),
    ].join(''),

  [Slot.Armor]: ({ main, trim, gem }) =>
    [
      path('M30 8 H66 V28 H30 Z', { fill: shade(main, -0.65) }),
      soft(
        'M26 10 Q34 30 48 30 Q62 30 70 10 L88 20 Q86 38 76 42 L79 76 Q64 90 48 90 Q32 90 17 76 L20 42 Q10 38 8 20 Z',
        main,
      ),
      path('M48 32 V86', { stroke: shade(main, -0.4), width: 2.4, opacity: 0.6 }),
      twice(soft('M25 8 Q33 27 48 28 V35 Q28 35 18 12 Z', trim)),
      soft('M17 66 Q48 80 79 66 L80 77 Q48 91 16 77 Z', trim),
      stone(48, 50, 7, gem),
    ].join(''),

  [Slot.Legs]: ({ main, trim, gem }) =>
    [
      soft('M22 12 H74 L84 88 H56 L48 42 L40 88 H12 Z', main),
      twice(soft('M17 52 Q28 44 40 52 L38 66 Q27 72 16 66 Z', trim)),
      soft('M20 8 H76 V22 Q48 28 20 22 Z', trim),
      stone(48, 16, 5, gem),
    ].join(''),

  [Slot.Boot]: ({ main, trim, gem }) => {
    const boot = (colour: string) =>
      [
        soft('M34 16 H62 V52 Q84 58 88 76 L88 84 H32 Z', colour),
        path('M31 82 H89 V90 Q60 94 31 90 Z', { fill: shade(trim, -0.45) }),
        soft('M30 10 H66 V26 Q48 32 30 26 Z', trim),
        soft('M32 50 Q50 58 66 50 V60 Q50 68 32 60 Z', trim),
      ].join('');
    return `<g transform="translate(-20 -4) scale(.94)">${boot(shade(main, -0.25))}</g>${boot(main)}${stone(50, 56, 4.5, gem)}`;
  },

  [Slot.Necklace]: ({ trim, gem }) =>
    [
      path('M14 10 Q16 58 48 62 Q80 58 82 10', { stroke: shade(trim, -0.45), width: 9 }),
      path('M14 10 Q16 58 48 62 Q80 58 82 10', { stroke: shade(trim, 0.15), width: 5, more: 'stroke-dasharray="7 3"' }),
      soft('M48 46 L68 66 L48 94 L28 66 Z', trim),
      soft('M48 54 L61 67 L48 86 L35 67 Z', gem),
      path('M48 56 L40 67 L48 70 Z', { fill: '#ffffff', opacity: 0.7 }),
    ].join(''),

  [Slot.Belt]: ({ main, trim, gem }) =>
    [
      soft('M2 34 Q48 52 94 34 V60 Q48 80 2 60 Z', main),
      path('M5 40 Q48 57 91 40 M5 55 Q48 73 91 55', { stroke: shade(main, 0.45), width: 2, opacity: 0.7 }),
      soft('M30 34 Q48 40 66 34 Q71 34 71 40 V70 Q71 75 66 76 Q48 80 30 76 Q25 75 25 70 V40 Q25 34 30 34 Z', trim),
      stone(48, 57, 11, gem),
      twice(stone(14, 52, 3, trim)),
    ].join(''),

  // With the fist, so that one sees what it guards.
  [Slot.Bracer]: ({ main, trim, gem }) => {
    const guard = [
      place(emoji('raised-fist-light'), { x: 48, y: 24, scale: 0.62 }),
      soft('M27 44 Q48 52 69 44 L66 86 Q48 94 30 86 Z', main),
      soft('M25 40 Q48 49 71 40 L70 53 Q48 62 26 53 Z', trim),
      soft('M29 79 Q48 87 67 79 L66 91 Q48 99 30 91 Z', trim),
      stone(48, 70, 7.5, gem),
    ].join('');
    return group(guard, { transform: 'rotate(24 48 48) translate(2 2) scale(.94)' });
  },

  // On a bust.
  [Slot.Shoulders]: ({ main, trim, gem }) =>
    [
      soft('M38 8 H58 V30 Q74 34 78 46 V92 H18 V46 Q22 34 38 30 Z', LINEN),
      path('M48 50 V92', { stroke: shade(LINEN, -0.2), width: 2.5 }),
      twice(
        [
          soft('M3 74 Q0 60 6 52 L30 56 V72 Q16 80 3 74 Z', shade(main, -0.2)),
          soft('M2 58 Q-1 28 26 26 Q40 27 40 38 V54 Q20 66 2 58 Z', main),
          soft('M1 52 Q20 60 40 49 V58 Q20 69 1 61 Z', trim),
          path('M10 44 Q15 34 28 33', { stroke: '#ffffff', width: 3, opacity: 0.45 }),
        ].join(''),
      ),
      soft('M34 36 Q48 46 62 36 V46 Q48 56 34 46 Z', trim),
      stone(48, 46, 6, gem),
    ].join(''),
};

function icon(slot: Slot, set: GearSet): Drawing {
  const thing = SPECIAL_GEAR[slot]?.[set.quality - 1];
  if (thing) return emoji(thing[0]);
  if (slot === Slot.Glove) return emoji('gloves', { tint: set.main });
  if (slot === Slot.Shield)
    return compose(SIZE, SIZE, [place(shield(set.main, set.trim), { x: 48, y: 48, scale: 2.1 })]);
  return drawing(SIZE, SIZE, icons[slot]!(set), { scale: SOFT });
}

/** Degrees that put a weapon upright in the hand. */
const UPRIGHT: Record<string, number> = {
  hammer: 45,
  axe: 40,
  dagger: 135,
  'magic-wand': -45,
  pick: 45,
  'bow-and-arrow': -45,
  'kitchen-knife': 225,
  'carpentry-saw': 45,
};

/** What the player's figure shows of a piece. */
function worn(slot: Slot, set: GearSet): Record<string, Drawing> {
  const { main, trim } = set;
  switch (slot) {
    case Slot.Helmet: {
      const face = head('boy-light');
      const helmet = place(drawing(SIZE, SIZE, dome(set)), { x: 38, y: 34, scale: 0.76 });
      return {
        head: { ...face, body: face.body + helmet },
        arm: arm({ cloth: main }),
        leg: leg({ cloth: shade(main, -0.25), boot: trim }),
      };
    }
    case Slot.Armor:
      return { body: body({ cloth: main, trim }) };
    case Slot.Weapon: {
      const [name] = SPECIAL_GEAR[slot]![set.quality - 1];
      return { weapon: weapon(name, { angle: UPRIGHT[name] ?? 0 }) };
    }
    case Slot.Shield:
      return { shield: shield(main, trim) };
    default:
      return {};
  }
}

/** All pictures of one piece. */
export function drawGear(slot: Slot, set: GearSet): Record<string, Drawing> {
  const name = gearIcon(slot, set.quality);
  const parts = Object.entries(worn(slot, set)).map(([part, picture]) => [`${name}_${part}`, picture]);
  return { [name]: rimmed(icon(slot, set)), ...Object.fromEntries(parts) };
}
