import type { Sprite } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';

/** Shows a picture in place of the one before, which goes at once: nobody takes one item for another. Empty: none. */
export function showPicture(game: GameApplication, sprite: Sprite, name: string, bundle?: string) {
  sprite.frame = null;
  if (name) game.atlasManager.AttachImage(sprite, name, bundle);
}
