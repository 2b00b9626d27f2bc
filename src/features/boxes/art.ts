import {
  art,
  breathe,
  type Curve,
  card,
  hop,
  keys,
  type Motion,
  motion,
  type Part,
  type Pose,
  puppet,
  shade,
  shake,
  swing,
  wave,
} from '../../../tools/art';
import { GEAR_SETS } from '../equipment/gear';
import { smithy } from './smithy';

/** The light that shines out of the box, by the quality of what lies in it. */
const LIGHTS = [
  '#fff6d8',
  '#a8f07a',
  '#7cc8ff',
  '#cf96ff',
  '#ffe14a',
  '#ff9c3a',
  '#ff5a4a',
  '#5ff0ff',
  '#ff8ad0',
  '#4dffb0',
];

const LID_OPEN = 74;
const SPARKS = [-58, -30, 4, 36, 62];

/** How the lid flies open in a motion that lasts so many seconds. */
const lid = (at: number): Pose => swing([at, 0], [at + 0.12, -86, 'out'], [at + 0.24, -64], [at + 0.34, -LID_OPEN]);

/** The inside under a lid that is only ajar: the whole back wall would look out beside it. */
const ajar: Pose = { fade: () => 1, height: () => 0.5 };

/** Better pieces make the box tremble longer, and shine further. */
function opening(quality: number): Motion {
  const seconds = 0.86;
  const lidAt = 0.14 + 0.022 * quality;
  const from = lidAt + 0.03;
  const size = 0.75 + 0.07 * quality;
  const appear = (until: number): Curve => keys([from, 0], [from + 0.12, 1, 'out'], [1, until]);
  const grow = keys([from, 0.3], [from + 0.22, size, 'over'], [1, size * 0.94]);
  return motion(
    seconds,
    {
      chest: [shake(3 + quality, 0, lidAt, 2 + quality / 2), hop(12 + 3 * quality, lidAt - 0.04, 0.72)],
      lid: lid(lidAt),
      lock: swing([lidAt, 0], [lidAt + 0.14, 50, 'out'], [lidAt + 0.3, 62]),
      inside: { fade: () => 1, height: keys([lidAt, 0.5], [lidAt + 0.04, 1]) },
      [`light${quality}`]: { fade: appear(0.85), width: grow, height: grow },
      ...(quality >= 4 && {
        [`rays${quality}`]: { fade: appear(0.5), turn: (time) => 70 * time, width: grow, height: grow },
      }),
      ...Object.fromEntries(
        SPARKS.slice(0, 1 + Math.ceil(quality / 2)).map((_, index) => [
          `spark${index}`,
          {
            fade: keys([from + 0.02 * index, 0], [from + 0.1, 1], [0.9, 0]),
            y: keys([from, -60], [0.95, 40 + 12 * (index % 3), 'out']),
            turn: (time: number) => 160 * time * (index % 2 ? 1 : -1),
          },
        ]),
      ),
    },
    [['open', lidAt + 0.04]],
  );
}

const qualities = LIGHTS.map((tint, index) => ({ tint, quality: index + 1 }));

/** The player's treasure box. Its origin lies on the ground. */
const box = puppet({
  parts: {
    shadow: { picture: 'ui_shadow', at: [0, 3], scale: 1.2 },
    ...Object.fromEntries(
      qualities.map(({ tint, quality }): [string, Part] => [
        `rays${quality}`,
        { picture: 'ui_rays', at: [0, 100], scale: 0.72, tint, opacity: 0 },
      ]),
    ),
    inside: { picture: 'chest_inside', parent: 'chest', at: [0, 72], pivot: [0.5, 0], opacity: 0 },
    ...Object.fromEntries(
      qualities.map(({ tint, quality }): [string, Part] => [
        `light${quality}`,
        { picture: 'ui_glow', parent: 'chest', at: [0, 100], tint, opacity: 0 },
      ]),
    ),
    lid: { picture: 'chest_lid', parent: 'chest', at: [78, 76], pivot: [0.96, 0.06] },
    base: { picture: 'chest_base', parent: 'chest', pivot: [0.5, 0.04] },
    lock: { picture: 'chest_lock', parent: 'lid', at: [-75, 4], pivot: [0.5, 0.8] },
    ...Object.fromEntries(
      SPARKS.map((x, index): [string, Part] => [
        `spark${index}`,
        { picture: 'ui_spark', at: [x, 130], scale: 0.6 + 0.1 * (index % 3), opacity: 0 },
      ]),
    ),
    chest: {},
  },
  motions: {
    ...Object.fromEntries(qualities.map(({ quality }) => [`kai${quality}`, opening(quality)])),
    /** Open, with a piece in it. */
    open: motion(0.3, {
      chest: hop(8),
      lid: swing([0, -40], [0.5, -86, 'out'], [1, -LID_OPEN]),
      lock: swing([0, 62], [1, 62]),
      inside: { fade: () => 1 },
    }),
    /** At rest; now and then it can't wait to be opened. */
    dong: motion(3, {
      chest: [hop(9, 0.6, 0.82), breathe(0.01)],
      lid: swing([0, 0], [0.68, 0], [0.73, -7, 'out'], [0.79, 0, 'in']),
      inside: ajar,
    }),
    /** Has been tapped, and waits for the server. */
    wait: motion(0.28, {
      chest: [shake(4, 0, 1.6, 3)],
      lid: { turn: (time) => -4 * Math.abs(wave(1, 0, 1)(time)) },
      inside: ajar,
    }),
    close: motion(0.26, {
      chest: hop(6, 0.5, 1),
      lid: swing([0, -LID_OPEN], [0.6, 0, 'in'], [0.8, -5], [1, 0]),
      lock: swing([0, 62], [0.6, 0, 'in'], [0.8, 12], [1, 0]),
      inside: { fade: () => 1, height: keys([0.5, 1], [0.6, 0.5]) },
    }),
  },
});

/** The light around a piece that comes out of the box, and that waits on it. */
const light = puppet({
  parts: {
    glow: { picture: 'ui_glow', tint: '#fff2b8', opacity: 0 },
    rays: { picture: 'ui_rays', scale: 0.5, tint: '#fff8da', opacity: 0 },
    ring: { picture: 'ui_ring', tint: '#ffffff', opacity: 0 },
  },
  motions: {
    come2: motion(0.5, {
      ring: {
        fade: keys([0, 0.9], [1, 0, 'out']),
        width: keys([0, 0.3], [1, 1.6, 'out']),
        height: keys([0, 0.3], [1, 1.6, 'out']),
      },
      glow: { fade: keys([0, 0], [0.2, 1, 'out'], [1, 0]) },
    }),
    stand: motion(4, {
      glow: [{ fade: (time) => 0.75 + wave(0.2, 0, 2)(time) }, breathe(0.06)],
      rays: { fade: () => 0.55, turn: (time) => 60 * time },
    }),
  },
});

export default art(
  {
    box_smithy: smithy(),
    ...Object.fromEntries(
      GEAR_SETS.map(({ quality }) => {
        const colour = [...LIGHTS, '#5a8cff'][quality - 1];
        return [
          `box_quality_0${quality}`,
          card(64, 18, { edge: shade(colour, -0.4), top: shade(colour, 0.25), bottom: shade(colour, -0.08), thick: 3 }),
        ];
      }),
    ),
  },
  { skeletons: { 'spine/box': box, 'spine/box_light': light } },
);
