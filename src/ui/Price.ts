import { View } from './View';

/** Says what a press costs. On a button or beside it, it is a part of what the player agrees to. */
export abstract class Price extends View {
  /** What is paid with; 0 for money. */
  itemId = 0;
}
