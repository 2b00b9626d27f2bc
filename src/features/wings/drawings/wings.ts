/*
 * Draws the right wing of each look as vector paths, together with the gear for the clockwork
 * shoulder. Most wings are rows of feathers along a curved arm or a membrane between fingers,
 * while the leaf and the butterfly have outlines of their own. Pieces are made pointing right from
 * the origin and then turned into place, or written straight in picture coordinates, where y grows
 * downwards. Whatever is joined later lies on top, so the order of the pieces matters.
 */
import {
  circle,
  type Drawing,
  drawing,
  ellipse,
  group,
  linear,
  path,
  radial,
  shade,
  soft,
} from '../../../../tools/art';

/**
 * Wings on somebody's right as we look at his back: they grow out of the shoulder and spread to the right. The left one
 * is the same picture, mirrored by the skeleton. They are shown up to four times as large as on a small figure.
 */
const WIDTH = 176;
const HEIGHT = 200;
/**
 * The arm, the front edge, the membrane and SHOULDER all start from here; SHOULDER comes to about
 * (0.08, 0.34). Stars, dew, spots and the ends of fingers are plain picture coordinates and would
 * not move along.
 */
const ROOT = { x: 14, y: 132 };

/** Where the shoulder lies in the picture, from the left and from the bottom. */
export const SHOULDER: [x: number, y: number] = [ROOT.x / WIDTH, 1 - ROOT.y / HEIGHT];

const picture = (...parts: string[]) => drawing(WIDTH, HEIGHT, parts.join(''), { scale: 1.6 });

/**
 * Not clamped: a part below 0 or above 1 goes beyond the two ends.
 */
const between = (from: number, to: number, part: number) => from + (to - from) * part;
/**
 * One decimal keeps the paths short, and going back to a number drops a trailing zero, so 3.0 is
 * written as 3.
 */
const fixed = (value: number) => Number(value.toFixed(1));

/** Turned counter-clockwise around a place. */
const at = (x: number, y: number, angle: number, content: string) =>
  group(content, { transform: `translate(${fixed(x)} ${fixed(y)}) rotate(${fixed(-angle)})` });

// ---- Feathers

interface Feathers {
  /**
   * At least 2, since row divides by count - 1; a single feather would get 0 / 0 and NaN in its
   * path.
   */
  count: number;
  /** From the shoulder to the tip of the arm. */
  lengths: [number, number];
  /**
   * In degrees from the shoulder to the tip of the arm; 0 points right and positive angles point
   * up. With -74 and 30 the feathers fan from nearly straight down to slightly raised.
   */
  angles: [number, number];
  width: number;
  /**
   * From the shoulder to the tip, both as # and six hex digits, because mix reads them by
   * position.
   */
  colours: [string, string];
  /** Of its end. */
  tip?: string;
  /**
   * Gives an outline that starts at the origin and runs right for the length. PLUME is used when
   * it is left out.
   */
  shape?: (length: number, width: number) => string;
}

const PLUME = (length: number, width: number) =>
  `M0 ${-width * 0.2} C${length * 0.3} ${-width * 0.75} ${length * 0.8} ${-width * 0.7} ${length} ${width * 0.1} ` +
  `C${length * 0.82} ${width * 0.62} ${length * 0.35} ${width * 0.6} 0 ${width * 0.35} Z`;

/** Licks upwards, like a flame. */
const FLAME = (length: number, width: number) =>
  `M0 0 C${length * 0.3} ${-width} ${length * 0.55} ${-width * 0.1} ${length * 0.74} ${-width * 0.75} ` +
  `Q${length * 0.86} ${-width * 0.95} ${length} ${-width * 1.25} Q${length * 1.02} ${-width * 0.1} ${length * 0.78} ${width * 0.4} ` +
  `C${length * 0.5} ${width * 0.85} ${length * 0.25} ${width * 0.6} 0 ${width * 0.4} Z`;

/** A splinter of ice. */
const SHARD = (length: number, width: number) =>
  `M0 0 L${length * 0.22} ${-width * 0.55} L${length * 0.8} ${-width * 0.42} L${length} 0 L${length * 0.72} ${width * 0.5} L${length * 0.2} ${width * 0.5} Z`;

/** The arm goes up from the shoulder and bends outwards. */
const arm = (part: number) => ({
  x: ROOT.x + 58 * part ** 1.25,
  y: ROOT.y - 76 * part + 18 * part ** 3,
});

