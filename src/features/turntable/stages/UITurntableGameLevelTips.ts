import type { Row } from '../../../app/data';
import type { GameApplication } from '../../../game/GameApplication';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { Panel } from '../../../ui/Panel';
import { UITurntableGameMonsterTips } from './UITurntableGameMonsterTips';
import { UITurntableGamePetTips } from './UITurntableGamePetTips';

/** A monster of a line-up, and who fights at its side. */
export interface StageTips {
  monsterConfig: Row<'Monster'>;
  petMonsterConfig?: Row<'Monster'>;
  /** The partner's, when that is a pet. */
  petConfig?: Row<'Pet'>;
  petLevel: number;
}

/** What a monster of a stage can do. */
export class UITurntableGameLevelTips extends Panel.with({ UITurntableGameMonsterTips, UITurntableGamePetTips }) {
  override depth = IPanelDepth.PanelFour;

  override onShow(game: GameApplication, tips: StageTips) {
    this.UITurntableGameMonsterTips.updateItem(game, tips.monsterConfig);
    this.UITurntableGamePetTips.updateItem(game, tips);
  }
}
