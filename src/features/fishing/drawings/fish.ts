import {
  bob,
  circle,
  clip,
  compose,
  type Drawing,
  drawing,
  ellipse,
  emoji,
  glow,
  group,
  linear,
  motion,
  type Puppet,
  path,
  place,
  puppet,
  sway,
  wave,
} from '../../../../tools/art';
import type { FishKind, FishLook } from '../kinds';

/** Side of a fish's picture in units. It looks to the left. */
const SIZE = 200;
const MIDDLE = SIZE / 2;
const INK = '#2b2a3a';

interface Body {
  nose: number;
  joint: number;
  half: number;
}

function measure({ shape: [length, height] }: FishLook): Body {
  const nose = MIDDLE - (length * SIZE) / 2 - 14;
  return { nose, joint: nose + length * SIZE, half: (height * SIZE) / 2 };
}

function outline({ nose, joint, half }: Body, snout: number): string {
  const at = (part: number) => nose + part * (joint - nose);
  return [
    `M${nose - snout} ${MIDDLE + 3}`,
    `C${at(0.12)} ${MIDDLE - half * 1.25} ${at(0.55)} ${MIDDLE - half * 1.5} ${joint} ${MIDDLE - half * 0.2}`,
    `L${joint} ${MIDDLE + half * 0.2}`,
    `C${at(0.55)} ${MIDDLE + half * 1.45} ${at(0.12)} ${MIDDLE + half * 1.3} ${nose - snout} ${MIDDLE + 3} Z`,
  ].join(' ');
}

function marksOf({ marks, mark = '#000000' }: FishLook, { nose, joint, half }: Body): string {
  const length = joint - nose;
  const at = (part: number) => nose + part * length;
  switch (marks) {
    case 'line':
      return path(`M${at(0.3)} ${MIDDLE} Q${at(0.6)} ${MIDDLE - half * 0.25} ${joint} ${MIDDLE}`, {
        stroke: mark,
        width: Math.max(5, half * 0.22),
        opacity: 0.85,
      });
    case 'stripes':
      return [0.36, 0.48, 0.6, 0.72, 0.84]
        .map((part) =>
          path(`M${at(part)} ${MIDDLE - half * 1.3} q8 ${half * 0.7} -2 ${half * 1.25}`, {
            stroke: mark,
            width: length * 0.045,
            opacity: 0.7,
          }),
        )
        .join('');
    case 'bands':
      return [0.34, 0.66]
        .map((part) =>
          path(`M${at(part)} ${MIDDLE - half * 1.4} q14 ${half * 1.4} 0 ${half * 2.8}`, {
            stroke: mark,
            width: length * 0.11,
          }),
        )
        .join('');
    case 'spots':
      return [
        [0.4, -0.55, 0.2],
        [0.56, -0.3, 0.27],
        [0.7, -0.6, 0.18],
        [0.8, 0.05, 0.2],
        [0.5, 0.35, 0.15],
      ]
        .map(([x, y, r]) => ellipse(at(x), MIDDLE + y * half, r * half * 1.25, r * half, { fill: mark, opacity: 0.8 }))
        .join('');
    default:
      return '';
  }
}

function extraOf({ extra, fins, mark = '#ffffff' }: FishLook, { nose, half }: Body): string {
  if (extra === 'barbels') {
    return [-4, 6]
      .map((dy) => path(`M${nose + 8} ${MIDDLE + 8} q-18 ${12 + dy} -22 ${26 + dy}`, { stroke: fins, width: 4 }))
      .join('');
  }
  if (extra !== 'horn') return '';
  const top = MIDDLE - half * 0.9;
  return [
    path(`M${nose + 34} ${top} q-2 -26 -20 -32 q4 22 6 38 Z`, { fill: mark }),
    path(`M${nose + 8} ${MIDDLE + 8} q-22 10 -20 34`, { stroke: mark, width: 5 }),
  ].join('');
}

