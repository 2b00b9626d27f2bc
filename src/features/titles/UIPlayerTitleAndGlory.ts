import { UIText } from '../../app/UIText';
import { Label, Node, Sprite } from '../../engine';
import { GDPlayer, type GDUserInfo } from '../../generated/records';
import { showPicture } from '../../items/icons/showPicture';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';

/** The badge that shows a player's title and his glory. */
export class UIPlayerTitleAndGlory extends UIItemTemplate.with({
  titleQuality: Sprite,
  labTitleName: Label,
  objHaveGlory: Node,
  labGloryLevel: Label,
}) {
  /** The own player, or somebody's profile. */
  declare data: GDPlayer | GDUserInfo | null;
  /** Whoever has neither title nor glory has no badge at all. */
  isOptional = false;

  override dataChanged() {
    const { scope } = this;
    scope.follow(
      () => this.row?.quality ?? 0,
      (quality) => showPicture(this.game, this.titleQuality, `title_quality_${quality}`),
    );
    scope.bind(this.labTitleName, 'string', () => this.row?.name ?? UIText.noHaveTitle);
    scope.bind(this.objHaveGlory, 'active', () => this.gloryLevel > 0);
    scope.bind(this.labGloryLevel, 'string', () => String(this.gloryLevel));
    if (this.isOptional) scope.bind(this.node, 'active', () => this.titleId > 0 || this.gloryLevel > 0);
  }

  private get userInfo(): GDUserInfo | null {
    const { data, game } = this;
    return data instanceof GDPlayer ? game.tesselManager.getEntity(data.userInfo) : data;
  }

  private get gloryLevel() {
    return this.userInfo?.gloryLevel ?? 0;
  }

  /** 0 for none, and for one that is over. */
  private get titleId() {
    const { userInfo } = this;
    if (!userInfo || userInfo.title === 0) return 0;
    const isOver = userInfo.titleEndTime !== -1 && this.game.timerManager.hasCome(userInfo.titleEndTime);
    return isOver ? 0 : userInfo.title;
  }

  private get row() {
    return this.game.staticConfig.getItemConfigById(this.titleId);
  }
}
