import { between, type Canvas, Light, type Piece, type Setting, Thing } from './Canvas';

/** Seconds from one bang to the next, and what a bang leaves behind. */
const STEP = 0.075;
const SPARKS = 0.28;
const PAPER = 1.1;
const SMOKE = 1.2;
const GAP = 15;
/** Where strings hang from, above the street. */
const TOP = -140;

/** A string of firecrackers that hangs from the eaves and goes off from below. */
export class CrackerString implements Piece {
  private readonly x: number;
  private readonly top = TOP + between(-25, 15);
  private readonly count: number;
  private readonly phase = between(0, 6);
  private heard = 0;

  constructor({ isAlone, side }: Setting) {
    this.x = isAlone ? between(-40, 40) : 310 * side;
    this.count = isAlone ? 12 : 10;
  }

  draw(canvas: Canvas, seconds: number) {
    const gone = Math.min(this.count, Math.floor(seconds / STEP));
    if (gone > this.heard && gone % 2) canvas.play('bianpao_boom');
    this.heard = gone;
    for (let left = 0; left < this.count - gone; left++) this.drawCracker(canvas, left, seconds);
    for (let bang = 0; bang < gone; bang++) this.drawBang(canvas, this.count - 1 - bang, seconds - (bang + 1) * STEP);
    return seconds < this.count * STEP + PAPER;
  }

  /** Those further down swing more. */
  private at(place: number, seconds: number) {
    const swing = Math.sin(9 * seconds + this.phase) * place * 0.9;
    return [this.x + swing, this.top - place * GAP] as const;
  }

  private drawCracker({ street }: Canvas, place: number, seconds: number) {
    const [x, y] = this.at(place, seconds);
    for (const side of [-1, 1]) street.draw(Thing.Cracker, x + side * 12, y, 26, 14, 0xffffff, 1, side * 0.5);
  }

  private drawBang(canvas: Canvas, place: number, age: number) {
    const { street, streetLight } = canvas;
    const [x, y] = this.at(place, 0);
    if (age < SPARKS) {
      const part = age / SPARKS;
      canvas.shine(0xffb45a, 0.25 * (1 - part));
      streetLight.draw(Light.Glow, x, y, 200, 200, 0xff8a2e, 0.34 * (1 - part));
      streetLight.draw(Light.Glow, x, y, 64, 64, 0xffe0a0, 0.8 * (1 - part));
      for (let spark = 0; spark < 7; spark++) {
        const angle = spark * 0.9 + place;
        const far = 74 * (1 - (1 - part) ** 2);
        const [dx, dy] = [Math.cos(angle), Math.sin(angle)];
        const near = 0.55 * far;
        streetLight.drawLine(
          Light.Comet,
          x + dx * near,
          y + dy * near,
          x + dx * far,
          y + dy * far,
          6,
          0xffe6a0,
          1 - part,
        );
      }
    }
    if (age < SMOKE) {
      const part = age / SMOKE;
      const size = 50 + 90 * part;
      street.draw(Thing.Smoke, x + 12 * Math.sin(place) * part, y + 46 * part, size, size, 0xcfd3ea, 0.2 * (1 - part));
    }
    if (age < PAPER) this.drawPaper(street, x, y, place, age);
  }

  private drawPaper(street: Canvas['street'], x: number, y: number, place: number, age: number) {
    for (let scrap = 0; scrap < 3; scrap++) {
      const seed = 3 * place + scrap;
      const push = 150 * Math.sin(7.7 * seed);
      const fallen = 110 * age - 260 * age * age;
      const fade = Math.min(1, 3 * (1 - age / PAPER));
      const turn = 9 * age + seed;
      street.draw(Thing.Paper, x + push * age, y + fallen, 12, 12 * Math.cos(turn), 0xffffff, fade, turn);
    }
  }
}
