import type { ItemCount, Row } from '../../app/data';
import { EMValueItemId } from '../../items/enums';

/** Tickets as long as the player has enough of them, else diamonds; null when the egg isn't for sale. */
export function eggPrice({ costPetTicket, costDiamond }: Row<'PetEgg'>, heldTickets: number): ItemCount | null {
  const paysTickets = costPetTicket > 0 && (costDiamond <= 0 || heldTickets >= costPetTicket);
  if (paysTickets) return [EMValueItemId.PetTicket, costPetTicket];
  return costDiamond > 0 ? [EMValueItemId.Diamond, costDiamond] : null;
}
