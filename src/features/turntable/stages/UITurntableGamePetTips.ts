import { Node } from '../../../engine';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import type { StageTips } from './UITurntableGameLevelTips';
import { UITurntableGameMonsterTips } from './UITurntableGameMonsterTips';

/** Who fights beside a monster, if anybody does. */
export class UITurntableGamePetTips extends UIItemTemplate.with({
  partner: UITurntableGameMonsterTips,
  objAlone: Node,
}) {
  declare data: StageTips;

  override dataChanged() {
    const { petConfig, petMonsterConfig } = this.data;
    this.partner.node.active = !!petMonsterConfig;
    this.objAlone.active = !petMonsterConfig;
    if (!petMonsterConfig) return;
    this.partner.updateItem(this.game, petMonsterConfig);
    if (petConfig) this.partner.lab_name.string = petConfig.name;
  }
}
