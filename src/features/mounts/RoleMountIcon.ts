import type { Row } from '../../app/data';
import type { GameApplication } from '../../game/GameApplication';
import { EMEquipSlot, type GDBattleCharacter } from '../../generated/records';
import { View } from '../../ui/View';
import { RoleIcon } from '../profile/RoleIcon';
import { MountIcon } from './MountIcon';

/** Somebody on a mount: one skeleton moves them together. */
export class RoleMountIcon extends View {
  get roleIcon() {
    return this.node.getComponentInChildren(RoleIcon)!;
  }

  get mountIcon() {
    return this.node.getComponentInChildren(MountIcon)!;
  }

  /** A fighter of a battle report. Without a mount the one that is drawn stays. */
  setData(game: GameApplication, character: GDBattleCharacter) {
    this.roleIcon.setData(game, character);
    this.setMount(game, game.playerManager.getEquipByBattlePlayerEMEquipSlot(EMEquipSlot.Mounts, character));
  }

  /** Anybody whose worn pieces are known by their addresses. */
  setBattleData(game: GameApplication, character: { equips: ReadonlyMap<number, string> }) {
    this.roleIcon.setBattleData(game, character);
    this.setMount(game, game.playerManager.getEquipByBattleDataCharacterEMEquipSlot(EMEquipSlot.Mounts, character));
  }

  private setMount(game: GameApplication, item: Row<'Item'> | null) {
    if (item) this.mountIcon.setData(game, item.id);
  }

  setMonsterData(game: GameApplication, character: { monsterTemplateId: number }) {
    const row = game.staticConfig.getMonsterConfigById(character.monsterTemplateId);
    if (row) this.setDialMonsterData(game, row);
  }

  setDialMonsterData(game: GameApplication, monsterConfig: Row<'Monster'>) {
    this.roleIcon.setMonsterData(game, monsterConfig);
    this.mountIcon.setMonsterData(game, monsterConfig);
  }
}
