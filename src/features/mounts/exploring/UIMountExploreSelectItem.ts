import type { GDItem } from '../../../generated/records';
import { MountChoice } from '../MountChoice';

/** A mount that could go. */
export class UIMountExploreSelectItem extends MountChoice {
  declare data: { mount: GDItem; choose: (mount: GDItem) => void };

  protected override get mount() {
    return this.data.mount;
  }

  override onBtnClick() {
    return this.data.choose(this.data.mount);
  }
}
