import { compose, type Drawing, drawing, type Placement, place } from './drawing';
import { emoji } from './emoji';
import { blur, circle, clip, ellipse, group, linear, path } from './svg';
import { shade } from './tones';

/**
 * Parts of people and mounts, in the soft light of the emoji. Figures look to the left; a standing person is some 116
 * units high. They are shown up to twice as large on the main screen.
 */
const SCALE = 3;

/** A shape with volume: light from above on the left, shade below. */
export function soft(shape: string, colour: string): string {
  const body = path(shape, { fill: linear([shade(colour, 0.22), [colour, 0.45], shade(colour, -0.28)]) });
  return (
    body +
    group(
      path(shape, {
        stroke: shade(colour, 0.55),
        width: 2.4,
        filter: blur(1.1),
        opacity: 0.5,
        more: 'transform="translate(1 1.4)"',
      }),
      { clip: clip(`<path d="${shape}"/>`) },
    )
  );
}

interface Headgear extends Omit<Placement, 'x' | 'y'> {
  emoji: string;
  /** Place of its middle, in units from the middle of the face, downwards. */
  x?: number;
  y?: number;
  size?: number;
}

/** A face of the emoji set, with something on it if you like. 76 × 84 units, the neck at the bottom. */
export function head(face: string, headgear?: Headgear, tint?: string): Drawing {
  const parts = [place(emoji(face, { size: 68, tint }), { x: 38, y: 49 })];
  if (headgear) {
    const { emoji: name, x = 0, y = -30, size = 44, ...rest } = headgear;
    parts.push(place(emoji(name, { size }), { x: 38 + x, y: 49 + y, ...rest }));
  }
  return compose(76, 84, parts, { scale: SCALE });
}

export interface Clothes {
  cloth: string;
  /** Hem, belt and collar. */
  trim: string;
}

/** 44 × 42 units. */
export function body({ cloth, trim }: Clothes): Drawing {
  const tunic = 'M13 3 Q22 0 31 3 Q37 7 38 17 L41 36 Q42 40 37 40 H7 Q2 40 3 36 L6 17 Q7 7 13 3 Z';
  const content = [
    soft(tunic, cloth),
    group(path('M2 33 Q22 38 42 33 V42 H2 Z', { fill: shade(cloth, -0.18), opacity: 0.55 }), {
      clip: clip(`<path d="${tunic}"/>`),
    }),
    soft('M5.5 23 Q22 27.5 38.5 23 L39.4 29 Q22 33.5 4.6 29 Z', trim),
    soft(
      'M18.5 23.5 H25.5 Q27 23.5 27 25 V30 Q27 31.5 25.5 31.5 H18.5 Q17 31.5 17 30 V25 Q17 23.5 18.5 23.5 Z',
      '#f8c33c',
    ),
    soft('M12 3 Q22 12 32 3 Q34 5 33 8 Q22 16 11 8 Q10 5 12 3 Z', trim),
  ];
  return drawing(44, 42, content.join(''), { scale: SCALE });
}

/** 18 × 32 units, the shoulder at the top. */
export function arm({ cloth, skin = '#f3c3a5' }: { cloth: string; skin?: string }): Drawing {
  const content = [
    soft('M9 20 Q15 20 15 26 Q15 31 9 31 Q3 31 3 26 Q3 20 9 20 Z', skin),
    soft('M9 1 Q16 1 16 8 L15.5 21 Q15 24 9 24 Q3 24 2.5 21 L2 8 Q2 1 9 1 Z', cloth),
  ];
  return drawing(18, 32, content.join(''), { scale: SCALE });
}

/** 22 × 28 units, the hip at the top, the toe to the left. */
export function leg({ cloth, boot }: { cloth: string; boot: string }): Drawing {
  const content = [
    soft('M7 1 H17 Q19 1 19 4 L18.5 18 H6.5 L5.5 4 Q5 1 7 1 Z', cloth),
    soft('M7 14 H19 V24 Q19 27 16 27 H4 Q1 27 1.5 23.5 Q2 20.5 6 20 Z', boot),
  ];
  return drawing(22, 28, content.join(''), { scale: SCALE });
}

/** A weapon of the emoji set, upright, the hand near its lower end. 60 × 76 units. */
export function weapon(name: string, options: { angle: number; hue?: number; size?: number } = { angle: 0 }): Drawing {
  const { angle, size = 66, hue } = options;
  return compose(60, 76, [place(emoji(name, { size, hue }), { x: 30, y: 38, angle })], { scale: SCALE });
}

