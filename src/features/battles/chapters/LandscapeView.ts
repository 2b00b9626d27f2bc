import { Sprite } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { View } from '../../../ui/View';
import type { Landscape } from './places';

/** A landscape as high as the screen leaves room for. */
export class LandscapeView extends View.with({
  skyAbove: Sprite,
  skyBelow: Sprite,
  light: Sprite,
  far: Sprite,
  /** Its ridge, and the ground below that. */
  near: [Sprite],
  things: [Sprite],
}) {
  show({ atlasManager }: GameApplication, { sky, light, far, near, things }: Landscape) {
    this.skyAbove.color = sky[0];
    this.skyBelow.color = sky[1];
    this.light.color = light;
    this.far.color = far;
    for (const piece of this.near) piece.color = near;
    for (const [index, thing] of this.things.entries()) atlasManager.AttachImage(thing, things[index % things.length]);
  }
}
