import type { HostAudio, HostSound, PlayingSound } from '../host';
import type { Files } from './Files';
import type { MiniGameKind } from './kinds';
import type { InnerAudio } from './MiniGameApi';

/** One of the host's players, which are few and dear. */
interface Player {
  audio: InnerAudio;
  /** What it plays now. */
  playing: Playing | null;
}

interface Playing extends PlayingSound {
  loop: boolean;
}

/** Sounds by the host's own players. */
export class MiniGameAudio implements HostAudio {
  readonly isReady = true;
  private readonly players: Player[] = [];
  private isMuted = false;

  constructor(
    private readonly kind: MiniGameKind,
    private readonly files: Files,
  ) {
    // The host silences everything while the game is away, and leaves it so.
    const goOn = () => {
      for (const { audio, playing } of this.players) if (playing?.loop) audio.play();
    };
    kind.api.onShow?.(goOn);
    kind.api.onAudioInterruptionEnd?.(goOn);
  }

  async load(url: string): Promise<HostSound> {
    const path = await this.files.locate(url);
    return { play: ({ loop = false, volume }) => this.play(path, loop, volume) };
  }

  setMuted(muted: boolean) {
    this.isMuted = muted;
    for (const { audio, playing } of this.players) if (playing) audio.volume = this.loudness(playing.volume);
  }

  private play(path: string, loop: boolean, volume: number): PlayingSound {
    const player = this.takePlayer();
    const { audio } = player;
    const setVolume = () => {
      if (player.playing === playing) audio.volume = this.loudness(volume);
    };
    const playing: Playing = {
      loop,
      get volume() {
        return volume;
      },
      set volume(value) {
        volume = value;
        setVolume();
      },
      stop() {
        if (player.playing !== playing) return;
        player.playing = null;
        audio.stop();
      },
    };
    player.playing = playing;
    audio.src = path;
    audio.loop = loop;
    setVolume();
    audio.play();
    return playing;
  }

  private loudness(volume: number) {
    return this.isMuted ? 0 : volume;
  }

  /** One that is free, a new one, or the one whose effect began first. */
  private takePlayer(): Player {
    const free = this.players.find(({ playing }) => !playing);
    if (free) return free;
    if (this.players.length < this.kind.sounds) return this.addPlayer();
    const index = this.players.findIndex(({ playing }) => !playing!.loop);
    const [oldest] = this.players.splice(Math.max(0, index), 1);
    oldest.playing!.stop();
    this.players.push(oldest);
    return oldest;
  }

  private addPlayer() {
    const player: Player = { audio: this.kind.api.createInnerAudioContext(), playing: null };
    const end = () => {
      player.playing = null;
    };
    player.audio.onEnded(() => player.playing?.loop || end());
    player.audio.onError((error) => {
      console.warn('No sound:', error);
      end();
    });
    this.players.push(player);
    return player;
  }
}
