import { HomeResourceItem } from '../HomeResourceItem';

/** The field of a group, as it lies in its home. A tap looks at the rope where it is: at home, or after a visit. */
export class UIHomeWorkerItemResItem extends HomeResourceItem {
  override onBtnItemClick() {
    const { data: field, game } = this;
    if (!field || game.homeManager.isMine(field)) return super.onBtnItemClick();
    return game.homeManager.visit(field.ownerPlayerId, this);
  }
}
