import type { Burst } from './bursts';
import { blend, type Canvas, Light } from './Canvas';

/** How fast the air stops a star, and how fast it falls in the end. */
const DRAG = 2.7;
const FALL = 62;
const FLASH = 0.3;

/** What a rocket becomes: stars that fly apart, slow down and sink. */
export class Flower {
  constructor(
    private readonly burst: Burst,
    private readonly colours: readonly [outer: number, core: number],
    private readonly x: number,
    private readonly y: number,
    private readonly size: number,
  ) {}

  /** False when it has gone out. */
  draw(canvas: Canvas, age: number) {
    this.drawLight(canvas, age);
    this.drawStars(canvas.sky, age);
    return age < this.burst.life;
  }

  private drawLight(canvas: Canvas, age: number) {
    const { sky } = canvas;
    const { burst, size, x, y } = this;
    const [colour] = this.colours;
    const light = size * burst.reach;
    canvas.shine(colour, size * Math.exp(-2.1 * age));
    sky.draw(Light.Glow, x, y, 3 * light, 3 * light, colour, 0.2 * Math.exp(-1.6 * age));
    if (age > FLASH) return;
    sky.draw(Light.Glow, x, y, light, light, blend(0xffffff, colour, 0.4), (1 - age / FLASH) ** 2);
  }

  private drawStars(sky: Canvas['sky'], age: number) {
    const { burst, size, x, y } = this;
    const { core = 0, crackles, life, reach, stars, tail, weight } = burst;
    const before = Math.max(0, age - tail);
    const far = size * reach * (1 - Math.exp(-DRAG * age));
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
      const tailY = sunkBefore + dirY * farBefore;
      sky.drawLine(Light.Comet, tailX, tailY, starX, starY, thick, colour, light * twinkle);
      if (crackles && part > 0.45) drawGlitter(sky, starX, starY, index, age, light);
    }
  }
}

/** Now here, now there around a star. */
function drawGlitter(sky: Canvas['sky'], x: number, y: number, index: number, age: number, light: number) {
  const beat = Math.floor(age * 16) + 7 * index;
  if (beat % 3) return;
  const size = 16 + 10 * Math.sin(beat);
  sky.draw(Light.Star, x + 24 * Math.sin(5.3 * beat), y + 24 * Math.cos(3.1 * beat), size, size, 0xfff2cf, 0.4 + light);
}

/** How far a star has fallen against the air. */
const drop = (age: number) => FALL * (age - (1 - Math.exp(-DRAG * age)) / DRAG);
