import { Label } from '../../../../engine';
import { UIItemTemplate } from '../../../../ui/lists/UIItemTemplate';
import { SpriteSwitch } from '../../../../ui/widgets/SpriteSwitch';

/** The name of a building in the guide; the last one looks different. */
export class UIGuildBattleJoinCountDownThreeDescItem extends UIItemTemplate.with({
  descName: Label,
  sprS: SpriteSwitch,
}) {
  declare data: { desc: string; isEnd: boolean };

  override dataChanged() {
    this.descName.string = this.data.desc;
    this.sprS.setIdx(this.data.isEnd ? 1 : 0);
  }
}
