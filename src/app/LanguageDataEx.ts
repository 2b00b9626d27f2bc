import { stage } from '../engine';
import { LocalizedEffctEx } from './LocalizedEffctEx';
import { LocalizedLabelEx } from './LocalizedLabelEx';
import { LocalizedSpriteEx } from './LocalizedSpriteEx';

/** Lets everything in the scene that follows the language read it again. */
export function updateSceneRenderers() {
  for (const label of stage.root.getComponentsInChildren(LocalizedLabelEx)) {
    if (label.node.active) label.updateLabel();
  }
  for (const sprite of stage.root.getComponentsInChildren(LocalizedSpriteEx)) {
    if (sprite.node.active) sprite.updateSprite();
  }
  for (const effect of stage.root.getComponentsInChildren(LocalizedEffctEx)) {
    if (effect.node.active) effect.updateEffect();
  }
}
