import type { Row } from '../../../app/data';
import { Button, Label } from '../../../engine';
import { ItemIconInfoEx } from '../../../items/icons/ItemIconInfoEx';
import { UIItemIconEx } from '../../../items/icons/UIItemIconEx';
import { getItemRow } from '../../../items/itemRows';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';

const COLOURS = { enough: '#2f7d1f', tooFew: '#c8321f' };

/** A recipe: what goes into it, what comes out, and the button that makes it. */
export class UIActFireworksMakeItem extends UIItemTemplate.with({
  materials: [UIItemIconEx],
  labNames: [Label],
  /** Held, and needed. */
  labCounts: [Label],
  output: UIItemIconEx,
  labOutput: Label,
  btnMake: Button,
}) {
  declare data: Row<'FireworksCompose'>;

  override dataChanged() {
    const { data, game, scope } = this;
    const { actFireworksManager, rootModel } = game;
    const nameOf = (itemId: number) => getItemRow(game, itemId).name;
    data.inputIds.forEach((itemId, index) => {
      this.labNames[index].string = nameOf(itemId);
      const held = () => rootModel.getItemCount(itemId);
      const needed = data.inputCount[index];
      this.materials[index].setData(game, new ItemIconInfoEx(game, itemId, 0));
      scope.bind(this.labCounts[index], 'string', () => `${held()}/${needed}`);
      scope.bind(this.labCounts[index], 'color', () => (held() >= needed ? COLOURS.enough : COLOURS.tooFew));
    });
    const [itemId] = data.outputIds;
    this.output.setData(game, new ItemIconInfoEx(game, itemId, data.outputCount[0]));
    this.labOutput.string = nameOf(itemId);
    scope.bind(this.btnMake, 'interactable', () => actFireworksManager.canMake(data));
  }

  onBtnMakeClick() {
    this.game.actFireworksManager.emitMakeFireEvent(this.data.id);
  }
}
