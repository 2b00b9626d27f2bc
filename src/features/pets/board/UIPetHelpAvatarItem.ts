import { Sprite } from '../../../engine';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { ContentSwitch } from '../../../ui/widgets/ContentSwitch';
import { showPetPicture } from '../showPet';

/** Who stands at a help place, while these are folded. */
export class UIPetHelpAvatarItem extends UIItemTemplate.with({
  content: ContentSwitch,
  imgPetIcon: Sprite,
}) {
  declare data: { slot: number };

  override dataChanged() {
    const { data, game } = this;
    this.scope.follow(
      () => game.petManager.getPetDataBySlot(data.slot)?.templateId,
      (kind) => {
        this.content.setName(kind ? 'info' : 'empty');
        showPetPicture(game, this.imgPetIcon, game.petManager.getPetConfBySlot(data.slot)?.icon);
      },
    );
  }
}
