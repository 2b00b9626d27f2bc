import {
  art,
  blur,
  breathe,
  circle,
  clip,
  compose,
  drawing,
  ellipse,
  emoji,
  group,
  linear,
  motion,
  path,
  place,
  plant,
  puppet,
  radial,
  rect,
  sway,
} from '../../../../tools/art';

/** The beach at dusk, where the team camps. */
const CAMP = { width: 682, height: 560 };

const STARS = Array.from({ length: 26 }, (_, index) =>
  circle((index * 167) % CAMP.width, 16 + ((index * 53) % 130), 1.4 + (index % 3) * 0.7, {
    fill: '#fff6d0',
    opacity: 0.85,
  }),
);

const camp = drawing(
  CAMP.width,
  CAMP.height,
  [
    group(
      [
        rect(0, 0, CAMP.width, CAMP.height, 0, {
          fill: linear(['#2b3274', ['#6a4f9c', 0.2], ['#e88a7a', 0.36], '#f9c58a']),
        }),
        ...STARS,
        circle(592, 62, 70, {
          fill: radial([
            ['#fff3c4', 0, 0.6],
            ['#fff3c4', 1, 0],
          ]),
        }),
        place(emoji('full-moon', { size: 62 }), { x: 592, y: 62 }),
        path('M0 178 H682 V260 H0 Z', { fill: linear(['#f09a86', '#5b5fa8']) }),
        ...[0, 1, 2, 3, 4, 5].map((wave) =>
          path(`M${40 + wave * 112} ${196 + (wave % 3) * 12} q18 -6 36 0`, {
            stroke: '#ffe2b8',
            width: 4,
            opacity: 0.6,
          }),
        ),
        place(emoji('sailboat', { size: 58 }), { x: 110, y: 172 }),
        path('M0 232 C120 208 260 226 380 214 S600 216 682 230 V560 H0 Z', {
          fill: linear(['#d9a16c', ['#b87b55', 0.5], '#7d4f47']),
        }),
        ellipse(341, 496, 330, 120, {
          fill: radial([
            ['#ffb45a', 0, 0.75],
            ['#ffb45a', 1, 0],
          ]),
        }),
        plant([
          { name: 'palm-tree', x: 34, y: 300, size: 150 },
          { name: 'palm-tree', x: 656, y: 306, size: 160, mirror: true },
          { name: 'spiral-shell', x: 70, y: 536, size: 40 },
          { name: 'coconut', x: 612, y: 536, size: 44 },
          { name: 'backpack', x: 520, y: 540, size: 64 },
          { name: 'world-map', x: 166, y: 534, size: 58 },
        ]),
      ].join(''),
      { clip: clip(rect(0, 0, CAMP.width, CAMP.height, 24, { fill: '#fff' })) },
    ),
  ].join(''),
  { scale: 1.2 },
);

const wood = compose(120, 60, [
  place(emoji('wood', { size: 66 }), { x: 40, y: 30, angle: 24 }),
  place(emoji('wood', { size: 66 }), { x: 80, y: 30, angle: -24, mirror: true }),
]);

const fire = puppet({
  parts: {
    glow: { picture: 'hunt_fireLight', at: [0, 50], opacity: 0.7 },
    back: { picture: 'hunt_flameBack', at: [0, 16], pivot: [0.5, 0] },
    wood: { picture: 'hunt_wood', at: [0, 18] },
    front: { picture: 'hunt_flame', at: [0, 10], pivot: [0.5, 0] },
  },
  motions: {
    burn: motion(1.6, {
      glow: breathe(0.06),
      back: [breathe(0.09, 0.2, 2), sway(5, 0.1)],
      front: [breathe(0.12, 0, 3), sway(4)],
    }),
  },
});

/** A seat that waits for somebody. */
const free = (size: number) =>
  drawing(
    size,
    size,
    [
      circle(size / 2, size / 2, size / 2 - 4, { fill: '#fff6dc', opacity: 0.35 }),
      circle(size / 2, size / 2, size / 2 - 5, {
        stroke: '#b98a55',
        width: 5,
        more: `stroke-dasharray="${size / 8} ${size / 7}"`,
      }),
      path(`M${size / 2} ${size * 0.34} V${size * 0.66} M${size * 0.34} ${size / 2} H${size * 0.66}`, {
        stroke: '#b98a55',
        width: 7,
      }),
    ].join(''),
  );

const TENTS = [0, 150, 260];

export default art(
  {
    hunt_camp: camp,
    ...Object.fromEntries(TENTS.map((hue, index) => [`hunt_tent${index + 1}`, emoji('tent', { size: 180, hue })])),
    hunt_flame: emoji('fire', { size: 84 }),
    hunt_flameBack: emoji('fire', { size: 108, hue: -14 }),
    hunt_wood: wood,
    hunt_fireLight: drawing(
      240,
      200,
      ellipse(120, 100, 96, 76, {
        fill: radial([
          ['#ffd27a', 0, 0.9],
          ['#ffd27a', 1, 0],
        ]),
        filter: blur(4),
      }),
    ),
    hunt_free: free(96),
    hunt_crown: emoji('crown', { size: 44 }),
    hunt_recruit: emoji('megaphone', { size: 64 }),
    hunt_applications: emoji('incoming-envelope', { size: 64 }),
    hunt_settings: emoji('gear', { size: 64 }),
    hunt_invite: emoji('handshake', { size: 64 }),
    hunt_leave: emoji('door', { size: 64 }),
  },
  { skeletons: { 'spine/hunt_fire': fire } },
);