/** 40 × 44 units. */
export function shield(colour: string, trim: string): Drawing {
  const outer = 'M20 1 Q29 6 38 6 Q40 28 20 43 Q0 28 2 6 Q11 6 20 1 Z';
  const inner = 'M20 7 Q27 10.5 33.5 11 Q34 26 20 36.5 Q6 26 6.5 11 Q13 10.5 20 7 Z';
  const content = [
    soft(outer, trim),
    soft(inner, colour),
    circle(20, 20, 6, { fill: shade(trim, -0.3) }),
    circle(20, 19.2, 5.4, { fill: shade(trim, 0.25) }),
  ];
  return drawing(40, 44, content.join(''), { scale: SCALE });
}

interface Coat {
  coat: string;
  mane: string;
  saddle: string;
  /** Something on its forehead. */
  horn?: string;
  /** Stripes or spots: SVG in the 104 × 56 units of its body, which it doesn't leave. */
  marks?: string;
}

const TRUNK = 'M14 8 Q34 2 54 7 Q80 0 95 10 Q105 22 98 40 Q92 54 74 50 Q52 46 36 51 Q14 56 6 42 Q-2 20 14 8 Z';

/** The seven pictures of a horse-like mount, by the names that its figure asks for. */
export function mount(prefix: string, { coat, mane, saddle, horn, marks }: Coat): Record<string, Drawing> {
  const draw = (width: number, height: number, ...content: string[]) =>
    drawing(width, height, content.join(''), { scale: SCALE });
  const hoof = shade(mane, -0.2);
  const legOf = (colour: string) =>
    draw(
      24,
      50,
      soft('M4 2 Q12 -2 20 3 Q21 16 17 26 L17.5 42 H7.5 L8 27 Q2 15 4 2 Z', colour),
      soft('M6.5 40 H18 L19.5 47 Q19.5 49 17 49 H6 Q4 49 4.5 47 Z', hoof),
    );
  return {
    [`${prefix}_tail`]: draw(
      40,
      56,
      soft('M4 6 Q14 -2 25 6 Q39 18 35 40 Q33 52 24 54 Q28 42 22 32 Q14 20 4 18 Q0 11 4 6 Z', mane),
    ),
    [`${prefix}_leg1`]: legOf(coat),
    [`${prefix}_leg2`]: legOf(shade(coat, -0.24)),
    [`${prefix}_body2`]: draw(
      104,
      56,
      soft(TRUNK, coat),
      marks ? group(marks, { clip: clip(`<path d="${TRUNK}"/>`) }) : '',
    ),
    [`${prefix}_body1`]: draw(
      46,
      50,
      soft('M6 8 Q23 2 40 8 L44 40 Q24 50 2 40 Z', saddle),
      soft('M3 34 Q23 43 43 34 L44 40 Q24 50 2 40 Z', '#f8c33c'),
      soft('M8 6 Q12 0 18 5 Q26 8 32 4 Q40 -1 41 7 Q40 15 24 15 Q8 15 8 6 Z', '#7a4526'),
    ),
    [`${prefix}_neck`]: draw(
      50,
      64,
      soft('M27 2 Q42 6 45 20 Q50 36 47 58 Q38 64 33 56 Q36 38 26 22 Q18 8 27 2 Z', mane),
      soft('M10 6 Q22 0 30 10 Q42 26 42 54 Q30 64 14 56 Q8 48 12 34 Q4 20 10 6 Z', coat),
    ),
    [`${prefix}_head`]: draw(
      60,
      56,
      horn ? soft('M31 12 L20 -1 L38 8 Z', horn) : '',
      soft('M40 2 Q48 4 47 16 L38 16 Q36 8 40 2 Z', coat),
      soft('M34 12 Q48 8 54 18 Q58 30 48 38 Q40 44 28 44 Q22 54 11 53 Q1 51 3 41 Q5 33 16 27 Q24 14 34 12 Z', coat),
      soft('M12 34 Q20 36 22 44 Q18 54 10 52.6 Q2 50 3.4 41 Q5 35 12 34 Z', shade(coat, 0.4)),
      soft('M36 8 Q46 2 52 12 Q60 24 54 36 Q48 28 46 20 Q38 18 32 20 Q30 12 36 8 Z', mane),
      ellipse(33, 27, 3.4, 4.2, { fill: '#2c1a20' }),
      circle(31.8, 25.4, 1.3, { fill: '#ffffff' }),
      circle(9, 42, 1.5, { fill: shade(coat, -0.5) }),
    ),
  };
}
