import { Label } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { GDAward } from '../../generated/records';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { awardInfo } from '../icons/rewardInfo';
import { UIItemIconEx } from '../icons/UIItemIconEx';

/** A won item with its name. */
export class UIShowGetItemsItem extends UIItemTemplate.with({ itemIconEx: UIItemIconEx, labName: Label }) {
  declare data: GDAward;

  setData(game: GameApplication, award: GDAward) {
    this.updateItem(game, award);
  }

  override dataChanged() {
    const info = awardInfo(this.game, this.data);
    info.canClick = false;
    this.itemIconEx.setData(this.game, info);
    this.labName.string = info.name;
  }
}
