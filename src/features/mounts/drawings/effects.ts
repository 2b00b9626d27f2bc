import { keys, type Motion, motion, type Part, type Pose, type Puppet, puppet, wave } from '../../../../tools/art';
import { QUALITY_COLOURS } from '../../pets/drawings/badges';

const SPARKS = 8;

/** Sparks that fly up around a figure, the later ones higher. */
function sparks(parts: Record<string, Part>, spread: number, tint: string) {
  for (let index = 0; index < SPARKS; index++) {
    const x = ((index * 5) % SPARKS) / (SPARKS - 1) - 0.5;
    parts[`spark${index}`] = { picture: 'mount_spark', at: [x * spread, 10], tint, opacity: 0 };
  }
}

function rising(height: number, from: number): Record<string, Pose> {
  return Object.fromEntries(
    Array.from({ length: SPARKS }, (_, index) => {
      const start = from + index * 0.05;
      const size = keys([start, 0.3], [start + 0.15, 1.1], [start + 0.4, 0.2]);
      return [
        `spark${index}`,
        {
          y: keys([start, 0], [start + 0.4, height * (0.6 + ((index * 3) % 5) / 10), 'out']),
          fade: keys([start, 0], [start + 0.06, 1], [start + 0.3, 1], [start + 0.4, 0]),
          width: size,
          height: size,
          turn: (time: number) => time * 160,
        },
      ];
    }),
  );
}

const flash = (size: number, from = 0, to = 0.7): Pose => ({
  fade: keys([from, 0], [from + 0.12, 0.95, 'out'], [to, 0]),
  width: keys([from, size * 0.3], [to, size, 'out']),
  height: keys([from, size * 0.3], [to, size, 'out']),
});

/** A mount has grown; "come2" when it has reached another stage. */
function growing(): Puppet {
  const parts: Record<string, Part> = {
    rays: { picture: 'mount_rays', at: [0, 110], tint: '#ffe79a', opacity: 0 },
    light: { picture: 'mount_light', at: [0, 90], tint: '#fff0b0', opacity: 0 },
  };
  sparks(parts, 260, '#fff3bd');
  const turning: Pose = { turn: (time) => time * 50 };
  return puppet({
    parts,
    motions: {
      come1: motion(0.9, { light: flash(3), ...rising(190, 0.05) }),
      come2: motion(1.4, { rays: [flash(1.1, 0, 0.95), turning], light: flash(4, 0, 0.8), ...rising(260, 0.1) }),
    },
  });
}

/** A small flash on a pip, or around the number of a stage. */
function twinkle(name: string, size: number): Puppet {
  return puppet({
    parts: {
      light: { picture: 'mount_light', tint: '#ffe27a', opacity: 0 },
      spark: { picture: 'mount_spark', opacity: 0 },
    },
    motions: {
      [name]: motion(0.7, { light: flash(size), spark: [flash(size * 1.4), { turn: (time) => time * 180 }] }),
    },
  });
}

/** An offer of each quality: how it comes out of the dust ("come7"), and the light that it stands in ("stand7"). */
function offers(): Puppet {
  const parts: Record<string, Part> = {};
  const motions: Record<string, Motion> = {};
  for (const [index, tint] of QUALITY_COLOURS.entries()) {
    parts[`light${index + 1}`] = { picture: 'mount_light', at: [0, 40], tint, opacity: 0 };
    parts[`rays${index + 1}`] = { picture: 'mount_rays', at: [0, 60], tint, opacity: 0 };
  }
  for (const [index, x] of [-46, 0, 46].entries())
    parts[`dust${index}`] = { picture: 'mount_dust', at: [x, 6], opacity: 0 };
  sparks(parts, 170, '#ffffff');
  const dust = Object.fromEntries(
    [0, 1, 2].map((index): [string, Pose] => [
      `dust${index}`,
      { ...flash(1.5, index * 0.06, 0.6), y: keys([0, 0], [0.6, 26, 'out']) },
    ]),
  );
  for (const index of QUALITY_COLOURS.keys()) {
    const quality = index + 1;
    const isRare = quality >= 5;
    motions[`come${quality}`] = motion(isRare ? 1.3 : 0.7, {
      ...dust,
      [`light${quality}`]: flash(isRare ? 4 : 2.6, 0.1, 0.95),
      ...(isRare && { [`rays${quality}`]: [flash(0.8, 0.1, 1), { turn: (time) => time * 70 }], ...rising(210, 0.2) }),
    });
    const pulse = wave(0.12);
    motions[`stand${quality}`] = motion(2.4, {
      [`light${quality}`]: { fade: (time) => 0.32 + pulse(time), width: () => 2.2, height: () => 1.1 },
      ...(isRare && rising(160, 0.05)),
    });
  }
  return puppet({ parts, motions });
}

/** The counter has brought its red mount. */
function certain(): Puppet {
  const parts: Record<string, Part> = { light: { picture: 'mount_light', tint: '#ff8a70', opacity: 0 } };
  sparks(parts, 560, '#ffe08a');
  return puppet({
    parts,
    motions: { animation: motion(1.3, { light: [flash(6), { height: () => 0.4 }], ...rising(110, 0.05) }) },
  });
}

export const effects: Record<string, Puppet> = {
  'effect/mount_grow': growing(),
  'effect/mount_stage': twinkle('come2', 1.6),
  'effect/mount_pip': twinkle('come1', 0.9),
  'effect/mount_offer': offers(),
  'effect/mount_certain': certain(),
};
