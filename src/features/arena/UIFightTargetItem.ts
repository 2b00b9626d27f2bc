import { Button, Label } from '../../engine';
import type { GDBattleTarget } from '../../generated/records';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { MountedPlayer } from '../mounts/MountedPlayer';
import { PlayerIcon } from '../profile/PlayerIcon';
import { showPlayer } from '../profile/showPlayer';
import { UIPlayerIcon } from '../profile/UIPlayerIcon';
import { UIPlayerIconEx } from '../profile/UIPlayerIconEx';
import { EmUIPlayerInfoShowBtnProType, EmUIPlayerInfoShowScoreType } from '../profile/UIPlayerInfoData';
import { protectionParts, showProtection } from './showProtection';
import { toFight } from './toFight';

/** An opponent, as he stands on the sand. */
export class UIFightTargetItem extends UIItemTemplate.with({
  ...protectionParts,
  UIPlayerIcon,
  UIPlayerIconEx,
  labPlayerName: Label,
  labPlayerLevel: Label,
  labScore: Label,
  /** In what he wears. */
  PlayerIcon,
  mounted: MountedPlayer,
  btnFight: Button,
}) {
  declare data: { target: GDBattleTarget };
  protected scoreType = EmUIPlayerInfoShowScoreType.ArenaScore;

  override dataChanged() {
    const { data, game, scope } = this;
    const { target } = data;
    const { playerManager } = game;
    const parts = { icon: this.UIPlayerIcon, button: this.UIPlayerIconEx, name: this.labPlayerName };
    showPlayer(this, () => target.userInfo, parts, EmUIPlayerInfoShowBtnProType.BtnProDuiBi, this.scoreType);
    this.PlayerIcon.updateItem(game, target);
    this.mounted.updateItem(game, target);
    scope.bind(this.labPlayerLevel, 'string', () => playerManager.getPlayerLevel(target.level));
    scope.bind(this.labScore, 'string', () => String(this.getScore()));
    showProtection(game, scope, this, () => this.getProtectEndAt(), this.btnFight.node);
  }

  protected getScore() {
    return this.data.target.score;
  }

  protected getProtectEndAt() {
    return this.data.target.protectEndAt;
  }

  toFight(): unknown {
    const { target } = this.data;
    return toFight(this.game, target, (me) => me.requestAttackPlayer(target.id, true));
  }
}
