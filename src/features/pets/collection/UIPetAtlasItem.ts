import type { Row } from '../../../app/data';
import { Label, Node, ProgressBar, Sprite } from '../../../engine';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { showPetPicture } from '../showPet';

/** One type of pets: its best one, and how many of them the player has had. */
export class UIPetAtlasItem extends UIItemTemplate.with({
  icon: Sprite,
  best: Sprite,
  labName: Label,
  slider: ProgressBar,
  labCount: Label,
  redNode: Node,
}) {
  declare data: Row<'PetType'>;

  override dataChanged() {
    const { game, data, scope } = this;
    const { petManager } = game;
    petManager.setPetAtlasMap();
    const kinds = petManager.petAtlasMap!.get(data.id) ?? [];
    const had = () => kinds.filter(({ id }) => petManager.playerPet?.petAtlases.has(id)).length;
    this.labName.string = data.name;
    showPetPicture(game, this.icon, data.icon);
    showPetPicture(game, this.best, this.bestOf(kinds));
    scope.bind(this.redNode, 'active', () => petManager.getPetTypeAwardRed(data.id));
    scope.bind(this.labCount, 'string', () => `${had()}/${kinds.length}`);
    scope.bind(this.slider, 'progress', () => had() / kinds.length);
  }

  private bestOf(kinds: readonly Row<'PetAtlas'>[]) {
    const { getPetConfigById } = this.game.staticConfig;
    const qualityOf = ({ id }: Row<'PetAtlas'>) => getPetConfigById(id)?.quality ?? 0;
    return [...kinds].sort((a, b) => qualityOf(b) - qualityOf(a))[0]?.icon;
  }

  onBtnClick() {
    this.game.guiManager.pushPanel('UIPetTypeAtlas', { type: this.data.id, config: this.data });
  }
}
