import { Label, Node } from '../../engine';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';

/** How long nobody can attack the player; hidden while everybody can. */
export class UIPlayerProtectEndAt extends UIItemTemplate.with({ objDunCd: Node, labDunCd: Label }) {
  override dataChanged() {
    const { gameDataManager, playerManager, rootModel } = this.game;
    this.scope.follow(
      () => rootModel.getCD(playerManager.protectEndAt).cdTime,
      (seconds) => {
        this.objDunCd.active = seconds > 0;
        this.labDunCd.string = gameDataManager.getSecondTime(seconds, false);
      },
    );
  }
}
