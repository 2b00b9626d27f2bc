import type { Row } from '../../../app/data';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { UIAnimImgAuto } from '../../../ui/widgets/UIAnimImgAuto';

export interface FaceChoice {
  data: Row<'Expression'>;
  callback_select: (face: Row<'Expression'>) => void;
}

/** An emoji to choose. */
export class UIFaceItem extends UIItemTemplate.with({ icon: UIAnimImgAuto }) {
  declare data: FaceChoice;

  override dataChanged() {
    const { icon, imageCount } = this.data.data;
    this.icon.startAnimation(this.game, icon, imageCount);
  }

  onBtnFaceClick() {
    this.data.callback_select(this.data.data);
  }
}
