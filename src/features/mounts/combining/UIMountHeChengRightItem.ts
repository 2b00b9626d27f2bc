import { Node } from '../../../engine';
import { MountCard } from './MountCard';

/** The mount that gives an attribute and is gone. */
export class UIMountHeChengRightItem extends MountCard.with({ objHave: Node, objNoHave: Node }) {
  override dataChanged() {
    this.objHave.active = this.data !== null;
    this.objNoHave.active = this.data === null;
    super.dataChanged();
  }
}
