import { Label } from '../../../../engine';
import { UIItemTemplate } from '../../../../ui/lists/UIItemTemplate';

/** The name of a ground in the guide. */
export class UIGuildBattleJoinCountDownOneResDescItem extends UIItemTemplate.with({ descName: Label }) {
  declare data: string;

  override dataChanged() {
    this.descName.string = this.data;
  }
}
