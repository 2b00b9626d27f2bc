/*
 * Shows a loot card on two sprites that the caller owns: the icon goes through showPicture, and
 * the frame is the atlas image named Quality_ResName followed by the card's quality number.
 */
import type { Row } from '../../app/data';
import { StringDefine } from '../../app/StringDefine';
import { Sprite } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { showPicture } from '../../items/icons/showPicture';

/** What shows a loot card's picture; a part of views and panels. */
export const cardParts = { itemIcon: Sprite, itemQuality: Sprite };

export function showCard(
  game: GameApplication,
  { itemIcon, itemQuality }: { itemIcon: Sprite; itemQuality: Sprite },
  { icon, quality }: Row<'TowerLoot'>,
) {
  showPicture(game, itemIcon, icon);
  game.atlasManager.AttachImage(itemQuality, StringDefine.Quality_ResName + quality);
}
