import { Label, Node } from '../../engine';
import type { GDUserInfo } from '../../generated/records';
import { placeParts, showPlace } from '../../ui/helpers/showPlace';
import { UIListItem } from '../../ui/lists/UIListItem';
import { optional } from '../../ui/View';
import { UIPlayerIcon } from '../profile/UIPlayerIcon';
import { UIPlayerIconEx } from '../profile/UIPlayerIconEx';
import type { EmUIPlayerInfoShowBtnProType, EmUIPlayerInfoShowScoreType } from '../profile/UIPlayerInfoData';

/** A player in a ranking; each ranking's row derives from it. Its layout is a `RankRow`. */
export class RankItem<T = any> extends UIListItem.with({
  ...placeParts,
  UIPlayerIcon,
  /** A tap on the face shows the player. */
  UIPlayerIconEx,
  labPlayerName: Label,
  labPlayerLv: Label,
  labScore: Label,
  objGuild: optional(Node),
  labGuildName: optional(Label),
}) {
  declare data: T;

  override onLoad() {
    this.UIPlayerIcon.isCache = true;
  }

  /** His guild, and what a tap on his face shows. */
  protected showUser(
    userInfo: GDUserInfo | null,
    btnType: EmUIPlayerInfoShowBtnProType,
    scoreType?: EmUIPlayerInfoShowScoreType,
  ) {
    this.setJob(this.game.playerManager.getPlayerGuildName(userInfo));
    this.UIPlayerIconEx.setData(this.game, userInfo, btnType, scoreType);
  }

  setData(rankIndex: number, name: string, icon: string, level: number, score: number) {
    showPlace(this, rankIndex);
    this.UIPlayerIcon.setIcon(this.game, icon);
    this.labPlayerName.string = name;
    this.labPlayerLv.string = this.game.playerManager.getPlayerLevel(level);
    this.labScore.string = String(score);
  }

  /** The line with his guild. */
  setJob(name: string) {
    if (this.objGuild) this.objGuild.active = name !== '';
    if (this.labGuildName) this.labGuildName.string = name;
  }
}
