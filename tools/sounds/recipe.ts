/** What plays a note. */
export type Voice =
  /** Wood hit by a soft mallet. */
  | 'marimba'
  /** A plucked string. */
  | 'harp'
  | 'bell'
  | 'flute'
  | 'bass'
  /** A breath of noise; its pitch is the colour of the noise. */
  | 'air'
  /** A short knock. */
  | 'knock';

export interface Note {
  voice: Voice;
  /** Hertz. */
  pitch: number;
  /** Seconds from the start. */
  at: number;
  /** Seconds until it has faded. */
  length: number;
  /** 0 to 1. */
  volume: number;
  /** Factor that the pitch of a flute, a knock or air slides to: 2 is an octave up. */
  bend?: number;
}

export interface Recipe {
  notes: Note[];
  /** Length in seconds of a piece that repeats: what rings on at its end sounds at its start. */
  loop?: number;
}

const STEPS: Record<string, number> = { C: 0, D: 2, E: 4, F: 5, G: 7, A: 9, B: 11 };

/** Hertz of a note such as "E5", "F#4" or "Bb3". */
export function pitch(name: string): number {
  const [, letter, sign, octave] = /^([A-G])([#b]?)(\d)$/.exec(name) ?? [];
  if (!letter) throw new Error(`"${name}" is no note`);
  const step = STEPS[letter] + (sign === '#' ? 1 : sign === 'b' ? -1 : 0) + (Number(octave) + 1) * 12;
  return 440 * 2 ** ((step - 69) / 12);
}

type NoteOptions = Partial<Pick<Note, 'at' | 'volume' | 'bend'>>;

export function note(voice: Voice, name: string, length: number, options: NoteOptions = {}): Note {
  return { voice, pitch: pitch(name), length, at: 0, volume: 0.5, ...options };
}

export function sound(...notes: Note[]): Recipe {
  return { notes };
}

/** Notes one after the other, `step` seconds apart. */
export function run(voice: Voice, names: string, step: number, length: number, options: NoteOptions = {}): Note[] {
  const { at = 0 } = options;
  return names.split(' ').map((name, i) => note(voice, name, length, { ...options, at: at + i * step }));
}

export interface Line {
  voice: Voice;
  /** Bars between "|", their notes evenly spread. "." is a rest, "-" lets the note before ring on, "C4+E4" is a chord. */
  notes: string;
  volume: number;
  /** How long a note rings, in beats beyond its own length. */
  ring?: number;
}

/** A piece of music that repeats without a seam. */
export function tune(beatsPerMinute: number, beatsPerBar: number, lines: Line[]): Recipe {
  const beat = 60 / beatsPerMinute;
  const bars = lines.map(({ notes }) => notes.split('|').map((bar) => bar.trim().split(/\s+/)));
  const count = Math.max(...bars.map((line) => line.length));
  const notes = lines.flatMap(({ voice, volume, ring = 1 }, i) =>
    Array.from({ length: count }, (_, bar) => {
      const tokens = bars[i][bar % bars[i].length];
      const step = (beatsPerBar / tokens.length) * beat;
      return tokens.flatMap((token, place) => {
        if (token === '.' || token === '-') return [];
        let held = 1;
        while (tokens[place + held] === '-') held += 1;
        const at = bar * beatsPerBar * beat + place * step;
        // Players are never quite on time nor equally loud; the pattern is fixed, so that builds are equal.
        const human = Math.sin((bar * 7 + place * 3 + i * 5) * 12.9898);
        const options = { at: Math.max(0, at + human * 0.008), volume: volume * (1 + human * 0.12) };
        return token.split('+').map((name) => note(voice, name, held * step + ring * beat, options));
      });
    }).flat(),
  );
  return { notes, loop: count * beatsPerBar * beat };
}
