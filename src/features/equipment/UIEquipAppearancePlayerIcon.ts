import { type Clothes, PlayerIcon } from '../profile/PlayerIcon';

/** The player's figure, to try appearances on. */
export class UIEquipAppearancePlayerIcon extends PlayerIcon implements Clothes {
  /** What it shows. */
  wingConf: Clothes['wingConf'] = null;
  weaponConf: Clothes['weaponConf'] = null;
  armorConf: Clothes['armorConf'] = null;
  shieldConf: Clothes['shieldConf'] = null;
  headConf: Clothes['headConf'] = null;

  override setPlayer(clothes: Clothes) {
    Object.assign(this, clothes);
    super.setPlayer(clothes);
  }
}
