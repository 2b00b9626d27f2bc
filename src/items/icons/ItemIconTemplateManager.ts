import type { Node } from '../../engine';
import type { RoleMountIcon } from '../../features/mounts/RoleMountIcon';
import type { UIMountIcon } from '../../features/mounts/UIMountIcon';
import type { RoleIcon } from '../../features/profile/RoleIcon';
import type { GameApplication } from '../../game/GameApplication';
import { View } from '../../ui/View';
import { UIItemIconEx } from './UIItemIconEx';

/** Makes item icons and figures where a view wants them. All reject when the parent has gone by then. */
export class ItemIconTemplateManager {
  constructor(private readonly game: GameApplication) {}

  /** A new icon in the middle of a node. */
  addItemIcon(itemParent: Node | null) {
    return this.addView(UIItemIconEx, 'prefabs/item/UIItemIconEx', itemParent);
  }

  /** A mount by itself. */
  addMountIcon(itemParent: Node | null, scale = 1) {
    return this.addView(View, 'prefabs/item/chr_horse', itemParent, scale) as Promise<UIMountIcon>;
  }

  /** Somebody on foot. */
  addRoleIcon(itemParent: Node | null, scale = 1) {
    return this.addView(View, 'prefabs/item/chr_single', itemParent, scale) as Promise<RoleIcon>;
  }

  /** Somebody on a mount. */
  addRoleMountIcon(itemParent: Node | null, scale = 1) {
    return this.addView(View, 'prefabs/item/chr_ride', itemParent, scale) as Promise<RoleMountIcon>;
  }

  /** Any other layout: a feature's own figures. */
  async addView<V extends View>(type: new () => V, prefabUrl: string, parent: Node | null, scale = 1): Promise<V> {
    const node = parent?.isValid ? await this.game.guiManager.addPrefab(parent, prefabUrl) : null;
    const view = node?.getComponent(type);
    if (!view) return Promise.reject();
    view.node.setScale(scale);
    return view;
  }
}
