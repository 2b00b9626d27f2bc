import { ClientUtil } from '../../../app/ClientUtil';
import { Defer, Particles } from '../../../engine';
import { View } from '../../../ui/View';
import { between, type Canvas, Light, type Piece, type Sound } from './Canvas';
import { CrackerString } from './CrackerString';
import { Rocket } from './Rocket';

/** More than these at a time would neither be seen nor heard, but felt by the phone. */
const MOST = 30;
const MOST_PIECES = 10;
const MOST_ROUNDS = 3;
/** Seconds. */
const STAGGER = 0.2;
const ROUND = 1.1;
/** The same sound again. */
const QUIET = 0.07;

const KINDS = { fireworks: Rocket, firecrackers: CrackerString };
export type FireType = keyof typeof KINDS;

interface Start {
  piece: Piece;
  /** Seconds until it begins; then below 0. */
  wait: number;
  show: Show;
}

/** What one press has set off. */
interface Show {
  left: number;
  end: Defer;
}

/** The night sky over the village, and all that flies and bangs there. */
export class FireworksSky
  extends View.with({ sky: Particles, street: Particles, streetLight: Particles })
  implements Canvas
{
  private pieces: Start[] = [];
  /** Of the last piece, from the left: 0 to 1. */
  private place = Math.random();
  private readonly silence = new Map<Sound, number>();
  /** The light on the roofs in this frame: its colour's parts, each weighted by how strong it is, and the sum of those. */
  private readonly shining = { red: 0, green: 0, blue: 0, strength: 0 };

  override onLoad() {
    this.node.once('destroyed', () => this.clear());
  }

  /** Sets off so many, and resolves when the last has gone out. Of very many some are seen. */
  setOff(type: FireType, count: number): Promise<void> {
    const pieces = Math.min(count, MOST_PIECES);
    const rounds = Math.min(Math.floor(count / pieces), MOST_ROUNDS);
    const show: Show = { left: 0, end: new Defer() };
    for (let index = 0; index < pieces * rounds; index++) {
      const wait = Math.floor(index / pieces) * ROUND + (count > 1 ? between(0, pieces * STAGGER) : 0);
      // Steps of this length never come back to the same place, and leave no gap.
      this.place = (this.place + 0.618) % 1;
      const piece = new KINDS[type]({ isAlone: count === 1, side: 2 * this.place - 1 });
      this.pieces.push({ piece, wait, show });
      show.left += 1;
    }
    return show.end.promise;
  }

  override update(seconds: number) {
    const { shining, sky, street, streetLight } = this;
    const layers = [sky, street, streetLight];
    for (const [sound, left] of this.silence) this.silence.set(sound, left - seconds);
    Object.assign(shining, { red: 0, green: 0, blue: 0, strength: 0 });
    for (const layer of layers) layer.startFrame();
    let room = MOST;
    this.pieces = this.pieces.filter((start) => {
      start.wait -= seconds;
      if (start.wait > 0) return true;
      // The older ones come first: those for which there is no room haven't begun yet.
      if (--room >= 0 && start.piece.draw(this, -start.wait)) return true;
      start.show.left -= 1;
      if (!start.show.left) start.show.end.resolve();
      return false;
    });
    this.lightRoofs();
    for (const layer of layers) layer.endFrame();
  }

  private clear() {
    for (const { show } of this.pieces) show.end.resolve();
    this.pieces = [];
  }

  // ---- For the pieces

  shine(color: number, strength: number) {
    const { shining } = this;
    shining.red += strength * (color >> 16);
    shining.green += strength * ((color >> 8) & 255);
    shining.blue += strength * (color & 255);
    shining.strength += strength;
  }

  private lightRoofs() {
    const { blue, green, red, strength } = this.shining;
    if (strength < 0.01) return;
    const color =
      (Math.round(red / strength) << 16) | (Math.round(green / strength) << 8) | Math.round(blue / strength);
    const light = 1 - Math.exp(-0.9 * strength);
    this.sky.draw(Light.Glow, 0, 160, 1500, 1300, color, 0.13 * light);
    this.streetLight.draw(Light.Roofs, 0, ROOFS.y, ROOFS.width, ROOFS.height, color, 0.85 * light);
  }

  play(sound: Sound) {
    if ((this.silence.get(sound) ?? 0) > 0) return;
    this.silence.set(sound, QUIET);
    ClientUtil.game.soundManager.palySound(sound);
  }
}

/** Where the lit roofs lie over those of the village. */
const ROOFS = { y: -409, width: 980, height: 980 };
