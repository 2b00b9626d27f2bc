import { BURSTS, type Burst, COLOURS, GOLD } from './bursts';
import { between, blend, type Canvas, Light, type Piece, pick, type Setting } from './Canvas';

/** How fast the air stops a star, and how fast it falls in the end. */
const DRAG = 2.7;
const FALL = 62;
/** Behind the roofs. */
const GROUND = -230;
const FLASH = 0.3;
const EMBERS = 9;

/** Climbs, bursts and rains down. */
export class Rocket implements Piece {
  private readonly burst: Burst = pick(BURSTS)();
  private readonly colours = pick(COLOURS);
  private readonly climb = between(0.75, 1.05);
  private readonly x: number;
  private readonly y = between(90, 440);
  private readonly from: number;
  private readonly size: number;
  private hasStarted = false;
  private hasBurst = false;

  constructor({ isAlone, side }: Setting) {
    // One alone takes the middle of the sky.
    this.x = isAlone ? between(-60, 60) : 290 * side;
    this.from = this.x * 0.7 + between(-50, 50);
    this.size = isAlone ? 1.25 : between(0.75, 1.15);
  }

  draw(canvas: Canvas, seconds: number) {
    if (!this.hasStarted) canvas.play('lihua_fire');
    this.hasStarted = true;
    if (seconds < this.climb) {
      this.drawClimb(canvas, seconds);
      return true;
    }
    if (!this.hasBurst) canvas.play('lihua_boom');
    this.hasBurst = true;
    const age = seconds - this.climb;
    this.drawFlash(canvas, age);
    this.drawStars(canvas, age);
    return age < this.burst.life;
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

  // ---- The burst

  private drawFlash(canvas: Canvas, age: number) {
    const { size, x, y } = this;
    const [colour] = this.colours;
    canvas.shine(colour, size * Math.exp(-2.1 * age));
    const light = size * this.burst.reach;
    canvas.sky.draw(Light.Glow, x, y, 3 * light, 3 * light, colour, 0.2 * Math.exp(-1.6 * age));
    if (age < FLASH)
      canvas.sky.draw(Light.Glow, x, y, light, light, blend(0xffffff, colour, 0.4), (1 - age / FLASH) ** 2);
  }

  private drawStars({ sky }: Canvas, age: number) {
    const { burst, size, x, y } = this;
    const { core = 0, crackles, life, reach, stars, tail, weight } = burst;
    const far = size * reach * (1 - Math.exp(-DRAG * age));
    const before = Math.max(0, age - tail);
    const farBefore = size * reach * (1 - Math.exp(-DRAG * before));
    const sunk = y - weight * drop(age);
    const sunkBefore = y - weight * drop(before);
    const part = age / life;
    const light = part < 0.5 ? 1 : Math.max(0, 1 - ((part - 0.5) / 0.5) ** 1.6);
    const [outer, inner] = this.colours.map((colour) => blend(0xffffff, colour, Math.min(1, 0.25 + age * 5)));
    // At first all of them meet in the middle.
    const thick = size * (11 - 5 * part) * Math.min(1, 0.35 + 3 * age);
    for (let index = 0; index < stars.length; index++) {
      const [dirX, dirY] = stars[index];
      const starX = x + dirX * far;
      const starY = sunk + dirY * far;
      const colour = index >= stars.length - core ? inner : outer;
      // Towards the end they twinkle, each at its own time.
      const twinkle = part < 0.55 ? 1 : 0.55 + 0.45 * Math.sin(31 * age + 2.4 * index);
      const tailX = x + dirX * farBefore;
      sky.drawLine(Light.Comet, tailX, sunkBefore + dirY * farBefore, starX, starY, thick, colour, light * twinkle);
      if (crackles && part > 0.45) this.drawGlitter(sky, starX, starY, index, age, light);
    }
  }

  private drawGlitter(sky: Canvas['sky'], x: number, y: number, index: number, age: number, light: number) {
    const beat = Math.floor(age * 16) + 7 * index;
    if (beat % 3) return;
    const size = 16 + 10 * Math.sin(beat);
    sky.draw(
      Light.Star,
      x + 24 * Math.sin(5.3 * beat),
      y + 24 * Math.cos(3.1 * beat),
      size,
      size,
      0xfff2cf,
      0.4 + light,
    );
  }
}

/** How far a star has fallen against the air. */
const drop = (age: number) => FALL * (age - (1 - Math.exp(-DRAG * age)) / DRAG);
