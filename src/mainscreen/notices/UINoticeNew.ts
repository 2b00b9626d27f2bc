import type { GameApplication } from '../../game/GameApplication';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';

/** The operator's announcements, as they stand when the board opens. */
export class UINoticeNew extends Panel.with({ UIItemsEx }) {
  static override prefabUrl = 'prefabs/panels_new/UINoticeNew';

  override onShow(game: GameApplication) {
    const { rootModel, tesselManager } = game;
    const board = tesselManager.getEntity(rootModel.player?.notices);
    const notices = tesselManager.getEntities(board?.notices.values());
    this.UIItemsEx.setData(
      game,
      notices.sort((a, b) => a.order - b.order),
    );
  }
}
