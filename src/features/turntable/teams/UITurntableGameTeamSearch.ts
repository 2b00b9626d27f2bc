import type { GameApplication } from '../../../game/GameApplication';
import type { GDTurntableTeam } from '../../../generated/records';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { Panel } from '../../../ui/Panel';
import { UITurntableGameTeamListItem } from './UITurntableGameTeamListItem';

/** The team with the number that the player has looked for. */
export class UITurntableGameTeamSearch extends Panel.with({ item: UITurntableGameTeamListItem }) {
  override depth = IPanelDepth.PanelThree;

  override onShow(game: GameApplication, team: GDTurntableTeam) {
    this.item.updateItem(game, 0, team);
  }
}
