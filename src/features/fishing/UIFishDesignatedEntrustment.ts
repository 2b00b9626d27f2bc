import type { GameApplication } from '../../game/GameApplication';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import { FishItemInfo } from './FishItemInfo';

/** Which fish of a ground stop automatic fishing, by how rare they are. Saved when the panel closes. */
export class UIFishDesignatedEntrustment extends Panel.with({ list: UIItemsEx }) {
  override closesOutside = true;

  override onShow(game: GameApplication, sceneId: number) {
    const fishIds = game.staticConfig.getFishSceneConfigById(sceneId)?.entrustShow ?? [];
    const groups = new Map<number, FishItemInfo[]>();
    for (const id of fishIds) {
      const fish = new FishItemInfo(game, id);
      const { quality } = fish.itemConf!;
      groups.set(quality, [...(groups.get(quality) ?? []), fish]);
    }
    this.list.setData(
      game,
      [...groups].sort(([a], [b]) => a - b).map(([, fishes]) => fishes),
    );
    game.fishEntrustManager.noteSeen(fishIds);
  }

  override async onBtnClosedClick() {
    const { fishEntrustManager, fishManager } = this.game;
    await fishEntrustManager.saveEntrustmentData(fishManager.fishBaseData?.sceneInUse ?? 0);
    if (this.isValid) super.onBtnClosedClick();
  }
}
