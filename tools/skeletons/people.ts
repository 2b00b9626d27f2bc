import { bob, breathe, fall, hop, keys, type Motion, motion, type Pose, shake, sway, swing, wave } from './motion';
import { type Part, type Puppet, puppet } from './puppet';

/**
 * People look to the left and stand on the origin; some 115 units high. The parts bear the names of the figures'
 * sprites, so that a figure may be dressed by nodes that follow the bones.
 */
export const PERSON: Record<string, Part> = {
  figure: { scale: 0.9 },
  wing: { parent: 'body', at: [6, 24], pivot: [0.5, 0.4] },
  leg2: { parent: 'figure', at: [-8, 26], pivot: [0.55, 0.94] },
  leg3: { parent: 'figure', at: [9, 26], pivot: [0.55, 0.94] },
  arml: { parent: 'body', at: [15, 30], pivot: [0.5, 0.88], angle: 24 },
  body: { parent: 'figure', at: [0, 21], pivot: [0.5, 0.06] },
  head: { parent: 'body', at: [0, 34], pivot: [0.5, 0.06] },
  shield: { parent: 'arml', at: [0, -20], pivot: [0.5, 0.55], angle: -24 },
  weapon: { parent: 'armr', at: [0, -23], pivot: [0.5, 0.2], angle: 62 },
  armr: { parent: 'body', at: [-15, 30], pivot: [0.5, 0.88], angle: -28 },
};

const BLOW: Motion['events'] = [
  ['hit', 0.46],
  ['fire', 0.46],
  ['move_start', 0.78],
];

/** Legs that stride, each half a step behind the other. */
const stride = (degrees: number): Record<string, Pose> => ({
  leg2: { turn: wave(degrees), y: (time) => Math.max(0, Math.sin((time + 0.25) * 2 * Math.PI)) * 4 },
  leg3: { turn: wave(-degrees), y: (time) => Math.max(0, -Math.sin((time + 0.25) * 2 * Math.PI)) * 4 },
});

const standing: Motion['poses'] = {
  body: breathe(0.025),
  head: [bob(0.9, 0.1), sway(1.2, 0.2)],
  armr: sway(3, 0.12),
  arml: sway(-3, 0.16),
  wing: sway(4, 0.1),
};

/** The arm swings back over the shoulder and strikes to the left, the body goes with it. */
function strike(lean: number): Motion['poses'] {
  return {
    figure: {
      turn: keys([0, 0], [0.28, -lean, 'out'], [0.46, lean * 1.6, 'in'], [0.7, lean], [1, 0]),
      x: keys([0, 0], [0.28, 5, 'out'], [0.46, -14, 'in'], [0.75, -10], [1, 0]),
    },
    armr: swing([0, 0], [0.3, -165, 'out'], [0.47, -38, 'in'], [0.6, -26, 'out'], [1, 0]),
    weapon: swing([0, 0], [0.3, 138, 'out'], [0.47, 92, 'in'], [0.62, 104, 'out'], [1, 0]),
    arml: swing([0, 0], [0.3, 26, 'out'], [0.47, -20, 'in'], [1, 0]),
    head: swing([0, 0], [0.3, -5, 'out'], [0.5, 7, 'in'], [1, 0]),
    leg2: swing([0, 0], [0.46, -18, 'in'], [0.75, -14], [1, 0]),
    leg3: swing([0, 0], [0.46, 20, 'in'], [0.75, 16], [1, 0]),
  };
}

const leap = strike(16);

const PERSON_MOTIONS: Record<string, Motion> = {
  stand: motion(1.8, standing),
  idel: motion(1.8, standing),
  run: motion(0.52, {
    ...stride(38),
    figure: [{ turn: () => 7 }, bob(2.5, 0, 2)],
    body: breathe(0.03),
    head: bob(1.2, 0.15, 2),
    armr: sway(-24),
    arml: sway(24),
    wing: sway(8, 0.1, 2),
  }),
  attack: motion(0.62, strike(9), BLOW),
  critical: motion(
    0.8,
    { ...leap, figure: [leap.figure as Pose, { y: keys([0, 0], [0.3, 34, 'out'], [0.46, 0, 'in']) }] },
    BLOW,
  ),
  drainlife: motion(0.8, { ...strike(9), wing: sway(10, 0, 2) }, BLOW),
  hurt: motion(0.4, {
    figure: [swing([0, 0], [0.2, -14, 'out'], [1, 0]), shake(6)],
    head: swing([0, 0], [0.25, -10, 'out'], [1, 0, 'over']),
    armr: swing([0, 0], [0.25, -36, 'out'], [1, 0]),
    arml: swing([0, 0], [0.25, 36, 'out'], [1, 0]),
  }),
  stun: motion(1.6, {
    figure: sway(3),
    body: breathe(0.02),
    head: [{ turn: () => 8 }, sway(9, 0.12)],
    armr: { turn: wave(6, 0.2) },
    arml: { turn: wave(6, 0.2) },
  }),
  die: motion(0.9, {
    figure: [fall(-86, 0.05, 0.8), { y: keys([0, 0], [0.25, 12, 'out'], [0.5, 17, 'in']) }],
    head: swing([0, 0], [0.3, 12], [0.6, -8]),
    armr: swing([0, 0], [0.5, -70, 'out']),
    arml: swing([0, 0], [0.5, 60, 'out']),
  }),
};

