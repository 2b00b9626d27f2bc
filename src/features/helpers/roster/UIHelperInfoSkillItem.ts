import { RichText } from '../../../engine';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';

const DIM = 255 * 0.35;

/** What a helper can do. Dimmed when it is of no use where somebody is wanted. */
export class UIHelperInfoSkillItem extends UIItemTemplate.with({ richText: RichText }) {
  /** Behind the text may stand "&1" or "&0": whether it is of use there. */
  declare data: string;

  override dataChanged() {
    const { data, game } = this;
    const [line, use] = data.split(/&([01])$/);
    const isIdle = use === '0' && game.helperManager.seledctBuShuId.value > 0;
    this.richText.string = line;
    this.richText.node.opacity = isIdle ? DIM : 255;
  }
}
