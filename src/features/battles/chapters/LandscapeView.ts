import type { GameApplication } from '../../../app/GameApplication';
import { Sprite } from '../../../engine';
import { View } from '../../../ui/View';
import type { Landscape } from './places';

/** A landscape as high as the screen leaves room for. */
export class LandscapeView extends View.with({
  skyAbove: Sprite,
  skyBelow: Sprite,
  light: Sprite,
  far: Sprite,
  near: Sprite,
  things: [Sprite],
}) {
  show({ atlasManager }: GameApplication, { sky, light, far, near, things }: Landscape) {
    const colours = { skyAbove: sky[0], skyBelow: sky[1], light, far, near };
    for (const [piece, colour] of Object.entries(colours)) this[piece as keyof typeof colours].color = colour;
    for (const [index, thing] of this.things.entries()) atlasManager.AttachImage(thing, things[index]);
  }
}
