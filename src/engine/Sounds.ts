import { bundles } from './Bundles';
import { type HostSound, host, type PlayingSound } from './host';
import { loadOnce } from './loadOnce';

/** Sound effects and one looping music at a time. Silent where there is no audio, as in Node. */
class Sounds {
  private readonly loaded = new Map<string, Promise<HostSound>>();
  private music: PlayingSound | null = null;
  /** The music last asked for; it may still be loading. */
  private musicPath = '';
  private _musicVolume = 1;
  /** 0 to 1, for effects that start from now on. */
  soundVolume = 1;

  /** Plays a sound of any loaded bundle once. */
  async playSound(path: string) {
    // What is missed now must not sound later, all at once.
    if (host.audio?.isReady) (await this.load(path))?.play({ volume: this.soundVolume });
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

  setMuted(muted: boolean) {
    host.audio?.setMuted(muted);
  }

  private async load(path: string) {
    const { audio } = host;
    const home = audio && bundles.homeOf('sound', path);
    const url = home && (await bundles.load(home).catch(() => null))?.get(path, 'sound');
    if (!url) return null;
    return loadOnce(this.loaded, url, () => audio.load(url)).catch((error) => {
      console.warn(`No sound ${path}:`, error);
      return null;
    });
  }
}

export const sounds = new Sounds();