/**
 * Blends each channel by itself. Halfway between #f7e6c4 and #fff8e6 the channels are 251, 239 and
 * 213, so the result is #fbefd5. The short form with three digits would end in NaN.
 */
function mix(from: string, to: string, part: number) {
  const channel = (colour: string, place: number) => Number.parseInt(colour.slice(place, place + 2), 16);
  const mixed = [1, 3, 5].map((place) => Math.round(between(channel(from, place), channel(to, place), part)));
  // Without the padding a channel below 16 would give one digit and shift those after it.
  return `#${mixed.map((value) => value.toString(16).padStart(2, '0')).join('')}`;
}

/** A row of feathers along the arm; those near the shoulder lie on top. */
function row({ count, lengths, angles, width, colours, tip, shape = PLUME }: Feathers) {
  return Array.from({ length: count }, (_, index) => {
    // Runs from 1 down to 0, so the feather at the tip of the arm is drawn first and the one at
    // the shoulder last, over the others.
    const part = 1 - index / (count - 1);
    // Part 0 is the shoulder itself, 0.5 lies near (38, 96) and 1 at (72, 74).
    const { x, y } = arm(part);
    // The exponent lets lengths grow faster near the shoulder: halfway between 48 and 82 a feather
    // is about 67.5 long, not 65.
    const length = between(lengths[0], lengths[1], part ** 0.8);
    const outline = shape(length, width);
    const colour = mix(colours[0], colours[1], part);
    // The same outline once more, invisible up to 0.62 and nearly opaque at 1, so the feather's
    // own colour shows through before its end.
    const end = tip
      ? path(outline, {
          fill: linear(
            [
              [tip, 0, 0],
              [tip, 0.62, 0],
              [tip, 1, 0.95],
            ],
            true,
          ),
        })
      : '';
    // Starts at 4 and stops at 0.86 of the length, which keeps the line short of both ends of the
    // feather.
    const quill = path(`M4 0 Q${length * 0.5} ${-width * 0.18} ${length * 0.86} ${width * 0.02}`, {
      stroke: shade(colour, -0.3),
      width: 1.1,
      opacity: 0.35,
    });
    // The end colour and the quill must follow the body, which would hide them. Turning the whole
    // group lets every shape be drawn level.
    return at(x, y, between(angles[0], angles[1], part), soft(outline, colour) + end + quill);
  }).join('');
}

/** The front edge of a feathered wing. */
const edge = (colour: string) =>
  soft(
    `M${ROOT.x - 8} ${ROOT.y + 8} Q${ROOT.x - 8} ${ROOT.y - 54} ${ROOT.x + 34} ${ROOT.y - 72} Q${ROOT.x + 66} ${ROOT.y - 80} ` +
      `${ROOT.x + 70} ${ROOT.y - 56} Q${ROOT.x + 44} ${ROOT.y - 56} ${ROOT.x + 26} ${ROOT.y - 30} Q${ROOT.x + 14} ${ROOT.y - 8} ${ROOT.x + 8} ${ROOT.y + 12} Z`,
    colour,
  );

// ---- Skin between bones

