import { Button, Sprite } from '../../../engine';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { UITools } from '../../../ui/UITools';
import { ContentSwitch } from '../../../ui/widgets/ContentSwitch';
import { showPetPicture } from '../showPet';

/** Who stands at a help place, while these are folded. A tap unfolds them. */
export class UIPetHelpAvatarItem extends UIItemTemplate.with({
  btn: Button,
  content: ContentSwitch,
  imgPetIcon: Sprite,
}) {
  declare data: { slot: number; unfold: () => void };

  override addListener() {
    UITools.AddButtonEvent(this.btn, () => this.data.unfold(), this, true, this.game);
  }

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
