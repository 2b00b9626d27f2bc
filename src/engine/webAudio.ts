import type { Sound } from '@pixi/sound';
import { download } from './download';
import type { HostAudio, HostSound } from './host';

type Library = typeof import('@pixi/sound');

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
  document.addEventListener('visibilitychange', () => {
    library.sound.context.paused = document.hidden;
  });
  return library;
}

async function loadSound({ Sound }: Library, url: string) {
  const source = await (await download(url, { retries: 1 })).arrayBuffer();
  return new Promise<HostSound>((resolve, reject) => {
    const loaded = (error: Error | null, sound?: Sound) => (sound ? resolve(sound) : reject(error));
    Sound.from({ source, preload: true, loaded });
  });
}
