import type { Row } from '../../../app/data';
import { Button, Node, Sprite } from '../../../engine';
import { showPicture } from '../../../items/icons/showPicture';
import { getItemQualityTextAndColor } from '../../../items/itemQuality';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { getWorldPositionTop } from '../../../ui/NodeUtil';
import { showPetPicture } from '../showPet';

/** Two pets that merge into the one on show. Those that the player hasn't had yet are shadows. */
export class UIPetSynthesisItem extends UIItemTemplate.with({
  aBtn: Button,
  iconO: Sprite,
  iconDiO: Sprite,
  maskO: Node,
  bBtn: Button,
  iconT: Sprite,
  iconDiT: Sprite,
  maskT: Node,
}) {
  declare data: Row<'PetFuse'>;

  override dataChanged() {
    this.show(this.data.petA, this.iconO, this.iconDiO, this.maskO);
    this.show(this.data.petB, this.iconT, this.iconDiT, this.maskT);
  }

  private show(petId: number, icon: Sprite, frame: Sprite, mask: Node) {
    const { game } = this;
    const row = game.staticConfig.getPetConfigById(petId);
    const hasIt = game.petManager.getPetAtlasInfo(petId) !== null;
    if (row) {
      showPetPicture(game, icon, row.icon);
      showPicture(game, frame, getItemQualityTextAndColor(game, petId).qualityFrame);
    }
    mask.active = !hasIt;
    icon.color = hasIt ? '#ffffff' : '#000000';
  }

  aItemTips() {
    this.describe(this.data.petA, this.aBtn);
  }

  bItemTips() {
    this.describe(this.data.petB, this.bBtn);
  }

  private describe(petId: number, button: Button) {
    const { petManager, showItemTipsManager } = this.game;
    if (petManager.getPetAtlasInfo(petId)) showItemTipsManager.showItemTips(petId, getWorldPositionTop(button.node));
  }
}
