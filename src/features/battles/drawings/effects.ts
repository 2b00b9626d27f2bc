import {
  breathe,
  type Curve,
  keys,
  motion,
  type Part,
  type Pose,
  type Puppet,
  puppet,
  wave,
} from '../../../../tools/art';

/** Both directions grow alike. */
const grow = (curve: Curve): Pose => ({ width: curve, height: curve });
const each = <T>(count: number, make: (index: number) => T, name: string) =>
  Object.fromEntries(Array.from({ length: count }, (_, index) => [`${name}${index}`, make(index)]));

const SPLINTERS = 8;
const DROPS = 7;

/** What happens to a whole fighter: "hit1" when a blow lands, "gush" when life comes back. */
export const battleAll: Puppet = puppet({
  parts: {
    glow: { picture: 'ui_glow', at: [0, 44], tint: '#ffe9a0', opacity: 0 },
    ring: { picture: 'ui_ring', at: [0, 44], tint: '#fff6d0', opacity: 0 },
    star: { picture: 'battle_hit', at: [0, 46], opacity: 0 },
    ...each(SPLINTERS, (): Part => ({ picture: 'ui_spark', at: [0, 46], tint: '#ffd86b', opacity: 0 }), 'splinter'),
    aura: { picture: 'ui_beam', at: [0, 0], pivot: [0.5, 0], tint: '#8dff9a', opacity: 0 },
    ...each(DROPS, (i): Part => ({ picture: 'battle_heal', at: [(i - 3) * 15, 8], opacity: 0 }), 'drop'),
  },
  motions: {
    hit1: motion(0.42, {
      glow: [{ fade: keys([0, 0.95], [1, 0, 'out']) }, grow(keys([0, 0.3], [1, 0.75, 'out']))],
      ring: [{ fade: keys([0, 1], [0.8, 0]) }, grow(keys([0, 0.15], [0.8, 1.15, 'out']))],
      star: [
        { fade: keys([0.45, 1], [0.8, 0]), turn: () => 12 },
        grow(keys([0, 0.5], [0.18, 1.25, 'out'], [0.8, 0.95])),
      ],
      ...each(
        SPLINTERS,
        (i): Pose[] => {
          const angle = (i / SPLINTERS) * 2 * Math.PI + 0.3;
          const far = keys([0, 14], [1, 74 + (i % 3) * 14, 'out']);
          return [
            {
              x: (time) => Math.cos(angle) * far(time),
              y: (time) => Math.sin(angle) * far(time),
              fade: keys([0.5, 1], [1, 0]),
            },
            grow(keys([0, 0.9], [1, 0.25])),
          ];
        },
        'splinter',
      ),
    }),
    gush: motion(0.9, {
      aura: { fade: keys([0, 0], [0.2, 0.7], [1, 0]), width: keys([0, 0.5], [0.4, 0.95, 'out']), height: () => 0.8 },
      ...each(
        DROPS,
        (i): Pose[] => {
          const from = (((i * 3) % DROPS) / DROPS) * 0.4;
          return [
            {
              y: keys([from, 0], [from + 0.55, 108, 'out']),
              x: wave(5, i / DROPS),
              fade: keys([from, 0], [from + 0.1, 1], [from + 0.35, 1], [from + 0.55, 0]),
            },
            grow(() => 0.7 + 0.3 * (i % 2)),
          ];
        },
        'drop',
      ),
    }),
  },
});

/** Light rises around somebody who has gained a level. */
export const levelUp: Puppet = puppet({
  parts: {
    beam: { picture: 'ui_beam', pivot: [0.5, 0], tint: '#ffe27a', opacity: 0 },
    ring: { picture: 'ui_ring', tint: '#fff0a0', opacity: 0 },
    arrow: { picture: 'ui_up', at: [0, 90], scale: 2, opacity: 0 },
  },
  motions: {
    come: motion(1.3, {
      beam: { fade: keys([0, 0], [0.15, 1], [0.7, 0.9], [1, 0]), height: keys([0, 0.1], [0.35, 1.3, 'out']) },
      ring: [{ fade: keys([0, 1], [0.6, 0]), height: () => 0.35 }, grow(keys([0, 0.3], [0.6, 1.6, 'out']))],
      arrow: { fade: keys([0.1, 0], [0.25, 1], [0.8, 1], [1, 0]), y: keys([0.1, -40], [0.6, 40, 'out'], [1, 60]) },
    }),
  },
});

