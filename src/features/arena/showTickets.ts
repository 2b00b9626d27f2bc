import type { Label, Scope } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { EMValueItemId } from '../../items/enums';
import type { UIItemTipsTemplate } from '../../items/icons/UIItemTipsTemplate';
import { EMUIShopType } from '../shops/EMUIShopType';

/** How many of the robbery arena's tickets the player has, and can have. `count` writes the first number. */
export function showTickets(
  game: GameApplication,
  scope: Scope,
  { moneyTicket, labTicketCount }: { moneyTicket: UIItemTipsTemplate; labTicketCount: Label },
  count: (tickets: number) => string = String,
) {
  const { rootModel } = game;
  moneyTicket.setData(game, EMValueItemId.Ticket);
  scope.bind(labTicketCount, 'string', () => {
    return `${count(rootModel.getItemCount(EMValueItemId.Ticket))}/${rootModel.getMaxTicketCount()}`;
  });
}

/** Where tickets are sold. */
export const openTicketShop = ({ guiManager }: GameApplication) => guiManager.pushPanel('UIShop', EMUIShopType.GemShop);