/** A person on foot. Without pictures it only carries the nodes of a figure. */
export function person(pictures: Record<string, string> = {}): Puppet {
  return puppet({ parts: dress(PERSON, pictures), motions: PERSON_MOTIONS });
}

const SEAT = 62;

const MOUNT: Record<string, Part> = {
  h_tail: { parent: 'mount', at: [44, 70], pivot: [0.1, 0.88] },
  h_leg3: { parent: 'mount', at: [-26, 48], pivot: [0.5, 0.94] },
  h_leg2: { parent: 'mount', at: [30, 48], pivot: [0.5, 0.94] },
  h_neck: { parent: 'mount', at: [-34, 56], pivot: [0.66, 0.14] },
  h_head: { parent: 'h_neck', at: [-18, 40], pivot: [0.72, 0.45] },
  h_body2: { parent: 'mount', at: [0, 54] },
  h_leg4: { parent: 'mount', at: [36, 46], pivot: [0.5, 0.94] },
  h_leg1: { parent: 'mount', at: [-34, 46], pivot: [0.5, 0.94] },
  h_body1: { parent: 'mount', at: [4, 60] },
  mount: { parent: 'whole' },
  whole: {},
};

const riding = (rider: Motion['poses']): Motion['poses'] => ({
  ...rider,
  h_body2: breathe(0.02),
  h_neck: sway(2, 0.1),
  h_head: sway(3, 0.2),
  h_tail: sway(7, 0.25),
});

/** Steps of a gallop: hind and fore legs, each a little after the other. */
const gallop: Motion['poses'] = {
  h_leg1: sway(36),
  h_leg3: sway(36, 0.12),
  h_leg4: sway(-36, 0.06),
  h_leg2: sway(-36, 0.18),
  h_neck: sway(6, 0.1),
  h_head: sway(5, 0.25),
  h_tail: [{ turn: () => 24 }, sway(10, 0.3)],
  mount: [bob(5, 0.1), sway(3)],
};

/** The same person on a mount; legs astride. */
export function rider(pictures: Record<string, string> = {}): Puppet {
  const seated = Object.fromEntries(Object.entries(PERSON).filter(([name]) => name !== 'leg2'));
  const parts: Record<string, Part> = {
    leg2: { ...PERSON.leg2, at: [-6, 24], angle: -24 },
    ...MOUNT,
    ...seated,
    figure: { ...PERSON.figure, parent: 'mount', at: [4, SEAT - 8] },
    leg3: { ...PERSON.leg3, at: [2, 26], angle: -18 },
    // Held upright, clear of the mount's head.
    armr: { ...PERSON.armr, angle: -16 },
    weapon: { ...PERSON.weapon, angle: 44 },
  };
  const { stand, attack, critical, drainlife, hurt, stun, die } = PERSON_MOTIONS;
  const astride = ({ seconds, poses, events }: Motion) => {
    const { leg2, leg3, figure, ...rest } = poses;
    const turnOnly = [figure ?? []].flat().map(({ turn }) => ({ turn }));
    const lunge = { whole: { x: keys([0, 0], [0.28, 8, 'out'], [0.46, -18, 'in'], [0.75, -12], [1, 0]) } };
    return motion(seconds, { ...riding({ ...rest, figure: turnOnly }), ...(events.length && lunge) }, events);
  };
  const motions: Record<string, Motion> = {
    stand: astride(stand),
    idel: astride(stand),
    run: motion(0.56, {
      ...gallop,
      figure: [{ turn: () => 6 }, bob(2, 0.25)],
      head: bob(1.5, 0.3),
      armr: sway(6, 0.2),
      arml: sway(6, 0.2),
      wing: sway(9, 0.1),
    }),
    attack: astride(attack),
    critical: astride(critical),
    drainlife: astride(drainlife),
    hurt: motion(hurt.seconds, {
      ...hurt.poses,
      figure: shake(5),
      whole: shake(5),
      h_neck: swing([0, 0], [0.25, -12, 'out'], [1, 0]),
    }),
    stun: astride(stun),
    // He falls off behind; the mount stays.
    die: motion(die.seconds, {
      ...die.poses,
      figure: [
        fall(-86, 0.05, 0.8),
        { x: keys([0, 0], [0.5, 40, 'out']), y: keys([0, 0], [0.2, 12, 'out'], [0.5, -37, 'in']) },
      ],
      h_neck: swing([0, 0], [0.3, -10, 'out'], [1, 24]),
      h_tail: sway(20),
    }),
  };
  return puppet({ parts: dress(parts, pictures), motions });
}

/** A mount by itself. */
export function mountAlone(pictures: Record<string, string> = {}): Puppet {
  const idle = motion(2, riding({ mount: hop(0, 0.9, 1) }));
  return puppet({ parts: dress(MOUNT, pictures), motions: { stand: idle, idel: idle, run: motion(0.56, gallop) } });
}

function dress(parts: Record<string, Part>, pictures: Record<string, string>): Record<string, Part> {
  return Object.fromEntries(Object.entries(parts).map(([name, part]) => [name, { ...part, picture: pictures[name] }]));
}
