import type { Sound } from '@pixi/sound';
import { download } from './download';
import type { HostAudio, HostSound } from './host';

type Library = typeof import('@pixi/sound');

/** What is quieter than this is silence. */
const AUDIBLE = 0.001;

/** A browser's sounds; nothing where it has none. */
export function webAudio(): HostAudio | undefined {
  if (typeof AudioContext === 'undefined') return undefined;
  const library = openLibrary();
  const audio = {
    isReady: false,
    load: async (url: string) => loadSound(await library, url),
    async setMuted(muted: boolean) {
      const { sound } = await library;
      if (muted) sound.muteAll();
      else sound.unmuteAll();
    },
  };
  library.then(
    () => {
      audio.isReady = true;
    },
    (error) => console.warn('No sound:', error),
  );
  return audio;
}

/** Browsers are silent before the player's first touch, so that is early enough. */
async function openLibrary(): Promise<Library> {
  await new Promise((resolve) => document.addEventListener('pointerdown', resolve, { capture: true, once: true }));
  const library = await import('@pixi/sound');
  // By itself it also falls silent when the player only touches something beside the game.
  library.sound.disableAutoPause = true;
  const { context } = library.sound;
  document.addEventListener('visibilitychange', () => {
    context.paused = document.hidden;
    wake(context.audioContext);
  });
  document.addEventListener('pointerup', () => wake(context.audioContext), { capture: true });
  return library;
}

/** After a call an iPhone leaves the game silent, and lets it be heard again only while the player touches it. */
function wake(context: AudioContext) {
  if (document.hidden || context.state === 'running') return;
  // Refused while the call goes on: the next touch tries again.
  context.resume().catch(() => {});
}

async function loadSound({ Sound }: Library, url: string): Promise<HostSound> {
  const source = await (await download(url, { retries: 1 })).arrayBuffer();
  const sound = await new Promise<Sound>((resolve, reject) => {
    Sound.from({ source, preload: true, loaded: (error, sound) => (sound ? resolve(sound) : reject(error)) });
  });
  const [, start, end] = /#t=([\d.]+),([\d.]+)$/.exec(url) ?? [];
  const part = end ? { start: Number(start), end: Number(end) } : { start: silenceBefore(sound) };
  return { play: (options) => sound.play({ ...part, ...options }) };
}

/** Seconds until something is heard: MP3s begin with a moment of silence, and a tap has to click at once. */
function silenceBefore({ media }: Sound): number {
  const { buffer } = media as unknown as { buffer: AudioBuffer };
  const first = buffer.getChannelData(0).findIndex((sample) => Math.abs(sample) > AUDIBLE);
  return Math.max(0, first) / buffer.sampleRate;
}
