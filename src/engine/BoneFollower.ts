import { Component } from './Component';
import { Skeleton } from './Skeleton';

/** Moves with a bone of the skeleton on the parent node: a weapon in a hand. */
export class BoneFollower extends Component {
  /** After the skeleton has moved. */
  static override executionOrder = 1;
  bone = '';

  override onEnable() {
    this.update();
  }

  override update() {
    const place = this.node.parent?.getComponent(Skeleton)?.bone(this.bone);
    if (!place) return;
    const { node } = this;
    node.setPosition(place.x, place.y);
    if (node.angle !== place.angle) node.angle = place.angle;
    node.setScale(place.scaleX, place.scaleY);
  }
}