/** The membrane of bats and dragons: fingers that end at the given places, and skin that hangs between them. */
function membrane(skin: string, bone: string, width: number, ends: [x: number, y: number][], claw?: string) {
  // At (60, 48). Skin, fingers, arm and claw all meet here, so moving it reshapes the whole wing.
  const wrist = { x: ROOT.x + 46, y: ROOT.y - 84 };
  const scallops = ends
    .slice(1)
    .map(([x, y], index) => {
      // The list was cut by its first entry, so this index points at the end before the current
      // one, where the curve begins.
      const [fromX, fromY] = ends[index];
      const [middleX, middleY] = [(fromX + x) / 2, (fromY + y) / 2];
      // The control point is drawn 30 percent of the way towards a place 20 below the wrist, so
      // the skin sags inwards. From (164, 30) to (160, 96) this gives Q131.4 64.5 160 96.
      return `Q${fixed(between(middleX, wrist.x, 0.3))} ${fixed(between(middleY, wrist.y + 20, 0.3))} ${x} ${y}`;
    })
    .join(' ');
  // At least one end is needed. They must follow the rim from the top of the wing down, since the
  // outline visits them in this order before it returns to the shoulder.
  const [firstX, firstY] = ends[0];
  const shape =
    `M${ROOT.x - 4} ${ROOT.y} Q${ROOT.x + 4} ${ROOT.y - 60} ${wrist.x} ${wrist.y} ` +
    `Q${fixed(between(wrist.x, firstX, 0.5))} ${fixed(between(wrist.y, firstY, 0.5) - 10)} ${firstX} ${firstY} ${scallops} ` +
    `Q${ROOT.x + 24} ${ROOT.y + 18} ${ROOT.x - 4} ${ROOT.y} Z`;
  // The darker line is 1.6 wider and lies below, which leaves a rim of 0.8 on either side.
  const finger = (line: string, thick: number) =>
    path(line, { stroke: shade(bone, -0.35), width: thick + 1.6 }) + path(line, { stroke: bone, width: thick });
  const fingers = ends.map(([x, y]) =>
    finger(
      `M${wrist.x} ${wrist.y} Q${fixed(between(wrist.x, x, 0.5) + 4)} ${fixed(between(wrist.y, y, 0.5) - 8)} ${x} ${y}`,
      width * 0.5,
    ),
  );
  // The arm comes after the fingers and covers their beginnings; the claw, or a round joint where
  // there is none, then hides where all of them meet.
  return [
    soft(shape, skin),
    path(shape, {
      fill: radial(
        [
          [shade(skin, 0.6), 0, 0.75],
          [skin, 1, 0],
        ],
        0.62,
        0.42,
        0.5,
      ),
    }),
    ...fingers,
    finger(`M${ROOT.x - 2} ${ROOT.y + 2} Q${ROOT.x + 4} ${ROOT.y - 56} ${wrist.x} ${wrist.y}`, width),
    claw
      ? soft(
          `M${wrist.x - 7} ${wrist.y + 3} Q${wrist.x - 8} ${wrist.y - 16} ${wrist.x + 8} ${wrist.y - 30} Q${wrist.x + 4} ${wrist.y - 12} ${wrist.x + 8} ${wrist.y + 2} Z`,
          claw,
        )
      : circle(wrist.x, wrist.y, width * 0.8, { fill: bone, stroke: shade(bone, -0.35), width: 1 }),
  ].join('');
}

// ---- The others

function leaf(length: number, width: number, colour: string) {
  const veins = [0.25, 0.42, 0.59, 0.76].flatMap((part) => {
    // The sine is small near the stem and the tip, so veins shorten there as the leaf narrows. For
    // a leaf of 126 by 32 the first pair runs from 31.5 to 47.9 along it and 14.5 to each side.
    const reach = width * 0.85 * Math.sin(Math.PI * part ** 0.8);
    return [-1, 1].map(
      (side) => `M${fixed(length * part)} 0 L${fixed(length * (part + 0.13))} ${fixed(side * reach * 0.62)}`,
    );
  });
  return (
    soft(
      `M0 0 C${length * 0.14} ${-width} ${length * 0.66} ${-width * 1.05} ${length} ${-width * 0.1} C${length * 0.7} ${width} ${length * 0.16} ${width * 0.95} 0 0 Z`,
      colour,
    ) +
    path(`M2 0 L${length * 0.92} ${-width * 0.05}`, { stroke: shade(colour, 0.5), width: 2.6, opacity: 0.8 }) +
    path(veins.join(' '), { stroke: shade(colour, 0.45), width: 1.6, opacity: 0.6 })
  );
}

const dew = (x: number, y: number, r: number) =>
  circle(x, y, r, { fill: radial(['#ffffff', ['#c9f6ff', 0.5, 0.9], ['#66c9e0', 1, 0.9]], 0.35, 0.3, 0.8) });

