import type { Row } from '../../../app/data';
import { Label, Node, Sprite } from '../../../engine';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { showPetPicture } from '../showPet';

/** A pet of the collection; a shadow until the player has had it. */
export class UIPetAtlasSingleItem extends UIItemTemplate.with({
  bg: Sprite,
  icon: Sprite,
  qualitySprIconS: Sprite,
  labName: Label,
  maxQualityNode: Node,
  noHave: Node,
  redNode: Node,
}) {
  declare data: Row<'PetAtlas'>;

  override dataChanged() {
    const { game, data, hasIt } = this;
    const { petManager, staticConfig } = game;
    const { quality = 1, isSpecial = false } = staticConfig.getPetConfigById(data.id) ?? {};
    showPetPicture(game, this.bg, `cw_tj_di_0${quality}`);
    showPetPicture(game, this.icon, data.icon);
    showPetPicture(game, this.qualitySprIconS, petManager.getQualityDesc(quality)?.icon);
    this.icon.color = hasIt ? '#ffffff' : '#000000';
    this.icon.node.opacity = hasIt ? 255 : 90;
    this.labName.string = hasIt ? data.name : '???';
    this.maxQualityNode.active = isSpecial;
    this.noHave.active = !hasIt;
    this.scope.bind(this.redNode, 'active', () => petManager.petAtlasRed(data.id));
  }

  private get hasIt() {
    return !!this.game.petManager.playerPet?.petAtlases.has(this.data.id);
  }

  onBtnClick() {
    if (this.hasIt) this.game.guiManager.pushPanel('UIPetAtlasDetailSecond', this.data);
  }
}
