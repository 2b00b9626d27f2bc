import { Label } from '../../../engine';
import type { GDAcctAideWorker } from '../../../generated/records';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { UIPlayerIcon } from '../../profile/UIPlayerIcon';
import { showFace } from './showFace';

/** Who a helper is: his face, his name and his level. */
export class UIHelperPlayerIconNameLevelItem extends UIItemTemplate.with({
  player_icon: UIPlayerIcon,
  lab_playername: Label,
  lab_helperlevel: Label,
}) {
  declare data: GDAcctAideWorker;
  override copied = ['player_name_limit'];
  /** Longer names are cut. */
  player_name_limit = 0;

  override dataChanged() {
    const { data: helper, game, scope } = this;
    showFace(game, scope, this.player_icon, helper);
    scope.bind(this.lab_playername, 'string', () =>
      game.playerManager.getPlayerName(helper.accNickName, this.player_name_limit),
    );
    scope.bind(this.lab_helperlevel, 'string', () => String(helper.level));
  }
}