function butterfly() {
  const upper = `M${ROOT.x} ${ROOT.y - 8} C${ROOT.x + 10} ${ROOT.y - 92} ${ROOT.x + 86} ${ROOT.y - 132} ${ROOT.x + 146} ${ROOT.y - 110} C${ROOT.x + 160} ${ROOT.y - 70} ${ROOT.x + 118} ${ROOT.y - 18} ${ROOT.x + 58} ${ROOT.y - 6} Q${ROOT.x + 24} ${ROOT.y - 2} ${ROOT.x} ${ROOT.y - 8} Z`;
  const lower = `M${ROOT.x} ${ROOT.y - 6} C${ROOT.x + 40} ${ROOT.y - 16} ${ROOT.x + 106} ${ROOT.y - 14} ${ROOT.x + 112} ${ROOT.y + 18} C${ROOT.x + 112} ${ROOT.y + 40} ${ROOT.x + 84} ${ROOT.y + 40} ${ROOT.x + 76} ${ROOT.y + 60} C${ROOT.x + 58} ${ROOT.y + 62} ${ROOT.x + 22} ${ROOT.y + 42} ${ROOT.x} ${ROOT.y - 6} Z`;
  // Shrinks a shape around the place x, y, which stays where it is: with 28 and 0.84 the shift is
  // 4.5, and 4.5 + 0.84 * 28 is 28 again. The dark shape below is left showing as a border.
  const inner = (shape: string, scale: number, x: number, y: number, colours: [string, string]) =>
    group(path(shape, { fill: radial([colours[0], [colours[1], 0.95]], 0.2, 0.75, 0.95) }), {
      transform: `translate(${fixed(x * (1 - scale))} ${fixed(y * (1 - scale))}) scale(${scale})`,
    });
  const spots = [
    [142, 32, 5],
    [152, 46, 4],
    [150, 62, 3.4],
    [141, 77, 3],
    [128, 90, 2.6],
    [116, 146, 3.4],
    [110, 160, 3],
    [96, 168, 2.6],
  ];
  // Each control point lies 4 left of and 16 above the middle between ROOT and the vein's end, so
  // the veins bow upwards.
  const veins = [
    [120, 40],
    [132, 60],
    [118, 84],
    [92, 104],
  ].map(([x, y]) => `M${ROOT.x + 8} ${ROOT.y - 14} Q${(x + ROOT.x) / 2 - 4} ${(y + ROOT.y) / 2 - 16} ${x} ${y}`);
  // The lower wing goes first, so that the upper one overlaps it, and each dark shape goes before
  // its coloured inside.
  return (
    soft(lower, '#2b2358') +
    inner(lower, 0.84, ROOT.x + 14, ROOT.y + 8, ['#ffd1f3', '#c05be0']) +
    soft(upper, '#2b2358') +
    inner(upper, 0.86, ROOT.x + 18, ROOT.y - 34, ['#b8fbff', '#3f7df0']) +
    path(veins.join(' '), { stroke: '#2b2358', width: 2, opacity: 0.5 }) +
    ellipse(ROOT.x + 62, ROOT.y + 20, 11, 10, { fill: '#2b2358', opacity: 0.75 }) +
    ellipse(ROOT.x + 62, ROOT.y + 20, 6, 5.5, { fill: '#ffe27a' }) +
    spots.map(([x, y, r]) => circle(x, y, r, { fill: '#ffffff', opacity: 0.92 })).join('')
  );
}

/** Plates of brass on a jointed arm. */
function clockwork() {
  const plate = (length: number, width: number) =>
    `M0 ${-width * 0.4} L${length * 0.78} ${-width * 0.62} Q${length} ${-width * 0.5} ${length} ${width * 0.1} L${length * 0.7} ${width * 0.52} L0 ${width * 0.4} Z`;
  const blades = row({
    count: 7,
    lengths: [56, 104],
    angles: [-62, 40],
    width: 19,
    colours: ['#b9722f', '#f2c763'],
    shape: plate,
  });
  // Divides by 6 because row places its 7 blades at the same steps, so each rivet sits on the root
  // of a blade. The two counts have to change together.
  const rivets = Array.from({ length: 7 }, (_, index) => {
    const { x, y } = arm(index / 6);
    return circle(x, y, 3.6, { fill: radial(['#fff6d0', '#c98a35'], 0.35, 0.3, 0.8), stroke: '#6b4015', width: 1 });
  });
  return blades + edge('#a9673a') + rivets.join('');
}

/** A wheel for its shoulder. */
export function gear(): Drawing {
  // Ten teeth at 36 degrees fill the circle. They begin at 14 from the middle, so the disc of
  // radius 16, drawn later, covers their inner ends.
  const teeth = Array.from({ length: 10 }, (_, index) =>
    at(24, 24, index * 36, path('M14 -4.4 L22 -3 L22 3 L14 4.4 Z', { fill: '#d99a3d', stroke: '#6b4015', width: 1 })),
  );
  const brass = radial(['#fff0b8', ['#e2a745', 0.6], ['#a8682a', 1]], 0.4, 0.35, 0.7);
  return drawing(
    48,
    48,
    [
      ...teeth,
      circle(24, 24, 16, { fill: brass, stroke: '#6b4015', width: 1.2 }),
      circle(24, 24, 6, { fill: '#6b4015' }),
      circle(24, 24, 3.4, { fill: '#ffd97a' }),
    ].join(''),
  );
}

