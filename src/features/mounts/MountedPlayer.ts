import type { Node } from '../../engine';
import { EMEquipSlot, type GDBattleTarget } from '../../generated/records';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import type { RoleMountIcon } from './RoleMountIcon';

/** A player on his mount: the given one, or without data the own one. Who has none is shown on foot. */
export class MountedPlayer extends UIItemTemplate<GDBattleTarget | null> {
  /** His figure on foot, whose place this takes. */
  onFoot!: Node;
  private rider: Promise<RoleMountIcon | null> | null = null;

  override dataChanged() {
    this.scope.follow(
      () => this.mountId,
      (mountId) => this.ride(mountId),
    );
  }

  /** 0: none. */
  private get mountId(): number {
    const { game, data } = this;
    if (!data) return game.mountManager.getCurMount()?.templateId ?? 0;
    return game.playerManager.getEquipByBattleDataCharacterEMEquipSlot(EMEquipSlot.Mounts, data)?.id ?? 0;
  }

  private async ride(mountId: number) {
    const { game, data } = this;
    if (mountId) this.rider ??= game.itemIconTemplateManager.addRoleMountIcon(this.node).catch(() => null);
    const rider = await this.rider;
    if (!this.isValid || data !== this.data || mountId !== this.mountId) return;
    this.node.active = !!rider && mountId > 0;
    this.onFoot.active = !this.node.active;
    if (!rider || !mountId) return;
    rider.mountIcon.setData(game, mountId);
    rider.roleIcon.updateItem(game, data);
  }
}
