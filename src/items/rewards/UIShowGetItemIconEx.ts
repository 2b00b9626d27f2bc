import { countText } from '../../app/amounts';
import { Label, Node, Sprite } from '../../engine';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { showPicture } from '../icons/showPicture';

/** What a feature tells of a reward. */
interface NamedReward {
  name: string;
  count: number;
  icon: string;
  /** The icon's bundle, where it isn't a shared one. */
  resBundle?: string;
  quality: string;
}

/** A reward that a feature describes itself, with its name. */
export class UIShowGetItemIconEx extends UIItemTemplate.with({
  slot: Node,
  quality: Sprite,
  icon: Sprite,
  lab_name: Label,
  lab_num: Label,
}) {
  declare data: NamedReward;

  override dataChanged() {
    const { name, count, quality, icon, resBundle } = this.data;
    // It describes nothing: a tap on it ends the celebration, as one beside it does.
    this.slot.touchThrough = true;
    this.lab_name.string = name;
    this.lab_num.string = count >= 1 ? countText(count) : '';
    showPicture(this.game, this.quality, quality);
    showPicture(this.game, this.icon, icon, resBundle);
  }
}
