import { BURSTS, COLOURS, GOLD, SMALL } from './bursts';
import { between, type Canvas, Light, type Piece, pick, type Setting } from './Canvas';
import { Flower } from './Flower';

/** Behind the roofs. */
const GROUND = -230;
const EMBERS = 9;
/** Around the flower of a rocket that has the sky for itself, one after the other. */
const BUDS = 6;
const FIRST_BUD = 0.55;
const NEXT_BUD = 0.13;

/** Climbs, bursts and rains down. */
export class Rocket implements Piece {
  private readonly climb = between(0.75, 1.05);
  private readonly x: number;
  private readonly y: number;
  private readonly from: number;
  /** Each opens so many seconds after the first. */
  private readonly flowers: { flower: Flower; at: number; isHeard: boolean }[] = [];
  private hasStarted = false;

  constructor({ isAlone, side }: Setting) {
    this.x = isAlone ? between(-40, 40) : 290 * side;
    this.y = isAlone ? between(230, 290) : between(90, 440);
    this.from = this.x * 0.7 + between(-50, 50);
    const size = isAlone ? 1.2 : between(0.75, 1.15);
    this.add(0, new Flower(pick(BURSTS)(), pick(COLOURS), this.x, this.y, size));
    for (let bud = 0; isAlone && bud < BUDS; bud++) this.add(FIRST_BUD + NEXT_BUD * bud, this.makeBud(bud));
  }

  private add(at: number, flower: Flower) {
    this.flowers.push({ flower, at, isHeard: false });
  }

  private makeBud(bud: number) {
    const angle = (2 * Math.PI * bud) / BUDS + 0.4;
    const [x, y] = [this.x + 225 * Math.cos(angle), this.y + 195 * Math.sin(angle)];
    return new Flower(SMALL(), pick(COLOURS), x, y, between(0.8, 1.1));
  }

  draw(canvas: Canvas, seconds: number) {
    if (!this.hasStarted) canvas.play('lihua_fire');
    this.hasStarted = true;
    const age = seconds - this.climb;
    if (age < 0) {
      this.drawClimb(canvas, seconds);
      return true;
    }
    let isBurning = false;
    for (const one of this.flowers) {
      if (age < one.at) isBurning = true;
      else {
        if (!one.isHeard) canvas.play('lihua_boom');
        one.isHeard = true;
        if (one.flower.draw(canvas, age - one.at)) isBurning = true;
      }
    }
    return isBurning;
  }

  // ---- On its way up

  private at(seconds: number) {
    const part = Math.max(0, seconds) / this.climb;
    const risen = 1 - (1 - part) ** 2.2;
    return [this.from + (this.x - this.from) * part, GROUND + (this.y - GROUND) * risen] as const;
  }

  private drawClimb({ sky }: Canvas, seconds: number) {
    const [x, y] = this.at(seconds);
    const [tailX, tailY] = this.at(seconds - 0.16);
    sky.drawLine(Light.Comet, tailX, tailY, x, y, 13, 0xffe3a3, 0.95);
    sky.draw(Light.Glow, x, y, 74, 74, GOLD, 0.55);
    for (let ember = 1; ember <= EMBERS; ember++) {
      const age = 0.05 * ember + (seconds % 0.05);
      if (age > seconds) return;
      const [fromX, fromY] = this.at(seconds - age);
      // Every ember keeps its place while it falls.
      const sway = 9 * Math.sin(97 * Math.floor((seconds - age) / 0.05 + 0.5));
      sky.draw(Light.Star, fromX + sway * age * 3, fromY - 60 * age * age, 11, 11, GOLD, 0.9 * (1 - age / 0.5));
    }
  }
}
