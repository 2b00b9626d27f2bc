import { type Drawing, drawing, place } from './drawing';
import { emoji } from './emoji';
import { clip, ellipse, group, linear, path, rect, type Stops } from './svg';

/** As wide as a page has room for. */
const WIDTH = 686;
const HEIGHT = 200;
const RADIUS = 26;

export interface BannerLook {
  sky: Stops;
  /** Of the far hills and the near ground, from light to dark. */
  far: Stops;
  near: Stops;
  /** What stands on the ground or, higher, in the air: an emoji, its middle, its size. */
  things: [name: string, x: number, y: number, size: number][];
}

/** The picture at the top of an activity's pages: a landscape in its own colours, with what it is about. */
export function banner(look: BannerLook): Drawing {
  const frame = `M${RADIUS} 0 H${WIDTH - RADIUS} Q${WIDTH} 0 ${WIDTH} ${RADIUS} V${HEIGHT - RADIUS} Q${WIDTH} ${HEIGHT} ${WIDTH - RADIUS} ${HEIGHT} H${RADIUS} Q0 ${HEIGHT} 0 ${HEIGHT - RADIUS} V${RADIUS} Q0 0 ${RADIUS} 0 Z`;
  const shape = clip(path(frame, { fill: '#ffffff' }));
  return drawing(
    WIDTH,
    HEIGHT,
    group(landscape(look), { clip: shape }) + path(frame, { stroke: '#a8703a', width: 5 }),
    {
      scale: 1.5,
    },
  );
}

function landscape({ sky, far, near, things }: BannerLook) {
  return [
    rect(0, 0, WIDTH, HEIGHT, 0, { fill: linear(sky) }),
    path(`M0 130 C90 70 170 90 240 118 S420 60 500 104 S630 120 ${WIDTH} 84 V${HEIGHT} H0 Z`, { fill: linear(far) }),
    path(`M0 158 C150 128 280 136 400 152 S600 136 ${WIDTH} 150 V${HEIGHT} H0 Z`, { fill: linear(near) }),
    ...things.map(([name, x, y, size]) => {
      const stands = y + size / 2 > 140;
      const shadow = ellipse(x, y + size * 0.46, size * 0.38, size * 0.07, { fill: '#2b1a10', opacity: 0.25 });
      return (stands ? shadow : '') + place(emoji(name, { size }), { x, y });
    }),
  ].join('');
}

/** What lies inside a page's wooden edge. */
const PAGE = { width: 712, height: 560, radius: 33 };
/** Where the landscape begins, and where the floor does. */
const HORIZON = 52;
const FLOOR = 400;
const STRIPES = 9;

export interface GroundLook extends BannerLook {
  /** Two colours in stripes under the page's rows; the near ground runs out into them. */
  floor: [string, string];
}

const SCALE = PAGE.width / WIDTH;
const colourOf = (stop: Stops[number]) => (typeof stop === 'string' ? stop : stop[0]);

/** Where the near ground ends, it runs out into whatever lies below. */
function runOut({ near }: BannerLook, y: number, height: number) {
  const meadow = colourOf(near.at(-1)!);
  const fill = linear([
    [meadow, 0, 1],
    [meadow, 1, 0],
  ]);
  return rect(0, y, PAGE.width, height, 0, { fill });
}

/** The ground of all pages of an activity: a landscape at the top, below it a floor as high as the screen has room. */
function festivalGround({ floor, ...look }: GroundLook): Drawing {
  const { width, height, radius } = PAGE;
  const stripe = width / STRIPES;
  const edge = HORIZON + HEIGHT * SCALE - 2;
  const scene = [
    rect(0, 0, width, height, 0, { fill: floor[0] }),
    ...Array.from({ length: STRIPES }, (_, index) =>
      index % 2 ? rect(index * stripe, 0, stripe, height, 0, { fill: floor[1] }) : '',
    ),
    rect(0, 0, width, HORIZON + 1, 0, { fill: colourOf(look.sky[0]) }),
    group(landscape(look), { transform: `translate(0 ${HORIZON}) scale(${SCALE})` }),
    runOut(look, edge, FLOOR - edge),
  ];
  const shape = clip(rect(0, 0, width, height, radius, { fill: '#ffffff' }));
  return drawing(width, height, group(scene.join(''), { clip: shape }), {
    scale: 1.2,
    sliced: [FLOOR + 20, 60, 60, 60],
  });
}

/** As high as the longest phones need it. */
const SKY = 900;
/** So much of it lies below the place that it fills. */
export const SKY_RUNS_OUT = 140;
/** How high the haze at its upper edge is. */
export const HAZE = 56;

/**
 * The landscape of a `festivalGround` under a high sky, for a page with room above its content: the lower edge is always
 * to be seen. What floats up there has a `y` below -100, and isn't on the ground.
 */
function festivalSky(look: BannerLook): Drawing {
  const height = SKY + SKY_RUNS_OUT;
  const top = SKY - HEIGHT * SCALE;
  const scene = [
    rect(0, 0, PAGE.width, top + 1, 0, { fill: colourOf(look.sky[0]) }),
    group(landscape(look), { transform: `translate(0 ${top}) scale(${SCALE})` }),
    runOut(look, SKY - 2, SKY_RUNS_OUT),
  ];
  // It is large, and has little that is fine.
  return drawing(PAGE.width, height, scene.join(''), { scale: 1 });
}

/** Lies over the sky's upper edge, so that nothing is cut off there. */
function festivalHaze({ sky }: BannerLook): Drawing {
  const colour = colourOf(sky[0]);
  const fill = linear([
    [colour, 0, 1],
    [colour, 1, 0],
  ]);
  return drawing(8, HAZE, rect(0, 0, 8, HAZE, 0, { fill }));
}

/** What lies behind the pages of an activity: `<prefix>_ground`, and the `_sky` and its `_haze` for the page of days. */
export const festivalScene = (prefix: string, look: GroundLook) => ({
  [`${prefix}_ground`]: festivalGround(look),
  [`${prefix}_sky`]: festivalSky(look),
  [`${prefix}_haze`]: festivalHaze(look),
});
