import { enumeration } from '../../net/records';

/** What a field of the home carries. */
export const EMHomeResourceGroups = enumeration({
  Gold: 1,
  Diamond: 3,
  Box: 4,
  BoostTicket: 7,
  GemTicket: 8,
  MythicTicket: 9,
  MountsRein: 10,
  HomeFood: 30,
  /** Lost goods: whatever somebody has left there. */
  RandomResource: 90,
});
