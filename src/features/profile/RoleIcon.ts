import type { Row } from '../../app/data';
import type { GameApplication } from '../../game/GameApplication';
import { EMEquipSlot, type GDBattleCharacter } from '../../generated/records';
import { PlayerIcon } from './PlayerIcon';

type ShownItem = Row<'Item'> | null;

/** Slots that show on the figure, in the order of `updateData`. */
const SHOWN = [
  EMEquipSlot.Wing,
  EMEquipSlot.Weapon,
  EMEquipSlot.Armor,
  EMEquipSlot.Shield,
  EMEquipSlot.Helmet,
] as const;

/** A small figure that wears what a fighter wears. */
export class RoleIcon extends PlayerIcon {
  /** A fighter of a battle report. */
  setData(game: GameApplication, character: GDBattleCharacter) {
    this.dress(game, (slot) => game.playerManager.getEquipByBattlePlayerEMEquipSlot(slot, character));
  }

  /** Anybody whose worn pieces are known by their addresses. */
  setBattleData(game: GameApplication, character: { equips: ReadonlyMap<number, string> }) {
    this.dress(game, (slot) => game.playerManager.getEquipByBattleDataCharacterEMEquipSlot(slot, character));
  }

  private dress(game: GameApplication, shown: (slot: EMEquipSlot) => ShownItem) {
    this.game = game;
    const [wing, weapon, armor, shield, head] = SHOWN.map(shown);
    this.updateData(wing, weapon, armor, shield, head);
  }

  updateData(
    wingConf: ShownItem,
    weaponConf: ShownItem,
    armorConf: ShownItem,
    shieldConf: ShownItem,
    headConf: ShownItem,
  ) {
    this.setPlayer({ wingConf, weaponConf, armorConf, shieldConf, headConf });
  }

  setMonsterData(game: GameApplication, monsterConfig: Row<'Monster'>) {
    this.game = game;
    this.setWing(null);
    const { weapon, shield, head, leg, arm, body } = monsterConfig;
    const pictures = { weapon, shield, head, leg2: leg, leg3: leg, arml: arm, armr: arm, body };
    const parts = Object.entries(pictures) as [keyof typeof pictures, string][];
    this.appear(Promise.all(parts.map(([part, picture]) => this.attach(part, picture))));
  }
}
