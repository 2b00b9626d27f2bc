import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Button, Label, Node, Sprite } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { claim } from '../../../items/rewards/claim';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import type { FireworksRankTab } from './FireworksRankTab';
import { RANKINGS } from './rankings';

/** What the own place brings, and the button that takes it as soon as it is settled. */
export class UIActFireworksGetRankAward extends Panel.with({
  awardDes: Label,
  /** A medal for the first three. */
  spMedal: Sprite,
  labRank: Label,
  /** All places that get the same. */
  labRankRange: Label,
  rewardItems: UIItemsEx,
  noReward: Node,
  labState: Label,
  btnGet: Button,
  btnConfirm: Button,
}) {
  override depth = IPanelDepth.PanelThree;
  private tab!: FireworksRankTab;

  override onShow({ actFireworksManager: manager }: GameApplication, { tab }: { tab: FireworksRankTab }) {
    const { scope } = this;
    const ranking = RANKINGS[tab];
    this.tab = tab;
    this.awardDes.string = UIText[ranking.placeTitle];
    scope.follow(
      () => ranking.placeOf(manager),
      (place) => this.showPlace(place),
    );
    scope.bind(this.labState, 'string', () =>
      ranking.isClaimed(manager) ? UIText.getComplete : UIText[ranking.settled],
    );
    scope.bind(this.btnGet.node, 'active', () => ranking.isDue(manager));
    scope.bind(this.btnConfirm.node, 'active', () => !ranking.isDue(manager));
  }

  private showPlace(place: number) {
    const { game } = this;
    const rows = game.staticConfig.FireworksBaseConfig[RANKINGS[this.tab].rewards];
    const row = rows.findLast(({ rankRange = 1 }) => rankRange <= place);
    this.spMedal.image = place > 0 && place <= 3 ? `ph_rank${place}` : 'icon_rank';
    this.labRank.string = place > 0 ? StringUtil.stringFormat(UIText.fireworksAwardsRank, place) : UIText.noRanking;
    this.labRankRange.node.active = !!row && row.rankRangeShow !== String(place);
    this.labRankRange.string = `(${row?.rankRangeShow})`;
    this.rewardItems.setData(game, row && game.rankManager.calculationRewardList(row));
    this.noReward.active = !row;
  }

  async clickGetAward() {
    const isClaimed = await claim(this.game, () => RANKINGS[this.tab].claim(this.game.actFireworksManager));
    if (isClaimed && this.isValid) this.onBtnClosedClick();
  }
}
