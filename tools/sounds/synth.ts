import type { Note, Recipe, Voice } from './recipe';

/** Samples per second: enough for bells, half the size of what music players use. */
export const SAMPLE_RATE = 22050;

/** A partial: its pitch as a factor, its loudness, and how fast it fades (1/s at 440 Hz). */
type Overtone = [factor: number, volume: number, fading: number];

const STRUCK: Partial<Record<Voice, Overtone[]>> = {
  marimba: [
    [1, 1, 5],
    [3.93, 0.22, 16],
    [9.2, 0.06, 40],
  ],
  harp: [
    [1, 1, 3.2],
    [2, 0.45, 4.6],
    [3, 0.24, 6.5],
    [4, 0.12, 9],
    [5, 0.07, 12],
    [6, 0.04, 16],
  ],
  bell: [
    [1, 1, 3],
    [2, 0.5, 4],
    [2.99, 0.35, 6],
    [4.2, 0.2, 9],
    [5.43, 0.1, 13],
  ],
  bass: [
    [1, 1, 1.8],
    [2, 0.32, 3.4],
    [3, 0.1, 6],
  ],
};

/**
 * Plays a recipe: samples between -1 and 1. What repeats goes on for `margin` seconds before and after its loop: files
 * begin and end with a moment of silence, which each decoder cuts off in its own way.
 */
export function synthesise(recipe: Recipe, margin = 0): Float32Array {
  const samples = perform(recipe);
  if (!recipe.loop || !margin) return samples;
  const { length } = samples;
  const more = Math.round(margin * SAMPLE_RATE);
  return Float32Array.from({ length: length + 2 * more }, (_, i) => samples[(i + length - more) % length]);
}

/** The part of a sound with margins that repeats, as addresses of media name it: "#t=0.2,31.5", in seconds. */
export function loopPart({ loop }: Recipe, margin: number): string {
  return loop && margin ? `#t=${margin},${margin + Math.ceil(loop * SAMPLE_RATE) / SAMPLE_RATE}` : '';
}

function perform({ notes, loop }: Recipe): Float32Array {
  const seconds = Math.max(...notes.map(({ at, length }) => at + length));
  const all = new Float32Array(Math.ceil((loop ?? seconds + 0.02) * SAMPLE_RATE));
  for (const note of notes) {
    const start = Math.round(note.at * SAMPLE_RATE);
    const samples = play(note);
    // What outlasts a loop is heard at its start.
    for (let i = 0; i < samples.length; i++) all[(start + i) % all.length] += samples[i];
  }
  return limit(loop ? room(all) : all);
}

function play(note: Note): Float32Array {
  const samples = new Float32Array(Math.ceil(note.length * SAMPLE_RATE));
  const overtones = STRUCK[note.voice];
  if (overtones) ring(samples, note.pitch, overtones);
  else blow(samples, note);
  for (let i = 0; i < samples.length; i++) {
    // A note starts soft and ends in silence, whatever its length: a cut is heard as a click.
    const attack = Math.min(1, i / (0.003 * SAMPLE_RATE));
    samples[i] *= note.volume * attack * Math.min(1, (1 - i / samples.length) * 12);
  }
  return samples;
}

/** What is struck or plucked: overtones that fade, the high ones first. */
function ring(samples: Float32Array, pitch: number, overtones: Overtone[]) {
  for (const [factor, volume, fading] of overtones) {
    const turn = (2 * Math.PI * pitch * factor) / SAMPLE_RATE;
    if (turn > 0.9 * Math.PI) continue;
    // A damped oscillator: each sample follows from the two before it.
    const damping = Math.exp((-fading * Math.sqrt(pitch / 440)) / SAMPLE_RATE);
    const swing = 2 * damping * Math.cos(turn);
    let before = 0;
    let now = 0.6 * volume * Math.sin(turn);
    for (let i = 1; i < samples.length; i++) {
      samples[i] += now;
      [before, now] = [now, swing * now - damping * damping * before];
    }
  }
}

/** What sounds as long as it is blown, and what is made of noise. */
function blow(samples: Float32Array, { voice, pitch, length, bend = 1 }: Note) {
  const noise = noiseSource(Math.round(pitch * 100 + length * 1000));
  let phase = 0;
  let low = 0;
  let band = 0;
  for (let i = 0; i < samples.length; i++) {
    const time = i / SAMPLE_RATE;
    const part = i / samples.length;
    const now = pitch * bend ** part;
    phase += (now / SAMPLE_RATE) * 2 * Math.PI;
    if (voice === 'flute') {
      const breath = Math.min(1, time / 0.07) * Math.min(1, (1 - part) * 3);
      const vibrato = 1 + 0.06 * Math.sin(time * 32) * Math.min(1, time * 2);
      const tone = Math.sin(phase) + 0.22 * Math.sin(phase * 2) + 0.06 * Math.sin(phase * 3) + noise() * 0.012;
      samples[i] = 0.6 * breath * vibrato * tone;
    } else if (voice === 'knock') {
      const drop = 0.55 + 0.45 * Math.exp(-time * 60);
      samples[i] = Math.sin(phase * drop) * Math.exp(-time * 34) + noise() * 0.18 * Math.exp(-time * 220);
    } else {
      // Noise through a band filter that follows the pitch.
      const speed = 2 * Math.sin((Math.PI * Math.min(now, SAMPLE_RATE / 6)) / SAMPLE_RATE);
      low += speed * band;
      band += speed * (noise() - low - 0.5 * band);
      samples[i] = band * Math.sin(part * Math.PI) ** 1.5 * 0.9;
    }
  }
}

/** The same noise for every build. */
function noiseSource(seed: number) {
  let state = seed | 1;
  return () => {
    state ^= state << 13;
    state ^= state >>> 17;
    state ^= state << 5;
    return state / 0x80000000;
  };
}

/** A little echo of a wooden room. Runs twice round the loop, so that the seam has its echo too. */
function room(dry: Float32Array): Float32Array {
  const echoes = [0.0297, 0.0371, 0.0411, 0.0437].map((delay) => new Float32Array(Math.round(delay * SAMPLE_RATE)));
  const softened = echoes.map(() => 0);
  const wet = new Float32Array(dry.length);
  for (let i = 0; i < dry.length * 2; i++) {
    const sample = dry[i % dry.length];
    let sum = 0;
    echoes.forEach((line, n) => {
      const heard = line[i % line.length];
      softened[n] += (heard - softened[n]) * 0.45;
      line[i % line.length] = sample * 0.25 + softened[n] * 0.76;
      sum += heard;
    });
    wet[i % dry.length] = sample + sum * 0.2;
  }
  return wet;
}

/** Rounds off peaks instead of cutting them. */
function limit(samples: Float32Array): Float32Array {
  return samples.map((sample) => Math.tanh(sample * 1.1) / 1.1);
}
