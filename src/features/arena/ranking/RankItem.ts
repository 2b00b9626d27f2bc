import { Label, Node } from '../../../engine';
import type { GDRankPlayer, GDUserInfo } from '../../../generated/records';
import { placeParts, showPlace } from '../../../ui/helpers/showPlace';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { UIListItem } from '../../../ui/lists/UIListItem';
import { optional } from '../../../ui/View';
import { UIPlayerIcon } from '../../profile/UIPlayerIcon';
import { UIPlayerIconEx } from '../../profile/UIPlayerIconEx';
import { EmUIPlayerInfoShowBtnProType, EmUIPlayerInfoShowScoreType } from '../../profile/UIPlayerInfoData';
import type { RankEntry } from './RankEntry';
import { RankPanel } from './RankPanel';

/** A player in a ranking; each ranking's row derives from it, and says what it counts. Its layout is a `RankRow`. */
export class RankItem extends UIListItem.with({
  ...placeParts,
  UIPlayerIcon,
  /** A tap on the face shows the player. */
  UIPlayerIconEx,
  labPlayerName: Label,
  labPlayerLv: Label,
  labScore: Label,
  objGuild: optional(Node),
  labGuildName: optional(Label),
  UIPlayerTitleAndGlory: optional(UIItemTemplate),
  /** The row of a player, and the last one, which asks for more of them. */
  objItem: optional(Node),
  objNull: optional(Node),
}) {
  declare data: RankEntry | null;
  /** Beside the attributes of others, when a tap on the face shows them. */
  protected othersButton = EmUIPlayerInfoShowBtnProType.BtnProDuiBi;
  protected scoreType = EmUIPlayerInfoShowScoreType.ArenaScore;

  override onLoad() {
    this.UIPlayerIcon.isCache = true;
  }

  override dataChanged() {
    const { data } = this;
    if (this.objNull) this.objNull.active = data === null;
    if (this.objItem) this.objItem.active = data !== null;
    if (data) this.showEntry(data);
  }

  protected showEntry({ player, rankIndex }: RankEntry) {
    const { game, othersButton, scoreType } = this;
    const { playerManager } = game;
    const userInfo = this.findUser(player);
    this.UIPlayerIconEx.setData(
      game,
      userInfo,
      player ? othersButton : EmUIPlayerInfoShowBtnProType.BtnProDetail,
      scoreType,
    );
    this.setJob(playerManager.getPlayerGuildName(userInfo));
    this.UIPlayerTitleAndGlory?.updateItem(game, player ? userInfo : game.rootModel.player);
    const level = player ? player.level : playerManager.level;
    const name = playerManager.getPlayerName(userInfo);
    this.setData(rankIndex, name, userInfo?.avatar ?? '', level, this.scoreOf(player));
  }

  /** Without a ranked player it is the own one, who isn't on the page. */
  protected findUser(player: GDRankPlayer | null): GDUserInfo | null {
    const { rootModel, tesselManager } = this.game;
    return player ? tesselManager.getEntity(player.userInfo) : rootModel.getMyUserInfo();
  }

  protected scoreOf(player: GDRankPlayer | null): number {
    return player ? player.score : this.game.playerManager.battleScore;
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

  onBtnMoreClick() {
    for (let { parent } = this.node; parent; { parent } = parent) {
      parent.getComponent(RankPanel)?.onBtnAllRankListClick();
    }
  }
}
