import type { Row } from '../../../app/data';
import { Label } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';

/** All pets of one type, the best first. Those that still have a reward are in sight. */
export class UIPetTypeAtlas extends Panel.with({ title: Label, list: UIItemsEx }) {
  override closesOutside = true;

  override onShow(game: GameApplication, { type, config }: { type: number; config: Row<'PetType'> }) {
    this.title.string = config.name;
    const { petManager } = game;
    const groups = petManager.getPetTypeQualityList(type).sort((a, b) => b.quality - a.quality);
    this.list.setData(game, groups);
    const first = groups.findIndex(({ confList }) => confList.some(({ id }) => petManager.petAtlasRed(id)));
    if (first > 0) this.list.showRow(first);
  }
}
