import type { Row } from '../../../app/data';
import { Label, Sprite } from '../../../engine';
import { summaryMonsterProperties } from '../../../items/attributes/attributeSummaries';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';

/** A monster, and what it fights with. */
export class UITurntableGameMonsterTips extends UIItemTemplate.with({
  lab_name: Label,
  icon: Sprite,
  rewardItems: UIItemsEx,
}) {
  declare data: Row<'Monster'>;

  override dataChanged() {
    const { data, game } = this;
    this.lab_name.string = data.name;
    game.atlasManager.AttachImage(this.icon, data.icon);
    const { list } = summaryMonsterProperties(game, data);
    this.rewardItems.setData(
      game,
      list.filter(({ num }) => num !== 0),
    );
  }
}
