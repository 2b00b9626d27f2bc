import { Component, Sprite } from '../../engine';

/** Shows one picture of a list on a sprite. */
export class SpriteSwitch extends Component {
  /** The sprite beside it unless the layout names one. */
  sprite: Sprite | null = null;
  /** Names of the pictures; an empty one shows nothing. */
  spriteFrames: string[] = [];

  override onMade() {
    this.sprite ??= this.getComponent(Sprite);
  }

  /** The name of the picture at this place; none, without a change, when the list ends before it. */
  setIdx(idx: number) {
    const name = this.spriteFrames[idx];
    if (!this.sprite || name === undefined) return null;
    this.sprite.image = name;
    return name;
  }

  /** A name that isn't in the list shows nothing. */
  setName(name: string) {
    if (!this.sprite) return null;
    const isKnown = this.spriteFrames.includes(name);
    this.sprite.image = isKnown ? name : '';
    return isKnown ? name : null;
  }
}
