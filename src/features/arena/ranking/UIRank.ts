import { Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import type { RespGetRank } from '../../../generated/records';
import { UIHelp } from '../../../ui/dialogs/UIHelp';
import { RankPanel } from './RankPanel';
import { UIRankRewardDay } from './UIRankRewardDay';
import { UIRankRewardWeek } from './UIRankRewardWeek';

/** The arena's home: its ranking, what the own place brings, and the way to the fights. */
export class UIRank extends RankPanel.with({ UIRankRewardDay, UIRankRewardWeek, btnFightRed: Node }) {
  override showMask = true;
  protected override noPlace = 0;

  override onShow(game: GameApplication, showData: RespGetRank) {
    const { pvpManager } = game;
    this.setRank(showData, true);
    this.scope.bind(this.btnFightRed, 'active', () => pvpManager.robbedLogRedPoint);
    pvpManager.updateRankFunc = () => this.updateRank();
  }

  override onHide() {
    this.game.pvpManager.updateRankFunc = null;
  }

  override setRank(resp: RespGetRank, frist = false) {
    const place = super.setRank(resp, frist);
    for (const reward of [this.UIRankRewardDay, this.UIRankRewardWeek]) reward.updateItem(this.game, place);
    return place;
  }

  onBtnFightClick() {
    const { guiManager, guiTipsManager, rootModel } = this.game;
    if (rootModel.isCanPvp()) guiTipsManager.showTips('isSettling');
    else guiManager.pushPanel('UIFightList');
  }

  onBtnHelpClick() {
    this.game.guiManager.pushPanel(UIHelp, this.game.helpManager.getHelpConf('竞技'));
  }
}
