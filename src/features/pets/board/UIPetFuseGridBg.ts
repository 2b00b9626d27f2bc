import { levelText } from '../../../app/amounts';
import { Label, Node, Sprite } from '../../../engine';
import { PetPosType } from '../PetPosType';
import { UIPetFuseItemBase } from './UIPetFuseItemBase';

const CELLS = 16;
const PICTURES: Record<PetPosType, string> = {
  [PetPosType.inBattle]: '',
  [PetPosType.helpBattle]: 'pet_cushion',
  [PetPosType.normal]: 'pet_nest',
};

/** The ground of a place. A cell that isn't open yet says which level opens it. */
export class UIPetFuseGridBg extends UIPetFuseItemBase.with({ ground: Sprite, closed: Node, labOpenLevel: Label }) {
  override dataChanged() {
    const { game, slot } = this.data!;
    const { petManager, staticConfig } = game;
    const { posType } = petManager.getSlotInfoById(slot);
    this.ground.image = PICTURES[posType];
    this.scope.follow(
      () => petManager.isSlotOpen(slot),
      (isOpen) => {
        this.closed.active = !isOpen;
        this.ground.node.opacity = isOpen ? 255 : 110;
        if (isOpen) return;
        // The first cells are open from the start; the last ones open one by one. An operator's tables may not say when.
        const { petSlotLevels: levels = [] } = staticConfig.SettingConfig;
        const level = levels[slot - 1 - (CELLS - levels.length)];
        this.labOpenLevel.string = level ? levelText(level) : '';
      },
    );
  }
}
