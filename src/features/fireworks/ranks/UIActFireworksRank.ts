import { ref } from '@vue/reactivity';
import { ONE_DAY } from '../../../app/serverDay';
import { UIText } from '../../../app/UIText';
import { Label, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { ask } from '../../../ui/helpers/ask';
import { chooseTab } from '../../../ui/helpers/chooseTab';
import { read } from '../../../ui/helpers/send';
import { UIListView } from '../../../ui/lists/UIListView';
import { Panel } from '../../../ui/Panel';
import { UITabEx } from '../../../ui/widgets/UITabEx';
import { UIRankRewardPreviewData } from '../../arena/ranking/UIRankRewardPreviewData';
import { FireworksTimeState } from '../FireworksTimeState';
import { showFestivalTime } from '../showFestivalTime';
import { FireworksRankTab } from './FireworksRankTab';
import type { RankFireworksShow } from './RankFireworksShow';
import { RANKINGS } from './rankings';
import { UIActFireWorksRankHeadItem } from './UIActFireWorksRankHeadItem';
import { UIActFireWorksRankItem } from './UIActFireWorksRankItem';

/** Whose shows were finest, and who makes best: the first three on a podium, then everybody, and the player himself. */
export class UIActFireworksRank extends Panel.with({
  labTitle: Label,
  labTime: Label,
  /** In the order of `FireworksRankTab`. */
  tabs: [UITabEx],
  heads: [UIActFireWorksRankHeadItem],
  list: UIListView,
  empty: Node,
  own: UIActFireWorksRankItem,
  /** When the places are rewarded. */
  labSettled: Label,
  awardRed: Node,
}) {
  override closesOutside = true;
  private readonly tab = ref(FireworksRankTab.play);
  /** The newest answer for each tab: a late one never gets into another. */
  private readonly entries = new Map<FireworksRankTab, { all: RankFireworksShow[]; own: RankFireworksShow }>();

  override onShow(game: GameApplication, { tab }: { tab: FireworksRankTab }) {
    const { scope } = this;
    const { actFireworksManager, rootModel, timerManager } = game;
    showFestivalTime(this, this.labTime);
    if (!this.isValid) return;
    scope.bind(this.labTitle, 'string', () => UIText[this.ranking.title]);
    scope.bind(this.labSettled, 'string', () => UIText[this.ranking.settled]);
    scope.bind(this.awardRed, 'active', () => this.ranking.isDue(actFireworksManager));
    scope.listen(rootModel, 'reconnect', () => this.refresh(ask));
    // Now the places are final.
    scope.watch(
      () => actFireworksManager.timeState,
      () => this.refresh(ask),
    );
    this.closeOnChange(() => timerManager.todayTimes);
    chooseTab(
      this.tabs,
      (index) => {
        this.tab.value = index;
        this.showEntries();
        this.refresh(read);
      },
      tab,
    );
  }

  private get ranking() {
    return RANKINGS[this.tab.value];
  }

  private async refresh(request: typeof ask | typeof read) {
    const { actFireworksManager: manager, tesselManager } = this.game;
    const { value: type } = this.tab;
    const answer = await request(() => RANKINGS[type].ask(manager));
    if (!answer || !this.isValid) return;
    const all = [...answer.players].flatMap(([place, address]): RankFireworksShow[] => {
      const player = tesselManager.getEntity(address);
      if (!player) return [];
      return [{ type, player, rankIndex: place + 1, rankPercent: 0, cnt: answer.ranks.get(place) ?? 0 }];
    });
    const rankIndex = answer.selfRank + 1;
    const cnt = rankIndex > 0 ? (manager.fireworksBaseData?.[RANKINGS[type].points] ?? 0) : 0;
    this.entries.set(type, {
      all: all.sort((a, b) => a.rankIndex - b.rankIndex),
      own: { type, player: null, rankIndex, rankPercent: 0, cnt },
    });
    if (type === this.tab.value) this.showEntries();
  }

  private showEntries() {
    const { game } = this;
    const known = this.entries.get(this.tab.value);
    const all = known?.all ?? [];
    // Until the first answer nobody's chair is called empty.
    for (const { node } of [...this.heads, this.own]) node.active = !!known;
    this.list.setData(game, all);
    this.empty.active = !!known && !all.length;
    if (!known) return;
    const vacant = { type: this.tab.value, cnt: 0 };
    for (const [index, head] of this.heads.entries()) head.updateItem(game, all[index] ?? vacant);
    this.own.updateItem(game, 0, known.own);
  }

  onBtnRankRewardClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIActFireworksGetRankAward', { tab: this.tab.value });
  }

  /** What all places bring. */
  onAwardPreview() {
    const { actFireworksManager: manager, guiManager, rankManager, staticConfig, timerManager } = this.game;
    const { value: tab } = this.tab;
    const { rewards, rewardsTitle } = this.ranking;
    const rows = rankManager.calculationRankReward(staticConfig.FireworksBaseConfig[rewards]);
    const preview = new UIRankRewardPreviewData(rows, this.entries.get(tab)?.own.rankIndex ?? 0);
    const { dorpTime } = manager.actTimeObj.value;
    const tomorrow = timerManager.todayTimes + ONE_DAY;
    const isRunning = manager.timeState === FireworksTimeState.normal;
    if (isRunning) preview.showCDTime(tab === FireworksRankTab.make ? Math.min(tomorrow, dorpTime) : dorpTime);
    const data = Object.assign(preview, { title: UIText[rewardsTitle] });
    guiManager.pushPanelFrom(this, 'UIActFireWorksSetOffAwardPreview', data);
  }
}
