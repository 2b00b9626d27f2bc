import type { Row } from '../../../app/data';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { RoleMountIcon } from '../../mounts/RoleMountIcon';

/** One of those who wait for the player on a stage. */
export class StageEnemy extends UIItemTemplate.with({ figure: RoleMountIcon }) {
  declare data: Row<'Monster'>;

  override dataChanged() {
    this.figure.setDialMonsterData(this.game, this.data);
  }
}
