import { ofPlayer } from '../../app/PlayerScope';
import type { GameApplication } from '../../game/GameApplication';

/** What the panels of equipment remember from one opening to the next, and what the player knows of appearances. */
export class EquipManager {
  /** The row that is chosen in the appearance panel: an appearance's item id, or the number of the row for none. */
  readonly selectIndex_UIEquipAppearanceItem = ofPlayer(() => 0);
  readonly selectNullIndex_UIEquipAppearanceItem = 0;
  /** The player has ticked the question away that comes before he sells, or decomposes, a better piece than the worn one. */
  readonly sellGaoQualityEquip = ofPlayer(() => false);
  readonly fenjieGaoQualityEquip = ofPlayer(() => false);
  /** The piece that he has last taken off for another one. */
  readonly takenOff = ofPlayer(() => '');

  constructor(private readonly game: GameApplication) {}

  /** Whether the player has unlocked the appearance. */
  isHaveEquip(itemId: number) {
    return this.game.playerManager.unlockedAppearances.get(itemId) ?? false;
  }

  /** The appearance that the slot uses; -1: none. */
  getEquipAppearanceItemIdByEMEquipSlot(slot: number) {
    return this.game.playerManager.appearances.get(slot) ?? -1;
  }
}
