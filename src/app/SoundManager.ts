import type { GameApplication } from '../game/GameApplication';

/** What plays sounds: the engine. */
export interface AudioSource {
  playSound(path: string): void;
  /** Loops in place of the music before. */
  playMusic(path: string): void;
  stopMusic(): void;
}

const pathOf = (name: string) => `sounds/${name}`;

/** Sound effects and background music, by their names in the sound table. */
export class SoundManager {
  private music = '';

  constructor(
    private readonly game: GameApplication,
    private readonly audioSource: AudioSource,
  ) {}

  async start() {
    this.palyMusic(this.game.staticConfig.SoundConfig.bgm_main);
  }

  palySound(name: string) {
    if (this.game.settingManager.soundSatte) this.audioSource.playSound(pathOf(name));
  }

  palyMusic(name: string) {
    this.music = name;
    if (this.game.settingManager.musicSatte) this.audioSource.playMusic(pathOf(name));
  }

  setMusicState(on: boolean) {
    if (on) this.audioSource.playMusic(pathOf(this.music));
    else this.audioSource.stopMusic();
  }
}
