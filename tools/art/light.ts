import { type Drawing, drawing } from './drawing';
import { blur, circle, ellipse, filter, group, linear, path, radial } from './svg';

/** Light, air and sparks. Most are white, to be tinted where they are shown. */

/** A soft round light. */
export function glow(size: number, colour = '#ffffff'): Drawing {
  const middle = size / 2;
  const light = radial([
    [colour, 0],
    [colour, 0.25, 0.75],
    [colour, 0.6, 0.22],
    [colour, 1, 0],
  ]);
  return drawing(size, size, circle(middle, middle, middle, { fill: light }), { scale: 1 });
}

/** The light around a lamp, a fire or a window. */
export const halo = (x: number, y: number, r: number, colour: string, strength: number) =>
  circle(x, y, r, {
    fill: radial([
      [colour, 0, strength],
      [colour, 0.4, strength * 0.45],
      [colour, 1, 0],
    ]),
  });

/** Rays that leave the middle, to be turned slowly. */
export function rays(size: number, count = 12): Drawing {
  const middle = size / 2;
  const wedge = (360 / count / 2) * 0.9;
  const at = (angle: number) => {
    const turn = (angle * Math.PI) / 180;
    return `${(middle + middle * Math.cos(turn)).toFixed(1)} ${(middle + middle * Math.sin(turn)).toFixed(1)}`;
  };
  const shapes = Array.from({ length: count }, (_, i) => {
    const angle = (i * 360) / count;
    return `M${middle} ${middle} L${at(angle - wedge / (i % 2 ? 2.4 : 1.2))} L${at(angle + wedge / (i % 2 ? 2.4 : 1.2))} Z`;
  });
  // The gradient spans the whole circle, so all rays go in one path.
  const light = radial([
    ['#ffffff', 0, 0.95],
    ['#ffffff', 0.45, 0.5],
    ['#ffffff', 1, 0],
  ]);
  return drawing(size, size, path(shapes.join(' '), { fill: light }), { scale: 1 });
}

/** The shadow on the ground below a figure. */
export function groundShadow(width: number, height: number): Drawing {
  const dark = radial([
    ['#3a2b1a', 0, 0.32],
    ['#3a2b1a', 0.6, 0.22],
    ['#3a2b1a', 1, 0],
  ]);
  return drawing(width, height, ellipse(width / 2, height / 2, width / 2, height / 2, { fill: dark }), { scale: 1 });
}

/** A heap of round puffs with light from above. */
function puffs(
  width: number,
  height: number,
  circles: [x: number, y: number, r: number][],
  top: string,
  bottom: string,
): string {
  const shape = (dx: number, dy: number, grow: number, fill: string) =>
    circles.map(([x, y, r]) => circle(x + dx, y + dy, r + grow, { fill })).join('');
  return shape(0, height * 0.035, 0, bottom) + shape(0, -height * 0.02, -width * 0.008, top);
}

export function cloud(variant: 1 | 2): Drawing {
  const circles: [number, number, number][] =
    variant === 1
      ? [
          [44, 74, 32],
          [86, 56, 44],
          [136, 62, 38],
          [176, 78, 28],
          [108, 78, 34],
        ]
      : [
          [36, 62, 24],
          [70, 50, 32],
          [108, 60, 26],
          [74, 66, 24],
        ];
  const [width, height] = variant === 1 ? [212, 116] : [144, 92];
  return drawing(width, height, puffs(width, height, circles, '#ffffff', '#d3e8f7'), { scale: 1.6 });
}

export function smoke(): Drawing {
  const soft = radial([
    ['#ffffff', 0, 0.95],
    ['#ffffff', 0.55, 0.7],
    ['#ffffff', 1, 0],
  ]);
  const puff = (x: number, y: number, r: number) => circle(x, y, r, { fill: soft });
  return drawing(128, 128, [puff(50, 74, 44), puff(82, 66, 42), puff(64, 46, 40)].join(''), { scale: 1 });
}

/** A four-pointed sparkle. */
export function spark(size: number): Drawing {
  const shape = 'M32 2 Q34.5 29.5 62 32 Q34.5 34.5 32 62 Q29.5 34.5 2 32 Q29.5 29.5 32 2 Z';
  const light = radial([
    ['#ffffff', 0],
    ['#ffffff', 0.5, 0.5],
    ['#ffffff', 1, 0],
  ]);
  const body = circle(32, 32, 22, { fill: light, opacity: 0.6 }) + path(shape, { fill: '#ffffff' });
  return drawing(size, size, `<g transform="scale(${size / 64})">${body}</g>`);
}

/** A ring that spreads and fades. */
export function ring(size: number): Drawing {
  const light = radial([
    ['#ffffff', 0, 0],
    ['#ffffff', 0.68, 0],
    ['#ffffff', 0.86, 0.95],
    ['#ffffff', 1, 0],
  ]);
  return drawing(size, size, circle(size / 2, size / 2, size / 2, { fill: light }), { scale: 1 });
}

/** Light that rises from the ground. */
export function beam(width: number, height: number): Drawing {
  const up = linear([
    ['#ffffff', 0, 0],
    ['#ffffff', 0.6, 0.4],
    ['#ffffff', 1, 0.9],
  ]);
  const shape = `M${width * 0.06} 0 H${width * 0.94} L${width * 0.78} ${height} H${width * 0.22} Z`;
  return drawing(width, height, group(path(shape, { fill: up }), { filter: blur(width * 0.035) }), { scale: 1 });
}

export function confetti(colour: string, shape: 1 | 2 | 3 | 4): Drawing {
  const d = {
    1: 'M4 6 L20 4 L18 16 L6 18 Z',
    2: 'M3 12 Q8 2 13 11 T21 10 L21 15 Q15 22 12 15 T3 17 Z',
    3: 'M12 3 L21 19 H3 Z',
    4: 'M12 3 A9 9 0 1 0 12 21 A9 9 0 1 0 12 3 Z',
  }[shape];
  return drawing(
    24,
    24,
    path(d, { fill: colour }) +
      path(d, {
        fill: linear([
          ['#ffffff', 0, 0.45],
          ['#ffffff', 0.6, 0],
        ]),
      }),
  );
}

/** The shape grown on all sides, its corners round: about as much as it is blurred. */
const widened = (deviation: number, result: string) =>
  `<feGaussianBlur in="SourceAlpha" stdDeviation="${deviation}"/>` +
  `<feComponentTransfer result="${result}"><feFuncA type="linear" slope="9" intercept="-0.7"/></feComponentTransfer>`;

/** The same with a light rim and a thin shade around it, so that it stands out from a ground of its own colour. */
export function rimmed(picture: Drawing): Drawing {
  const { width, height, body } = picture;
  const rim = filter(
    [
      widened(1.9, 'wide'),
      widened(3, 'wider'),
      '<feFlood flood-color="#fffaf0"/><feComposite in2="wide" operator="in" result="rim"/>',
      '<feFlood flood-color="#1e1408" flood-opacity="0.45"/><feComposite in2="wider" operator="in" result="shade"/>',
      '<feMerge><feMergeNode in="shade"/><feMergeNode in="rim"/><feMergeNode in="SourceGraphic"/></feMerge>',
    ].join(''),
  );
  // Smaller by as much as the rim takes.
  const fit = 1 - 7 / Math.min(width, height);
  const transform = `translate(${(width * (1 - fit)) / 2} ${(height * (1 - fit)) / 2}) scale(${fit})`;
  return { ...picture, body: group(body, { filter: rim, transform }) };
}
