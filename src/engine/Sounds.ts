import type { IMediaInstance, Sound } from '@pixi/sound';
import { bundles } from './Bundles';
import { download } from './download';

type Library = typeof import('@pixi/sound');

let isReady = false;

/** Sound effects and one looping music at a time. Silent where there is no audio, as in Node. */
class Sounds {
  private readonly library = typeof AudioContext === 'undefined' ? null : loadLibrary().catch(withoutSound);
  private readonly loaded = new Map<string, Promise<Sound>>();
  private music: IMediaInstance | null = null;
  /** The music last asked for; it may still be loading. */
  private musicPath = '';
  private _musicVolume = 1;
  /** 0 to 1, for effects that start from now on. */
  soundVolume = 1;

  /** Plays a sound of any loaded bundle once. */
  async playSound(path: string) {
    // What is missed now must not sound later, all at once.
    if (isReady) (await this.load(path))?.play({ volume: this.soundVolume });
  }

  /** Loops a music in place of the one before. It starts with the player's first touch at the earliest. */
  async playMusic(path: string) {
    if (path === this.musicPath) return;
    this.stopMusic();
    this.musicPath = path;
    const sound = await this.load(path);
    if (path !== this.musicPath) return;
    if (!sound) {
      this.musicPath = '';
      return;
    }
    const music = await sound.play({ loop: true, volume: this._musicVolume });
    if (path === this.musicPath) this.music = music;
    else music.stop();
  }

  stopMusic() {
    this.musicPath = '';
    this.music?.stop();
    this.music = null;
  }

  get musicVolume() {
    return this._musicVolume;
  }

  set musicVolume(value: number) {
    this._musicVolume = value;
    if (this.music) this.music.volume = value;
  }

  async setMuted(muted: boolean) {
    const library = await this.library;
    if (muted) library?.sound.muteAll();
    else library?.sound.unmuteAll();
  }

  private async load(path: string) {
    const library = await this.library;
    const home = library && bundles.homeOf('sound', path);
    const url = home && (await bundles.load(home).catch(() => null))?.get(path, 'sound');
    if (!url) return null;
    let loading = this.loaded.get(url);
    if (!loading) this.loaded.set(url, (loading = loadSound(library, url)));
    return loading.catch((error) => {
      this.loaded.delete(url);
      console.warn(`No sound ${path}:`, error);
      return null;
    });
  }
}

/** Browsers are silent before the player's first touch, so that is early enough. */
async function loadLibrary() {
  await new Promise((resolve) => document.addEventListener('pointerdown', resolve, { capture: true, once: true }));
  const library = await import('@pixi/sound');
  isReady = true;
  // By itself it also falls silent when the player only touches something beside the game.
  library.sound.disableAutoPause = true;
  document.addEventListener('visibilitychange', () => {
    library.sound.context.paused = document.hidden;
  });
  return library;
}

function withoutSound(error: unknown) {
  console.warn('No sound:', error);
  return null;
}

async function loadSound({ Sound }: Library, url: string) {
  const source = await (await download(url, { retries: 1 })).arrayBuffer();
  return new Promise<Sound>((resolve, reject) => {
    Sound.from({ source, preload: true, loaded: (error, sound) => (sound ? resolve(sound) : reject(error)) });
  });
}

export const sounds = new Sounds();
