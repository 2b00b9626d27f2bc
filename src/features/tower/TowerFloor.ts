import { Label, Node } from '../../engine';
import { View } from '../../ui/View';

/** A floor of the tower as one sees it from before it; also the roof above the last, and the ground below the first. */
export class TowerFloor extends View.with({ wall: Node, light: Node, labFloor: Label, roof: Node, ground: Node }) {
  show(floor: number, top: number, isWon: boolean) {
    this.wall.active = floor >= 1 && floor <= top;
    this.roof.active = floor === top + 1;
    this.ground.active = floor === 0;
    this.light.active = isWon;
    this.labFloor.string = String(floor);
  }
}