/** The body without its tail. */
function body(look: FishLook): Drawing {
  const size = measure(look);
  const { nose, joint, half } = size;
  const shape = outline(size, look.extra === 'snout' ? 16 : 0);
  const at = (part: number) => nose + part * (joint - nose);
  const eye = { x: nose + (joint - nose) * 0.16, y: MIDDLE - half * 0.28, r: Math.max(8, Math.min(14, half * 0.32)) };
  const fin = linear([look.fins, look.back]);
  const belly = path(
    `M${at(0.55)} ${MIDDLE + half * 0.7} q${half * 0.2} ${half * 0.8} ${half * 0.8} ${half * 0.7} l-8 -${half} Z`,
    { fill: fin },
  );
  const back = path(
    `M${at(0.32)} ${MIDDLE - half * 0.85} Q${at(0.44)} ${MIDDLE - half * 1.75} ${at(0.84)} ${MIDDLE - half * 1.2} L${at(0.8)} ${MIDDLE - half * 0.5} Z`,
    { fill: fin },
  );
  const skin = group(
    [
      path(shape, { fill: linear([look.back, [look.back, 0.34], [look.belly, 0.72], look.belly]) }),
      marksOf(look, size),
      ellipse(at(0.42), MIDDLE - half * 0.72, half * 1.1, half * 0.16, { fill: '#ffffff', opacity: 0.35 }),
    ].join(''),
    { clip: clip(path(shape, { fill: '#000000' })) },
  );
  return drawing(
    SIZE,
    SIZE,
    [
      look.extra === 'glow' ? place(glow(SIZE, look.belly), { x: MIDDLE, y: MIDDLE, opacity: 0.75 }) : '',
      back,
      belly,
      skin,
      path(shape, { stroke: INK, width: 2.5, opacity: 0.35 }),
      path(`M${at(0.28)} ${MIDDLE - half * 0.45} q9 ${half * 0.45} 0 ${half * 0.9}`, {
        stroke: INK,
        width: 3,
        opacity: 0.3,
      }),
      path(
        `M${at(0.38)} ${MIDDLE + half * 0.12} q${half * 0.75} -2 ${half * 0.85} ${half * 0.55} q-${half * 0.5} 6 -${half * 0.85} -${half * 0.2} Z`,
        {
          fill: look.fins,
        },
      ),
      circle(eye.x, eye.y, eye.r, { fill: '#ffffff' }),
      circle(eye.x - eye.r * 0.15, eye.y, eye.r * 0.66, { fill: INK }),
      circle(eye.x - eye.r * 0.42, eye.y - eye.r * 0.3, eye.r * 0.26, { fill: '#ffffff' }),
      path(`M${nose + 5} ${MIDDLE + half * 0.22} q9 7 17 2`, { stroke: INK, width: 3, opacity: 0.6 }),
      extraOf(look, size),
    ].join(''),
    { scale: 1.2 },
  );
}

/** Its joint lies at the left edge, half way up. */
function tail({ shape: [length, height], fins, back }: FishLook): Drawing {
  const w = Math.max(38, length * 62);
  const h = Math.max(56, height * SIZE * 0.95);
  const shape = `M0 ${h / 2 - 6} Q${w * 0.4} ${h * 0.42} ${w} 0 Q${w * 0.66} ${h / 2} ${w} ${h} Q${w * 0.4} ${h * 0.58} 0 ${h / 2 + 6} Z`;
  return drawing(
    w,
    h,
    path(shape, { fill: linear([back, [fins, 0.45]], true) }) + path(shape, { stroke: INK, width: 2, opacity: 0.25 }),
    { scale: 1.2 },
  );
}

const isDrawn = (look: FishKind['look']): look is FishLook => typeof look !== 'string';

/** The pictures of a kind: as an item, and the parts of its figure. */
export function fishPictures({ id, look, type }: FishKind): Record<string, Drawing> {
  if (!isDrawn(look)) {
    const picture = emoji(look);
    // Rubbish is shown as it is, the others have a figure.
    return type === 5
      ? { [`fish_${id}`]: picture }
      : { [`fish_${id}`]: picture, [`fish_${id}_body`]: emoji(look, { size: 150 }) };
  }
  const { joint } = measure(look);
  const [front, back] = [body(look), tail(look)];
  const whole = compose(SIZE, SIZE, [
    place(back, { x: joint + back.width / 2 - 4, y: MIDDLE }),
    place(front, { x: MIDDLE, y: MIDDLE }),
  ]);
  const icon = compose(96, 96, [place(whole, { x: 45, y: 48, scale: 0.5, angle: 14 })]);
  return { [`fish_${id}`]: icon, [`fish_${id}_body`]: front, [`fish_${id}_tail`]: back };
}

/** Swims to the left; on the line ("get") it hangs by its mouth. */
export function fishFigure({ id, look }: FishKind): Puppet {
  if (!isDrawn(look)) {
    const parts = { fish: { picture: `fish_${id}_body` } };
    const idle = motion(2, { fish: [bob(6), sway(5, 0.2)] });
    return puppet({ parts, motions: { idle, swim: idle, get: motion(1, { fish: [sway(9, 0, 2), bob(4)] }) } });
  }
  const { nose, joint } = measure(look);
  const idle = motion(1.6, { fish: [bob(5), sway(3, 0.1)], tail: { width: (time) => 0.86 + wave(0.14, 0, 2)(time) } });
  return puppet({
    parts: {
      // The mouth is what everything turns about.
      fish: { at: [0, 0] },
      tail: {
        picture: `fish_${id}_tail`,
        parent: 'fish',
        at: [joint - MIDDLE - 4, 0],
        pivot: [0, 0.5],
      },
      body: { picture: `fish_${id}_body`, parent: 'fish' },
    },
    motions: {
      idle,
      swim: idle,
      get: motion(0.9, {
        fish: {
          turn: (time) => -90 + wave(7, 0, 2)(time),
          y: () => nose - MIDDLE,
        },
        tail: { turn: wave(16, 0.2, 2) },
      }),
    },
  });
}