/** Two blades of light across the whole screen. */
export const slash: Puppet = puppet({
  parts: {
    dark: { picture: 'ui_white', scale: 240, tint: '#140a2e', opacity: 0 },
    glow: { picture: 'ui_glow', tint: '#ffd9a0', opacity: 0 },
    wide: { picture: 'battle_streak', angle: 24, tint: '#ffb03a', opacity: 0 },
    blade: { picture: 'battle_streak', angle: 24, opacity: 0 },
    wide2: { picture: 'battle_streak', angle: -32, tint: '#ff6a3a', opacity: 0 },
    blade2: { picture: 'battle_streak', angle: -32, opacity: 0 },
  },
  motions: {
    come: motion(0.7, {
      dark: { fade: keys([0, 0], [0.12, 0.6], [0.6, 0.5], [1, 0]) },
      glow: [{ fade: keys([0.25, 0], [0.4, 0.8, 'out'], [0.9, 0]) }, { width: () => 4.6, height: () => 3 }],
      ...cut('', 0.12),
      ...cut('2', 0.32),
    }),
  },
});

/** One stroke: it shoots out and thins away. */
function cut(name: string, from: number): Record<string, Pose> {
  const fade = keys([from, 0], [from + 0.05, 1], [from + 0.35, 1], [from + 0.6, 0]);
  const width = keys([from, 0.1], [from + 0.14, 3.2, 'out'], [from + 0.6, 3.6]);
  return {
    [`wide${name}`]: { fade, width, height: keys([from, 5], [from + 0.6, 0.6]) },
    [`blade${name}`]: { fade, width, height: keys([from, 1.8], [from + 0.6, 0.2]) },
  };
}

/** Strikes whoever stands at the origin. */
export const thunder: Puppet = puppet({
  parts: {
    glow: { picture: 'ui_glow', at: [0, 30], tint: '#ffe46b', opacity: 0 },
    bolt: { picture: 'battle_bolt', at: [0, 0], pivot: [0.42, 0.02], opacity: 0 },
    ring: { picture: 'ui_ring', at: [0, 6], tint: '#fff2a0', opacity: 0 },
  },
  motions: {
    come: motion(0.6, {
      bolt: {
        fade: keys([0, 0], [0.1, 1], [0.28, 0.2], [0.36, 1], [0.75, 0]),
        height: keys([0, 0.4], [0.14, 1, 'in']),
        y: keys([0, 160], [0.14, 0, 'in']),
      },
      glow: [{ fade: keys([0.1, 0], [0.18, 1], [0.8, 0]) }, grow(keys([0.1, 0.4], [0.5, 1.1, 'out']))],
      ring: [{ fade: keys([0.14, 1], [0.9, 0]), height: () => 0.4 }, grow(keys([0.14, 0.3], [0.9, 1.8, 'out']))],
    }),
  },
});

/** A dome of light around whoever is guarded. */
export const guard: Puppet = puppet({
  parts: {
    light: { picture: 'ui_glow', at: [0, 62], tint: '#4aa8ff', opacity: 0 },
    dome: { picture: 'ui_ring', at: [0, 62], tint: '#bfeaff', opacity: 0 },
  },
  motions: {
    come: motion(1.6, {
      dome: [{ fade: (time) => 0.6 + wave(0.2)(time) }, breathe(0.04), grow(() => 0.86)],
      light: [{ fade: () => 0.4 }, grow(() => 0.9)],
    }),
  },
});

/** Flames that lick at whoever burns. */
export const burning: Puppet = puppet({
  parts: each(5, (i): Part => ({ picture: 'battle_flame', at: [(i - 2) * 18, -22], pivot: [0.5, 0.08] }), 'flame'),
  motions: {
    stand: motion(
      0.9,
      each(
        5,
        (i): Pose => ({
          height: (time) => 0.8 + 0.3 * Math.sin((time + i * 0.37) * 2 * Math.PI),
          width: () => 0.7 + (i % 2) * 0.25,
          turn: wave(6, i * 0.3),
          fade: () => 0.85,
        }),
        'flame',
      ),
    ),
  },
});

/** Something that flies to the left, its tail behind it. */
export function bullet(picture: string, light: string): Puppet {
  return puppet({
    parts: {
      tail2: { picture: 'battle_puff', at: [38, 0], scale: 0.35, tint: light },
      tail1: { picture: 'battle_puff', at: [20, 0], scale: 0.5, tint: light },
      glow: { picture: 'battle_puff', tint: light },
      core: { picture },
    },
    motions: {
      stand: motion(0.3, {
        glow: grow((time) => 1 + wave(0.1)(time)),
        tail1: { fade: () => 0.6, y: wave(3) },
        tail2: { fade: () => 0.35, y: wave(4, 0.3) },
        core: { turn: wave(8) },
      }),
    },
  });
}
