import { Label, Sprite } from '../../../engine';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { optional } from '../../../ui/View';

/** What a task is: its picture, how hard it is, what it brings. */
export class UIGuildRaceTaskItemTemp extends UIItemTemplate.with({
  taskIcon: Sprite,
  labTaskName: Label,
  labRewardScore: optional(Label),
  taskStarUIItemsEx: UIItemsEx,
}) {
  /** Row of GuildRaceTask. */
  declare data: number;

  override dataChanged() {
    const { data, game } = this;
    const row = game.staticConfig.getGuildRaceTaskConfigById(data);
    // A task that this version doesn't know has an empty line.
    this.taskIcon.image = row?.icon ?? '';
    this.labTaskName.string = row?.desc ?? '';
    if (this.labRewardScore) this.labRewardScore.string = String(row?.score ?? '');
    this.taskStarUIItemsEx.setDataNoDestoryItems(game, Array(row?.star ?? 0).fill(true));
  }
}
