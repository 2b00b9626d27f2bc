import type { GDPlayer } from '../../generated/records';
import { type Clothes, PlayerIcon } from '../profile/PlayerIcon';

/** The player's figure, to try appearances on. */
export class UIEquipAppearancePlayerIcon extends PlayerIcon implements Clothes {
  declare data: GDPlayer;
  /** What it shows. */
  wingConf: Clothes['wingConf'] = null;
  weaponConf: Clothes['weaponConf'] = null;
  armorConf: Clothes['armorConf'] = null;
  shieldConf: Clothes['shieldConf'] = null;
  headConf: Clothes['headConf'] = null;

  override setPlayer(clothes: Clothes) {
    Object.assign(this, clothes);
    // A place without an item would keep the picture that was tried on it.
    this.clearRole();
    super.setPlayer(clothes);
  }
}
