import { ClientUtil } from '../../app/ClientUtil';
import { Button, Label, Node } from '../../engine';
import type { GDBattleTarget, GDRobbedLog } from '../../generated/records';
import { ask } from '../../ui/helpers/ask';
import { UIListItem } from '../../ui/lists/UIListItem';
import { showPlayer } from '../profile/showPlayer';
import { UIPlayerIcon } from '../profile/UIPlayerIcon';
import {
  EmUIPlayerInfoShowBtnProType,
  EmUIPlayerInfoShowScoreType,
  UIPlayerInfoData,
} from '../profile/UIPlayerInfoData';
import { protectionParts, showProtection } from './showProtection';
import { toFight } from './toFight';

/** Somebody's attack on the player, which he can avenge once. */
export class UIEnemyItem extends UIListItem.with({
  ...protectionParts,
  UIPlayerIcon,
  labPlayerName: Label,
  labPlayerLevel: Label,
  labTime: Label,
  /** What it did to the player's score. */
  objSucc: Node,
  labSuccScore: Label,
  objFail: Node,
  labFailScore: Label,
  /** Revenge is open, or taken. */
  objCanFuChou: Node,
  btnFuChou: Button,
  objBtnFuChouSucc: Node,
}) {
  declare data: { target: GDRobbedLog };
  /** The attacker as he is now; none until he has arrived. */
  gdBattleTarget: GDBattleTarget | null = null;

  override dataChanged() {
    const { game, scope } = this;
    const { target } = this.data;
    const { tesselManager, timerManager } = game;
    this.gdBattleTarget = null;
    this.labPlayerLevel.string = '';
    this.objDunCd.active = false;
    this.btnFuChou.node.active = true;
    // His profile may arrive later than the attack.
    scope.follow(
      () => tesselManager.getEntity(target.userInfo)?.id,
      (id) => id && this.showAttacker(id),
    );
    this.labTime.string = ClientUtil.timeToText(
      Math.floor(Math.max(0, timerManager.timestamps.frame - target.createdAt) / 1000),
    );
    showPlayer(this, () => target.userInfo, { icon: this.UIPlayerIcon, name: this.labPlayerName });
    scope.follow(
      () => target.score,
      (score) => this.showScore(score),
    );
    const isOpen = () => target.result && !target.isRevenge;
    scope.bind(this.objCanFuChou, 'active', () => isOpen() && !target.revenged);
    scope.bind(this.objBtnFuChouSucc, 'active', () => isOpen() && target.revenged);
  }

  /** His level and protection, from the server. The row may have somebody else's attack by the time that they come. */
  private async showAttacker(id: string) {
    const { data, game, scope } = this;
    const { playerManager, rootModel, tesselManager } = game;
    const response = await ask(() => rootModel.player!.requestGetPlayerDetails(id));
    const attacker = tesselManager.getEntity(response?.info);
    if (!attacker || this.data !== data || !this.isValid) return;
    this.gdBattleTarget = attacker;
    scope.bind(this.labPlayerLevel, 'string', () => playerManager.getPlayerLevel(attacker.level));
    showProtection(game, scope, this, () => this.protectEndAtOf(attacker), this.btnFuChou.node);
  }

  protected protectEndAtOf(attacker: GDBattleTarget) {
    return attacker.protectEndAt;
  }

  private showScore(score: number) {
    this.objSucc.active = score >= 0;
    this.objFail.active = score < 0;
    this.labSuccScore.string = score > 0 ? `+${score}` : '0';
    this.labFailScore.string = String(score);
  }

  toFight(): unknown {
    return toFight(this.game, this.gdBattleTarget, (me) => me.requestRevenge(this.data.target.id, true));
  }

  onBtnHeadClick() {
    const { BtnProDetail } = EmUIPlayerInfoShowBtnProType;
    this.lookAtAttacker(BtnProDetail, EmUIPlayerInfoShowScoreType.ArenaScore);
  }

  protected lookAtAttacker(btnType: EmUIPlayerInfoShowBtnProType, scoreType: EmUIPlayerInfoShowScoreType) {
    const { game, gdBattleTarget } = this;
    if (!gdBattleTarget || gdBattleTarget.id === game.rootModel.player?.id) return;
    game.guiManager.pushPanel('UIPlayerInfo', new UIPlayerInfoData(gdBattleTarget, btnType, scoreType));
  }
}
