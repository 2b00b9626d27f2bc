import { Label, Node } from '../../../engine';
import type { GDUserInfo } from '../../../generated/records';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { UIPlayerIcon } from '../../profile/UIPlayerIcon';

interface PlayerScore {
  player: GDUserInfo | null;
  showScore: boolean;
  score: number;
  /** What the fight has added to the score, or taken from it. */
  changed: number;
}

/** One side of a fight between players, with his score in the arena. */
export class UIBattlePVPResultPlayerItem extends UIItemTemplate.with({
  uiPlayerIcon: UIPlayerIcon,
  labPlayerName: Label,
  objScore: Node,
  labScore: Label,
  labScoreAdd: Label,
  labScoreSub: Label,
}) {
  declare data: PlayerScore;

  override dataChanged() {
    const { player, showScore, score, changed } = this.data;
    this.uiPlayerIcon.setIcon(this.game, player?.avatar ?? '');
    this.labPlayerName.string = this.game.playerManager.getPlayerName(player);
    this.objScore.active = showScore;
    this.labScore.string = String(score);
    this.labScoreAdd.string = `+${changed}`;
    this.labScoreSub.string = String(changed);
    this.labScoreAdd.node.active = changed > 0;
    this.labScoreSub.node.active = changed < 0;
  }
}
