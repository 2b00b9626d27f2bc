import { Component } from './Component';
import { Skeleton } from './Skeleton';

/** Moves with a bone of the skeleton on the parent node: a weapon in a hand. */
export class BoneFollower extends Component {
  /** After the skeleton has moved. */
  static override executionOrder = 1;
  bone = '';
  private skeleton: Skeleton | null = null;

  override onEnable() {
    this.update();
  }

  override update() {
    const { node } = this;
    if (this.skeleton?.node !== node.parent) this.skeleton = node.parent?.getComponent(Skeleton) ?? null;
    const place = this.skeleton?.bone(this.bone);
    if (!place) return;
    node.setPosition(place.x, place.y);
    if (node.angle !== place.angle) node.angle = place.angle;
    node.setScale(place.scaleX, place.scaleY);
  }
}
