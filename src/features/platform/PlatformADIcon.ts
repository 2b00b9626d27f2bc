import { Node } from '../../engine';
import { PlatformType } from '../../platform/IPlatform';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';

/** The sign of a video, in the look of the host; none where no videos play. `updateItem(game, undefined)` chooses it. */
export class PlatformADIcon extends UIItemTemplate.with({ adIcon: Node, adIconDouyin: Node }) {
  override dataChanged() {
    showVideoIcon(this);
  }
}

/** For panels that have the pair of signs themselves. */
export function showVideoIcon(view: Pick<PlatformADIcon, 'adIcon' | 'adIconDouyin' | 'game'>) {
  const { hasVideos, type } = view.game.platform;
  view.adIcon.active = hasVideos && type !== PlatformType.BYTE;
  view.adIconDouyin.active = hasVideos && type === PlatformType.BYTE;
}
