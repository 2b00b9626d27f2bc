import { Button, Component } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { GDUserInfo } from '../../generated/records';
import { UITools } from '../../ui/UITools';
import { lookAtPlayer } from './lookAtPlayer';
import { EmUIPlayerInfoShowBtnProType, EmUIPlayerInfoShowScoreType } from './UIPlayerInfoData';

/** On a button with a face: a tap shows whose it is. */
export class UIPlayerIconEx extends Component {
  game!: GameApplication;
  gdUserInfo: GDUserInfo | null = null;
  showBtnProType = EmUIPlayerInfoShowBtnProType.BtnProDetail;
  showScoreType = EmUIPlayerInfoShowScoreType.ArenaScore;

  setData(
    game: GameApplication,
    gdUserInfo: GDUserInfo | null,
    showBtnProType = EmUIPlayerInfoShowBtnProType.BtnProDetail,
    showScoreType = EmUIPlayerInfoShowScoreType.ArenaScore,
  ) {
    Object.assign(this, { game, gdUserInfo, showBtnProType, showScoreType });
    UITools.AddButtonEvent(this.getComponent(Button)!, this.onClick, this, true, game);
  }

  private onClick() {
    if (this.gdUserInfo) return lookAtPlayer(this.game, this.gdUserInfo.id, this.showBtnProType, this.showScoreType);
  }
}
