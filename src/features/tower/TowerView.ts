import type { Row } from '../../app/data';
import { Node, Sprite, stopTweens, tween } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { View } from '../../ui/View';
import { RoleMountIcon } from '../mounts/RoleMountIcon';
import { PlayerIcon } from '../profile/PlayerIcon';
import { TowerFloor } from './TowerFloor';

/** From floor to floor. */
const STOREY = 300;
const CLIMB = 0.9;
/** Above and below, from the ground to the top: the higher, the later. */
const SKIES = [
  ['#4fb0f0', '#d8f2fb'],
  ['#5a7fd0', '#ffd9a8'],
  ['#5b4a9c', '#f0a0a0'],
  ['#1f2756', '#6a6fb8'],
];

/** Where the player is in the tower: his floor, who waits there, and what lies above and below. */
export class TowerView extends View.with({
  skyAbove: Sprite,
  skyBelow: Sprite,
  stars: Node,
  /** Moves down when he climbs. */
  tower: Node,
  /** From the one below him upwards. */
  floors: [TowerFloor],
  me: PlayerIcon,
  monster: Node,
  figure: RoleMountIcon,
}) {
  private floor = 0;

  /** Nobody waits on the last floor any more when it is won. */
  show(game: GameApplication, floor: number, monster: Row<'Monster'> | null) {
    const isEmpty = monster === null;
    if (floor === this.floor && isEmpty !== this.monster.active) return;
    const climbs = this.floor > 0 && floor === this.floor + 1;
    if (this.floor === 0) this.me.updateItem(game, null);
    this.floor = floor;
    this.monster.active = !isEmpty;
    if (monster) this.figure.setDialMonsterData(game, monster);
    const top = game.staticConfig.TowerConfigList.length;
    for (const [index, view] of this.floors.entries()) {
      const shown = floor + index - 1;
      view.show(shown, top, shown < floor || (shown === floor && isEmpty));
    }
    const sky = Math.min(SKIES.length - 1, Math.floor((SKIES.length * (floor - 1)) / top));
    [this.skyAbove.color, this.skyBelow.color] = SKIES[sky];
    this.stars.active = sky === SKIES.length - 1;
    if (climbs) this.climb(game);
  }

  /** The floor that he has won sinks away below him, and the next monster comes out. */
  private climb({ soundManager }: GameApplication) {
    soundManager.palySound('tower_climb');
    // He may have begun the last fight before he was quite there.
    for (const node of [this.tower, this.me.node, this.monster]) stopTweens(node);
    this.tower.y = STOREY;
    tween(this.tower).to(CLIMB, { y: 0 }, 'cubicInOut').start();
    this.me.node.y = 0;
    tween(this.me.node)
      .to(CLIMB / 2, { y: 60 }, 'quadOut')
      .to(CLIMB / 2, { y: 0 }, 'quadIn')
      .start();
    this.monster.setScale(0);
    tween(this.monster).delay(CLIMB).to(0.35, { scale: 1 }, 'backOut').start();
  }
}
