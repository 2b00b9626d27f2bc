import type { Row } from '../../../app/data';
import { Label, Sprite } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { Panel } from '../../../ui/Panel';

export interface AreaData {
  aideExploreConfig: Row<'AideExplore'>;
}

/** Shows an area: what it looks like, how long it takes, what the whole of it brings, and how much of it is known. */
export abstract class AreaPanel extends Panel.with({
  img_icon: Sprite,
  lab_name: Label,
  lab_time: Label,
  /** What all of it brings. */
  lab_award: Label,
  lab_progress: Label,
}) {
  protected row!: Row<'AideExplore'>;

  override onShow(_game: GameApplication, { aideExploreConfig: row }: AreaData) {
    this.row = row;
    this.img_icon.image = row.icon;
    this.lab_name.string = row.name;
    this.lab_award.string = String(row.completeReward);
  }

  /** Null as long as nobody has been there. */
  protected get area() {
    return this.game.helperManager.getGDAideArea(this.row.id);
  }
}
