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
export function banner({ sky, far, near, things }: BannerLook): Drawing {
  const frame = `M${RADIUS} 0 H${WIDTH - RADIUS} Q${WIDTH} 0 ${WIDTH} ${RADIUS} V${HEIGHT - RADIUS} Q${WIDTH} ${HEIGHT} ${WIDTH - RADIUS} ${HEIGHT} H${RADIUS} Q0 ${HEIGHT} 0 ${HEIGHT - RADIUS} V${RADIUS} Q0 0 ${RADIUS} 0 Z`;
  const scene = [
    rect(0, 0, WIDTH, HEIGHT, 0, { fill: linear(sky) }),
    path(`M0 130 C90 70 170 90 240 118 S420 60 500 104 S630 120 ${WIDTH} 84 V${HEIGHT} H0 Z`, { fill: linear(far) }),
    path(`M0 158 C150 128 280 136 400 152 S600 136 ${WIDTH} 150 V${HEIGHT} H0 Z`, { fill: linear(near) }),
    ...things.map(([name, x, y, size]) => {
      const stands = y + size / 2 > 140;
      const shadow = ellipse(x, y + size * 0.46, size * 0.38, size * 0.07, { fill: '#2b1a10', opacity: 0.25 });
      return (stands ? shadow : '') + place(emoji(name, { size }), { x, y });
    }),
  ];
  const shape = clip(path(frame, { fill: '#ffffff' }));
  return drawing(WIDTH, HEIGHT, group(scene.join(''), { clip: shape }) + path(frame, { stroke: '#a8703a', width: 5 }), {
    scale: 1.5,
  });
}
