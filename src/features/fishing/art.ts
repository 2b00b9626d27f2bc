import {
  art,
  circle,
  clip,
  type Drawing,
  drawing,
  ellipse,
  emoji,
  group,
  linear,
  path,
  rect,
} from '../../../tools/art';
import { fishFigure, fishPictures } from './drawings/fish';
import { FISH_KINDS } from './kinds';

const figures = FISH_KINDS.filter(({ type }) => type !== 5);

/** From white to orange, as the qualities of items. */
const HUES = ['#b9c0c9', '#6cc24a', '#4a9be8', '#a765e0', '#f2c230', '#f07a2e'];
const inQualities = (name: string, draw: (colour: string) => Drawing) =>
  Object.fromEntries(HUES.map((colour, index) => [`${name}_${index + 1}`, draw(colour)]));
const tinted = (picture: string, size?: number) => (tint: string) => emoji(picture, { tint, ...(size && { size }) });

/** A round float with a stick, white below. */
const bobber = (size: number) => (colour: string) => {
  const [x, y, r] = [48, 54, 27];
  const ball = [
    rect(0, 0, 96, 96, 0, { fill: linear(['#ffffff', '#d5dce6']) }),
    rect(0, 0, 96, y, 0, { fill: colour }),
    rect(0, y - 3, 96, 6, 0, { fill: '#ffffff', opacity: 0.75 }),
  ];
  const body = [
    path(`M${x} 6 V92`, { stroke: '#6b4a30', width: 6 }),
    circle(x, 8, 6, { fill: colour }),
    group(ball.join(''), { clip: clip(circle(x, y, r, { fill: '#000000' })) }),
    circle(x, y, r, { stroke: '#2b2a3a', width: 2.5, opacity: 0.35 }),
    ellipse(x - 9, y - 13, 8, 5, { fill: '#ffffff', opacity: 0.6 }),
  ];
  return drawing(size, size, group(body.join(''), { transform: `scale(${size / 96})` }));
};

export default [
  art(Object.assign({}, ...FISH_KINDS.map(fishPictures)), {
    skeletons: Object.fromEntries(figures.map((kind) => [`spine/fish_${kind.id}`, fishFigure(kind)])),
  }),
  art({
    fish_bait_1: emoji('cookie'),
    fish_bait_2: emoji('worm'),
    fish_bait_3: emoji('shrimp'),
    fish_bait_4: emoji('glowing-star', { hue: 150 }),
    ...inQualities('fish_rod', tinted('fishing-pole')),
    ...inQualities('fish_hook', tinted('hook')),
    ...inQualities('fish_wire', tinted('thread')),
    ...inQualities('fish_float', bobber(96)),
  }),
  art({
    ...inQualities('fish_line_hook', tinted('hook', 40)),
    ...inQualities('fish_line_float', bobber(56)),
  }),
];
