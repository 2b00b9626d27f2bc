import type { Label, Sprite } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { showPicture } from '../../items/icons/showPicture';
import { getItemQualityTextAndColor } from '../../items/itemQuality';

/** The pet's name in the colours of its quality. */
export function showPetName(game: GameApplication, label: Label, petId: number) {
  const row = game.staticConfig.getPetConfigById(petId);
  if (!row) return;
  const { qualityColor, qualityOutLineColor } = getItemQualityTextAndColor(game, petId);
  label.string = row.name;
  label.color = qualityColor;
  label.outlineColor = qualityOutLineColor;
}

/** A picture of the pets' own; without one the sprite stays as it is. */
export function showPetPicture(game: GameApplication, sprite: Sprite, picture: string | undefined) {
  if (picture) showPicture(game, sprite, picture);
}
