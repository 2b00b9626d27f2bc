import { countText } from '../../app/amounts';
import { remembered } from '../../app/remembered';
import { UIText } from '../../app/UIText';
import { Button, Defer, Label, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { GDAward } from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { UIWait } from '../../ui/dialogs/UIWait';
import { ask } from '../../ui/helpers/ask';
import { read, send } from '../../ui/helpers/send';
import { FestivalPanel } from '../activities/FestivalPanel';
import { FireworksTimeState } from './FireworksTimeState';
import { FireworksTradeTab } from './market/FireworksTradeTab';
import { FireworksRankTab } from './ranks/FireworksRankTab';
import { type FireType, FireworksSky } from './show/FireworksSky';
import { showFestivalTime } from './showFestivalTime';

const KINDS = {
  firecrackers: { item: EMValueItemId.Firecracker, shortage: 'FirecrackerNotEnough' },
  fireworks: { item: EMValueItemId.Fireworks, shortage: 'FireworksNotEnough' },
} as const;

/** The fireworks festival: a night sky that waits for fireworks, and the ways to all that goes with them. */
export class UIActFireworksBloom extends FestivalPanel.with({
  show: FireworksSky,
  /** How many a press sets off. */
  firecrackersType: Label,
  fireWorksType: Label,
  btnFirecrackersReward: Button,
  btnFireworksReward: Button,
  /** For those who don't want to wait for the end of a show: there while one goes on. */
  btnNode: Node,
}) {
  /** "firecrackers_fireworks": how many a press sets off. */
  private readonly multiples = remembered('Firecrackers', '');
  /** Resolves when the player wants to see what he has won. */
  private impatience = new Defer();
  private shows = 0;
  /** The page that the player has asked for last. */
  private page = '';

  override async onShow(game: GameApplication) {
    const { scope } = this;
    const { actFireworksManager: manager } = game;
    scope.bind(this.firecrackersType, 'string', () => countText(this.countOf('firecrackers')));
    scope.bind(this.fireWorksType, 'string', () => countText(this.countOf('fireworks')));
    // Who was in the game when the festival was announced doesn't know yet when it is.
    const isKnown = manager.activeIsOpen();
    const answer = (isKnown ? ask : read)(() => manager.reqfireworksInfo());
    if (!isKnown) game.guiManager.pushPanel(UIWait, { target: answer });
    const info = await answer;
    if (!this.isValid) return;
    // When the answer gets lost he hears of it as soon as he is back.
    scope.follow(
      () => info !== null || isKnown || manager.activeIsOpen(),
      (isTold) => isTold && showFestivalTime(this, this.labTime),
    );
  }

  // ---- Setting off

  private countOf(type: FireType) {
    const [firecrackers, fireworks] = this.multiples.value.split('_');
    return Number.parseInt((type === 'fireworks' ? fireworks : firecrackers) ?? '', 10) || 1;
  }

  onFirecrackersMultipleClick() {
    this.multiples.value = `${this.nextCount('firecrackers')}_${this.countOf('fireworks')}`;
  }

  onFireworksMultipleClick() {
    this.multiples.value = `${this.countOf('firecrackers')}_${this.nextCount('fireworks')}`;
  }

  private nextCount(type: FireType) {
    const { fireCount } = this.game.staticConfig.FireworksBaseConfig;
    return fireCount[fireCount.indexOf(this.countOf(type)) + 1] ?? fireCount[0];
  }

  onFirecrackersBloomClick() {
    return this.setOff('firecrackers');
  }

  onFireworksBloomClick() {
    return this.setOff('fireworks');
  }

  private async setOff(type: FireType) {
    const { actFireworksManager, guiManager, rootModel } = this.game;
    const { item, shortage } = KINDS[type];
    const count = this.countOf(type);
    const row = actFireworksManager.getFireItem(item, count);
    if (!row) return;
    if (rootModel.getItemCount(item) < count) {
      guiManager.showTips(UIText[shortage]);
      return;
    }
    const response = await send(() => actFireworksManager.fireworksBaseData!.requestFireworksFire(row.id));
    // He can set off more meanwhile.
    if (response) this.celebrate(type, count, response.awards);
  }

  private async celebrate(type: FireType, count: number, awards: ReadonlyMap<number, GDAward>) {
    if (this.isValid) await this.watch(type, count);
    this.game.showRewardManager.showUIShowGetItems(awards, true);
  }

  /** Resolves at the end of the show, or as soon as the player has seen enough. */
  private async watch(type: FireType, count: number) {
    this.shows += 1;
    this.btnNode.active = true;
    await Promise.race([this.show.setOff(type, count), this.impatience.promise]);
    this.shows -= 1;
    if (this.isValid && !this.shows) this.btnNode.active = false;
  }

  onBtnNodeClick() {
    this.impatience.resolve();
    this.impatience = new Defer();
  }

  onBtnFirecrackersRewardClick() {
    this.showReward('firecrackers', this.btnFirecrackersReward);
  }

  onBtnFireworksRewardClick() {
    this.showReward('fireworks', this.btnFireworksReward);
  }

  private showReward(type: FireType, button: Button) {
    const row = this.game.actFireworksManager.getFireItem(KINDS[type].item, this.countOf(type));
    if (row) this.game.guiManager.pushPanelFrom(this, 'UIActFireWorksSetOffAwardPro', { row, near: button.node });
  }

  // ---- What goes with them

  async onOpenMakeFireClick() {
    const { actFireworksManager, guiManager } = this.game;
    if (!this.isRunning()) return;
    const page = 'UIActFireworksMake';
    this.page = page;
    // The workshop offers what the shop has.
    const answer = await read(() => actFireworksManager.fireworksBaseData!.requestFireworksShopInfo());
    if (answer && this.page === page) await guiManager.pushPanelFrom(this, page);
  }

  onOpenTradeFireClick() {
    const { actFireworksManager, guiManager } = this.game;
    const isWindingUp = actFireworksManager.timeState === FireworksTimeState.dropEnd;
    const tab = isWindingUp ? FireworksTradeTab.delegate : FireworksTradeTab.buy;
    if (this.isRunning()) guiManager.pushPanelFrom(this, 'UIActFireworksTrade', { tab });
  }

  onOpenMakeFireRankClick() {
    this.openRanking(FireworksRankTab.make);
  }

  onOpenPlayFireRankClick() {
    this.openRanking(FireworksRankTab.play);
  }

  private openRanking(tab: FireworksRankTab) {
    if (this.isRunning()) this.game.guiManager.pushPanelFrom(this, 'UIActFireworksRank', { tab });
  }

  onOpenShopFireClick() {
    if (this.isRunning()) this.game.guiManager.pushPanelFrom(this, 'UIActFireworksShop');
  }

  onOpenTaskFireClick() {
    if (this.isRunning()) this.game.guiManager.pushPanelFrom(this, 'UIActFireworksTask');
  }

  onBtnGiftClick() {
    if (this.isRunning()) this.game.guiManager.pushPanelFrom(this, 'UIActFireworksGift');
  }

  onBtnHelpClick() {
    this.page = '';
    const rules = { desc: '焰火庆典说明', title: UIText.fireworksRules };
    this.game.guiManager.pushPanelFrom(this, 'UIActFireworksHelp', rules);
  }

  /** Asked by every button: a page that another one has asked for, and that hasn't come yet, doesn't come any more. */
  private isRunning() {
    this.page = '';
    const isOpen = this.game.actFireworksManager.activeIsOpen();
    if (!isOpen) this.game.guiManager.showTips(UIText.activityIsEnd);
    return isOpen;
  }
}
