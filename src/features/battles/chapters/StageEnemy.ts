import type { Row } from '../../../app/data';
import { Node, Sprite } from '../../../engine';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { RoleMountIcon } from '../../mounts/RoleMountIcon';

/** One of those who wait for the player on a stage. */
export class StageEnemy extends UIItemTemplate.with({
  figure: RoleMountIcon,
  /** It comes with him, however long his pictures take. */
  objShadow: Node,
}) {
  declare data: Row<'Monster'>;

  override dataChanged() {
    this.figure.setDialMonsterData(this.game, this.data);
  }

  override update() {
    if (this.objShadow.active) return;
    this.objShadow.active = this.figure.node.getComponentsInChildren(Sprite).some(({ frame }) => frame);
  }
}
