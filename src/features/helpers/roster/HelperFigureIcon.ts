import type { GameApplication } from '../../../game/GameApplication';
import { type GDAcctAideWorker, EMEquipSlot as Slot } from '../../../generated/records';
import { PlayerIcon } from '../../profile/PlayerIcon';

const WORN = [Slot.Wing, Slot.Weapon, Slot.Armor, Slot.Shield, Slot.Helmet] as const;

/** A helper as a small figure that wears what his player has chosen to show. */
export class HelperFigureIcon extends PlayerIcon {
  setHelper(game: GameApplication, { avatar }: GDAcctAideWorker) {
    this.take(game, null);
    this.scope.dispose();
    this.scope.follow(
      () => WORN.map((slot) => game.staticConfig.getItemConfigById(avatar.get(slot) ?? 0) ?? null),
      ([wingConf, weaponConf, armorConf, shieldConf, headConf]) =>
        this.setPlayer({ wingConf, weaponConf, armorConf, shieldConf, headConf }),
    );
  }
}
