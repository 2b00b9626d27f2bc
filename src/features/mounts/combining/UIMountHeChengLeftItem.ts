import { MountCard } from './MountCard';

/** The mount that stays: it gives up an attribute for a new one. */
export class UIMountHeChengLeftItem extends MountCard {
  clearSelect() {
    this.choose();
  }
}
