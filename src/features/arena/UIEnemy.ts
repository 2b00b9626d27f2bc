import { Label, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { UIItemTipsTemplate } from '../../items/icons/UIItemTipsTemplate';
import { UIHelp } from '../../ui/dialogs/UIHelp';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIListView } from '../../ui/lists/UIListView';
import { Panel } from '../../ui/Panel';
import { showAttacks } from './attacksOf';
import { protectionParts, showProtection } from './showProtection';
import { openTicketShop, showTickets } from './showTickets';

/** Who has attacked the player. */
export class UIEnemy extends Panel.with({
  moneyTicket: UIItemTipsTemplate,
  labTicketCount: Label,
  /** The player's own protection. */
  ...protectionParts,
  UIListView,
  objNullPanel: Node,
}) {
  override depth = IPanelDepth.PanelOne;

  override onShow(game: GameApplication) {
    showTickets(game, this.scope, this);
    showProtection(game, this.scope, this, () => game.playerManager.protectEndAt);
    showAttacks(game, this, game.rootModel.player?.robbedLog, game.pvpManager.seenAttackAt);
  }

  onBtnAddMoneyTicketClick() {
    openTicketShop(this.game);
  }

  onBtnHelpClick() {
    this.game.guiManager.pushPanel(UIHelp, this.game.helpManager.getHelpConf('日志'));
  }
}