const STARS: [x: number, y: number, r: number][] = [
  [52, 62, 2.6],
  [84, 44, 2],
  [108, 30, 3],
  [132, 22, 1.8],
  [74, 80, 1.8],
  [102, 66, 2.4],
  [136, 52, 2.6],
  [60, 108, 2],
  [92, 98, 2.8],
  [124, 88, 1.8],
  [76, 132, 2.2],
  [104, 124, 1.6],
];
/**
 * Four points, each three times r from the middle. All curves bend towards the middle, which
 * pinches the sides: with r = 3 at (108, 30) the points reach x 99 and 117, y 21 and 39.
 */
const twinkle = ([x, y, r]: (typeof STARS)[number]) =>
  path(
    `M${x} ${y - 3 * r} Q${x} ${y} ${x + 3 * r} ${y} Q${x} ${y} ${x} ${y + 3 * r} Q${x} ${y} ${x - 3 * r} ${y} Q${x} ${y} ${x} ${y - 3 * r} Z`,
    { fill: '#ffffff' },
  );

/** One wing of each kind, by its look. */
export const RIGHT_WINGS: Record<string, Drawing> = {
  fledgling: picture(
    row({ count: 7, lengths: [48, 82], angles: [-74, 30], width: 21, colours: ['#f7e6c4', '#fff8e6'], tip: '#c99a62' }),
    row({ count: 6, lengths: [28, 42], angles: [-80, 24], width: 19, colours: ['#fff3d8', '#fffdf6'] }),
    edge('#fffaf0'),
  ),

  leaf: picture(
    at(ROOT.x, ROOT.y + 2, -38, leaf(92, 24, '#3f9a4a')),
    at(ROOT.x, ROOT.y - 2, 6, leaf(126, 32, '#58b84a')),
    at(ROOT.x, ROOT.y - 4, 46, leaf(150, 36, '#86d152')),
    dew(92, 62, 5.5),
    dew(108, 122, 4),
    dew(60, 106, 3),
  ),

  bat: picture(
    membrane('#6b4a9c', '#3b2a5c', 6, [
      [164, 30],
      [160, 96],
      [116, 148],
      [62, 168],
    ]),
  ),

  butterfly: picture(butterfly()),

  clockwork: picture(clockwork()),

  frost: picture(
    row({ count: 5, lengths: [62, 124], angles: [-66, 54], width: 30, colours: ['#4aa3e6', '#b4ecff'], shape: SHARD }),
    row({ count: 5, lengths: [40, 84], angles: [-52, 66], width: 20, colours: ['#8fd2fa', '#eefcff'], shape: SHARD }),
    row({ count: 4, lengths: [24, 44], angles: [-40, 80], width: 17, colours: ['#d8f5ff', '#ffffff'], shape: SHARD }),
  ),

  dragon: picture(
    membrane(
      '#d5402f',
      '#7c1f26',
      9,
      [
        [168, 18],
        [172, 84],
        [136, 140],
        [80, 172],
      ],
      '#ffe2a8',
    ),
  ),

  phoenix: picture(
    row({
      count: 8,
      lengths: [64, 112],
      angles: [-82, 46],
      width: 24,
      colours: ['#d8321f', '#ff8a1f'],
      tip: '#ffe45c',
      shape: FLAME,
    }),
    row({ count: 6, lengths: [38, 66], angles: [-84, 44], width: 20, colours: ['#ff7a22', '#ffc23a'], shape: FLAME }),
    edge('#ffd96a'),
  ),

  seraph: picture(
    row({
      count: 9,
      lengths: [56, 122],
      angles: [-78, 44],
      width: 20,
      colours: ['#fff3cf', '#ffffff'],
      tip: '#ffc93c',
    }),
    row({ count: 7, lengths: [36, 68], angles: [-80, 40], width: 18, colours: ['#fffbea', '#ffffff'], tip: '#ffe9a8' }),
    edge('#fff2c4'),
  ),

  starry: picture(
    row({
      count: 9,
      lengths: [60, 118],
      angles: [-74, 48],
      width: 22,
      colours: ['#7a3fc4', '#2b2f8f'],
      tip: '#7fe0ff',
    }),
    row({ count: 7, lengths: [38, 70], angles: [-78, 44], width: 19, colours: ['#b35be0', '#4152c4'] }),
    edge('#2a2470'),
    ...STARS.map(twinkle),
  ),
};
