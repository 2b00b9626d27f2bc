import { Node, Skeleton, Sprite, tween } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { GDHomeResource } from '../../generated/records';
import { View } from '../../ui/View';
import { ROPE, ropePosition } from './rope';

/** Who is at one end of the rope: some pull, others only stand by, since the player has yet to send them, or takes them off. */
export interface Crew {
  workers: number;
  hired: number;
  waitingWorkers: number;
  waitingHired: number;
}

/** From the middle to the post of each side. */
const WAY = 96;
/** From the load to whoever is nearest to it, and the room that a crew has behind him. */
const FIRST = 88;
const ROOM = 140;
const NEXT = 42;
/** Workers stand in two rows, so many units apart. */
const ROW = 12;
/** Seconds of one heave, the same as in the workers' motion. */
const HEAVE = 0.9;
/** How far a heave throws the load ahead, before it slides back. */
const JERK = 9;
/** Seconds for which the winners cheer. */
const CHEER = 1.5;

/** The rope: everybody pulls with all his weight, and the load goes where the server says. */
export class TugOfWar extends View.with({
  /** Load, rope and crews: all that moves with the rope. */
  line: Node,
  cord: Node,
  load: Sprite,
  owners: Node,
  enemies: Node,
  /** All workers are copies of it. */
  worker: Skeleton,
  dust: Node,
}) {
  private game!: GameApplication;
  private field: GDHomeResource | null = null;
  /** Where the rope goes: -1 to the owner, 1 to the intruder, 0 nowhere. */
  private direction = 0;
  /** Seconds since all began to heave together. */
  private time = 0;

  setData(game: GameApplication, field: GDHomeResource) {
    this.game = game;
    this.field = field;
    this.load.image = game.homeManager.getRow(field)?.icon ?? '';
  }

  setCrews(owners: Crew, enemies: Crew, direction: number) {
    if (!this.field) return;
    this.direction = direction;
    this.time = 0;
    const left = this.setCrew(this.owners, 'owner', owners, -direction);
    const right = this.setCrew(this.enemies, 'enemy', enemies, direction);
    this.cord.active = left + right > 0;
    this.cord.width = left + right;
    this.cord.x = (right - left) / 2;
  }

  /** Gives how far the rope reaches on this side. */
  private setCrew(parent: Node, look: string, crew: Crew, gain: number) {
    for (const one of [...parent.children]) one.destroy();
    const { workers, hired, waitingWorkers, waitingHired } = crew;
    const looks = [
      ...Array<string>(workers).fill(look),
      ...Array<string>(hired).fill('hired'),
      ...Array<string>(waitingWorkers).fill(look),
      ...Array<string>(waitingHired).fill('hired'),
    ];
    const pulling = workers + hired;
    const step = Math.min(NEXT, ROOM / Math.max(1, looks.length - 1));
    for (const [index, outfit] of looks.entries()) {
      const node = parent.addChild(this.worker.node.clone());
      node.active = true;
      // Whoever is further back stands behind the others.
      node.siblingIndex = index % 2 ? 0 : parent.children.length - 1;
      node.setPosition(FIRST + index * step, index % 2 ? ROW : 0);
      const skeleton = node.getComponent(Skeleton)!;
      skeleton.skeleton = `spine/home_${outfit}`;
      skeleton.play(index < pulling ? (gain < 0 ? 'slip' : 'pull') : 'stand', true);
    }
    return pulling > 0 ? FIRST + (pulling - 1) * step + 16 : 0;
  }

  override update(seconds: number) {
    if (!this.field) return;
    const position = ropePosition(this.field, this.game.timerManager.timestamps.frame);
    const before = this.time;
    this.time += seconds;
    const heave = (this.time % HEAVE) / HEAVE;
    // Ahead in a third of the time, and slowly back: strain, and give.
    const thrown = heave < 0.3 ? heave / 0.3 : 1 - (heave - 0.3) / 0.7;
    this.line.x = (position / ROPE - 0.5) * 2 * WAY + this.direction * JERK * thrown;
    if (this.direction === 0 || Math.floor(before / HEAVE) === Math.floor(this.time / HEAVE)) return;
    this.game.soundManager.palySound('home_heave');
    this.raiseDust();
  }

  /** Where feet and sled drag over the ground. */
  private raiseDust() {
    for (const x of [-60, 20, this.direction < 0 ? FIRST + 30 : -FIRST - 30]) {
      const puff = this.line.addChild(this.dust.clone());
      puff.active = true;
      puff.setPosition(x, this.dust.y);
      puff.setScale(0.2);
      puff.opacity = 190;
      tween(puff)
        .to(0.8, { scale: 0.55, opacity: 0, x: x - this.direction * 26, y: this.dust.y + 22 }, 'sineOut')
        .call(() => puff.destroy())
        .start();
    }
  }

  /** The load is home: the winners cheer, the others fall over. Resolves when the player has seen it. */
  async finish(isOwner: boolean) {
    this.field = null;
    for (const [crew, hasWon] of [
      [this.owners, isOwner],
      [this.enemies, !isOwner],
    ] as const) {
      for (const one of crew.children) one.getComponent(Skeleton)?.play(hasWon ? 'cheer' : 'fall', hasWon);
    }
    await tween(this.line)
      .to(0.25, { x: (isOwner ? -1 : 1) * (WAY + JERK) }, 'backOut')
      .delay(CHEER)
      .start();
  }
}
