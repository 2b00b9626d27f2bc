import { note, type Recipe, run, sound, tune } from '../../../tools/art';

/** The sounds of the roles that the game data names, and a few that every feature may play. */
export const sounds: Record<string, Recipe> = {
  click: sound(note('knock', 'A5', 0.07, { volume: 0.4 }), note('marimba', 'E6', 0.09, { volume: 0.16 })),
  coin: sound(note('bell', 'B5', 0.16, { volume: 0.24 }), note('bell', 'E6', 0.5, { volume: 0.28, at: 0.07 })),
  win: sound(
    ...run('harp', 'G4 C5 E5 G5', 0.1, 0.9, { volume: 0.34 }),
    ...run('bell', 'C6 E6 G6', 0.11, 1.2, { volume: 0.2, at: 0.42 }),
    note('bass', 'C3', 1.4, { volume: 0.34, at: 0.42 }),
  ),
  lose: sound(
    ...run('marimba', 'E5 D#5 D5', 0.2, 0.5, { volume: 0.4 }),
    note('flute', 'C#5', 0.8, { volume: 0.2, at: 0.6, bend: 0.92 }),
  ),
  levelup: sound(
    ...run('marimba', 'C5 E5 G5 C6', 0.075, 0.5, { volume: 0.36 }),
    ...run('bell', 'E6 G6 C7', 0.075, 0.9, { volume: 0.18, at: 0.3 }),
    note('air', 'C7', 0.7, { volume: 0.1, at: 0.1, bend: 2 }),
  ),

  panel_open: sound(
    ...run('marimba', 'G5 C6', 0.045, 0.22, { volume: 0.28 }),
    note('air', 'C6', 0.14, { volume: 0.07, bend: 2 }),
  ),
  panel_close: sound(
    ...run('marimba', 'C6 G5', 0.045, 0.18, { volume: 0.22 }),
    note('air', 'C7', 0.12, { volume: 0.05, bend: 0.5 }),
  ),
  panel_switch: sound(note('marimba', 'E6', 0.12, { volume: 0.2 }), note('air', 'G6', 0.09, { volume: 0.05 })),
  panel_deny: sound(...run('marimba', 'E4 Eb4', 0.09, 0.2, { volume: 0.5 })),
  panel_explore: sound(
    ...run('flute', 'G5 A5 D6', 0.12, 0.32, { volume: 0.17 }),
    ...run('harp', 'G4 D5', 0.12, 0.8, { volume: 0.26 }),
  ),
  panel_battle: sound(
    ...run('knock', 'C3 C3 G3', 0.11, 0.3, { volume: 0.75 }),
    ...run('bass', 'C3 C3 G3', 0.11, 0.5, { volume: 0.3 }),
    note('bell', 'G5', 0.7, { volume: 0.12, at: 0.22 }),
  ),
  panel_mail: sound(...run('bell', 'E6 C6 G6', 0.09, 0.5, { volume: 0.17 }), note('air', 'A6', 0.22, { volume: 0.06 })),
  panel_merchant: sound(
    ...run('bell', 'G6 G6', 0.1, 0.6, { volume: 0.16 }),
    ...run('marimba', 'C5 E5', 0.09, 0.3, { volume: 0.26, at: 0.1 }),
  ),
  panel_gem: sound(...run('bell', 'A5 C#6 E6 A6', 0.06, 0.8, { volume: 0.15 })),
  grid_lockOpen: sound(
    ...run('knock', 'E5 B4', 0.06, 0.12, { volume: 0.55 }),
    note('air', 'E5', 0.3, { volume: 0.1, at: 0.06, bend: 3 }),
    note('marimba', 'G4', 0.3, { volume: 0.3, at: 0.12 }),
  ),
  grid_chestOpen: sound(
    note('knock', 'A3', 0.2, { volume: 0.7 }),
    ...run('harp', 'C5 E5 G5 B5 D6', 0.045, 0.8, { volume: 0.26, at: 0.04 }),
    ...run('bell', 'G6 C7', 0.12, 0.9, { volume: 0.13, at: 0.24 }),
  ),
  dice: sound(
    ...[0, 0.06, 0.13, 0.22, 0.33, 0.36].map((at, i) =>
      note('knock', ['E5', 'B4', 'G5', 'D5', 'E5', 'A4'][i], 0.08, { at, volume: 0.5 - i * 0.04 }),
    ),
  ),
  movePiece: sound(note('knock', 'D5', 0.1, { volume: 0.45 }), note('marimba', 'A5', 0.14, { volume: 0.2 })),

  // Twelve bars on the five notes that never quarrel: an easy walk, a look around, and home.
  bgm_main: tune(92, 4, [
    {
      voice: 'flute',
      volume: 0.12,
      ring: 0.3,
      notes: `. . . . | . . . . | E5 - G5 A5 | G5 - - . | A5 - G5 E5 | D5 - - . |
        C5 D5 E5 G5 | A5 - - G5 | E5 - D5 - | C5 - - - | . . . . | . . . .`,
    },
    {
      voice: 'harp',
      volume: 0.2,
      ring: 2.5,
      notes: `C4 G4 C5 E5 G5 E5 C5 G4 | A3 E4 A4 C5 E5 C5 A4 E4 | C4 G4 C5 E5 G5 E5 C5 G4 | E4 G4 B4 E5 G5 E5 B4 G4 |
        F4 A4 C5 E5 A5 E5 C5 A4 | G3 D4 G4 B4 D5 B4 G4 D4 | A3 E4 A4 C5 E5 C5 A4 E4 | F3 C4 F4 A4 C5 A4 F4 C4 |
        G3 D4 G4 C5 D5 B4 G4 D4 | C4 G4 C5 E5 G5 E5 C5 G4 | F3 C4 F4 A4 C5 A4 F4 C4 | G3 D4 G4 C5 D5 C5 B4 G4`,
    },
    {
      voice: 'marimba',
      volume: 0.13,
      ring: 0.5,
      notes: `. . E5 . . G5 . . | . . E5 . . C5 . . | . . . . . . . . | . . . . C6 . B5 . | . . . . . . . . | . . . . G5 . A5 . |
        . . . . . . . . | . . . . . . . . | . . . . . . . . | . . . . E5 . G5 . | A5 . . G5 . . E5 . | D5 . . E5 . . D5 .`,
    },
    {
      voice: 'bass',
      volume: 0.2,
      ring: 0.6,
      notes:
        'C3 - G2 - | A2 - E3 - | C3 - G2 - | E3 - B2 - | F2 - C3 - | G2 - D3 - | A2 - E3 - | F2 - C3 - | G2 - G2 - | C3 - G2 - | F2 - C3 - | G2 - - -',
    },
  ]),
};
