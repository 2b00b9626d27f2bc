import {
  arm,
  body,
  compose,
  type Drawing,
  emoji,
  hop,
  keys,
  leg,
  motion,
  type Part,
  type Pose,
  type Puppet,
  place,
  puppet,
  shake,
  sway,
  swing,
  wave,
} from '../../../../tools/art';

/** What those on each side wear, and where their hats end; hired workers come in straw hats. */
const OUTFITS = {
  owner: { cloth: '#4a9be0', trim: '#f5c542', hat: 'rescue-workers-helmet', brim: 30 },
  enemy: { cloth: '#e0604a', trim: '#5b3f6b', hat: 'billed-cap', brim: 30 },
  hired: { cloth: '#c9a05c', trim: '#7d5a34', hat: 'womans-hat', brim: 42 },
} as const;

/** One for each thing that can happen to a worker. */
const FACES = {
  calm: 'slightly-smiling-face',
  strain: 'persevering-face',
  fear: 'fearful-face',
  joy: 'grinning-squinting-face',
} as const;

type Face = keyof typeof FACES;

const face = (name: string) => compose(60, 60, [place(emoji(name, { size: 56 }), { x: 30, y: 30 })], { scale: 2.2 });

/** All pictures of the workers, by name. */
export function workerPictures(): Record<string, Drawing> {
  const faces = Object.entries(FACES).map(([name, emoji]) => [`home_face_${name}`, face(emoji)]);
  const clothes = Object.entries(OUTFITS).flatMap(([name, { cloth, trim, hat, brim }]) => [
    [`home_${name}_body`, body({ cloth, trim })],
    [`home_${name}_arm`, arm({ cloth })],
    [`home_${name}_leg`, leg({ cloth: '#5c6f8a', boot: '#6b4426' })],
    [`home_${name}_hat`, compose(56, brim, [place(emoji(hat, { size: 50 }), { x: 28, y: 25 })], { scale: 2.2 })],
  ]);
  return Object.fromEntries([...faces, ...clothes]);
}

/** Shows one of the faces. */
const looks = (shown: Face): Record<string, Pose> =>
  Object.fromEntries(Object.keys(FACES).map((name) => [`face_${name}`, { fade: () => (name === shown ? 1 : 0) }]));

/** Both hands on the rope, which runs to the left at the height of the chest. */
const GRIP = -78;

/** Throws all its weight back, three times in four strides, and gives a little between. */
const heave = keys([0, 0], [0.3, 1, 'out'], [0.62, 0.72], [1, 0, 'both']);
const by =
  (amount: number, from = 0) =>
  (time: number) =>
    from + amount * heave(time);

/** A worker who stands to the right of the load and looks at it. Some 105 units high. */
export function worker(outfit: keyof typeof OUTFITS): Puppet {
  const picture = (part: string) => `home_${outfit}_${part}`;
  const parts: Record<string, Part> = {
    shadow: { picture: 'home_shadow', at: [4, 0] },
    figure: {},
    armBack: { parent: 'body', picture: picture('arm'), at: [8, 28], pivot: [0.5, 0.88], angle: GRIP + 6 },
    legBack: { parent: 'figure', picture: picture('leg'), at: [9, 25], pivot: [0.55, 0.94] },
    legFront: { parent: 'figure', picture: picture('leg'), at: [-8, 25], pivot: [0.55, 0.94] },
    body: { parent: 'figure', picture: picture('body'), at: [0, 20], pivot: [0.5, 0.06] },
    head: { parent: 'body', at: [0, 36] },
    ...Object.fromEntries(
      Object.keys(FACES).map((name): [string, Part] => [
        `face_${name}`,
        { parent: 'head', picture: `home_face_${name}`, at: [0, 22], opacity: name === 'calm' ? 1 : 0 },
      ]),
    ),
    hat: { parent: 'head', picture: picture('hat'), at: [1, 37], pivot: [0.5, 0] },
    armFront: { parent: 'body', picture: picture('arm'), at: [-10, 28], pivot: [0.5, 0.88], angle: GRIP },
  };

  return puppet({
    parts,
    motions: {
      /** Waits for the sign. */
      stand: motion(1.8, {
        ...looks('calm'),
        body: { height: (time) => 1 + wave(0.02)(time) },
        head: sway(2, 0.2),
        armFront: { turn: (time) => 62 + wave(4)(time) },
        armBack: { turn: (time) => 74 + wave(-4)(time) },
      }),
      /** Pulls, and gains. */
      pull: motion(0.9, {
        ...looks('strain'),
        figure: { turn: by(-17, -19), x: by(9) },
        body: { height: by(0.05, 1) },
        head: { turn: by(-8, 8) },
        legFront: { turn: by(-16, -16) },
        legBack: { turn: by(12, -2) },
        armFront: { turn: by(12, 14) },
        armBack: { turn: by(12, 14) },
      }),
      /** Pulls as hard, and is dragged along all the same. */
      slip: motion(0.5, {
        ...looks('fear'),
        figure: [{ turn: () => -30, x: wave(3) }, shake(2, 0, 1.4, 4)],
        head: sway(5, 0, 2),
        legFront: { turn: (time) => -34 + wave(12, 0, 2)(time), x: wave(3, 0, 2) },
        legBack: { turn: (time) => -14 - wave(12, 0, 2)(time), x: wave(-3, 0, 2) },
        armFront: { turn: () => 20 },
        armBack: { turn: () => 20 },
      }),
      /** The load is home. */
      cheer: motion(0.6, {
        ...looks('joy'),
        figure: hop(26),
        armFront: swing([0, -70], [0.5, -50], [1, -70]),
        armBack: swing([0, 250], [0.5, 230], [1, 250]),
      }),
      /** It is gone. */
      fall: motion(0.7, {
        ...looks('fear'),
        figure: { turn: keys([0, -20], [0.45, 62, 'in'], [0.65, 56, 'out'], [1, 62]), y: keys([0, 0], [0.5, 6]) },
        armFront: swing([0, 0], [0.5, -60, 'out']),
        armBack: swing([0, 0], [0.5, -40, 'out']),
      }),
    },
  });
}
