import { Component } from '../../engine';

/** Units a second. */
export const WALKING_SPEED = 110;

/** Two equal tiles side by side, which pass by without an end while somebody walks. */
export class EndlessGround extends Component {
  /** Of one tile. */
  tileWidth = 0;
  isMoving = false;

  override update(deltaTime: number) {
    if (this.isMoving) this.node.x = (this.node.x - deltaTime * WALKING_SPEED) % this.tileWidth;
  }
}
