import { arrangeAll, Node, ScrollView } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { Panel } from '../../../ui/Panel';
import { GuildRaidType } from './GuildRaidType';
import { UIGuildRaidItem } from './UIGuildRaidItem';
import { UIGuildRaidItemBoss } from './UIGuildRaidItemBoss';
import { UIGuildRaidItemGuildBattle } from './UIGuildRaidItemGuildBattle';
import { UIGuildRaidItemRace } from './UIGuildRaidItemRace';

/** Seconds until what unfolds has its place. */
const UNFOLD_TIME = 0.05;

/** What the guild does together. One adventure at a time is unfolded. */
export class UIGuildRaid extends Panel.with({
  list: ScrollView,
  /** Seen while nothing is unfolded. */
  camp: Node,
  btnRace: UIGuildRaidItem,
  btnBoss: UIGuildRaidItem,
  btnBattle: UIGuildRaidItem,

  UIGuildRaidItemRace,
  UIGuildRaidItemBoss,
  UIGuildRaidItemBattle: UIGuildRaidItemGuildBattle,

  objRaidRed: Node,
  objBossRed: Node,
  objBattleRed: Node,
}) {
  override showMask = false;
  lastItem: UIGuildRaidItem | null = null;

  override onShow(game: GameApplication) {
    const { gbManager, guildRaidManager } = game;
    for (const view of [this.UIGuildRaidItemBoss, this.UIGuildRaidItemRace, this.UIGuildRaidItemBattle]) {
      view.updateItem(game, 1);
    }
    const clickFunc = (item: UIGuildRaidItem) => this.onClickItem(item);
    this.btnRace.updateItem(game, { type: GuildRaidType.Race, clickFunc });
    this.btnBoss.updateItem(game, { type: GuildRaidType.Boss, clickFunc });
    this.btnBattle.updateItem(game, { type: GuildRaidType.Battle, clickFunc });
    this.scope.bind(this.objBossRed, 'active', () => guildRaidManager.showBossRed());
    this.scope.bind(
      this.objRaidRed,
      'active',
      () => guildRaidManager.showRaidRed() || guildRaidManager.showBtnSignUpRed(),
    );
    this.scope.bind(
      this.objBattleRed,
      'active',
      () =>
        gbManager.showRaidRed() || gbManager.showBtnSignUpRed() || (gbManager.battleIng() && gbManager.battleFlag()),
    );
  }

  private onClickItem(item: UIGuildRaidItem) {
    const { guildRaidManager, guiTipsManager } = this.game;
    const { type } = item.data;
    if (type === GuildRaidType.Race && !guildRaidManager.isThere) {
      guiTipsManager.showTips('noOpenTips_guildRaid');
      return;
    }
    const before = this.lastItem;
    before?.hideDown();
    this.lastItem = null;
    this.camp.active = before === item;
    if (before === item) return;
    item.showDown();
    this.lastItem = item;
    if (type === GuildRaidType.Boss) this.UIGuildRaidItemBoss.showDown();
    else this.UIGuildRaidItemRace.showDown();
    // The lower ones unfold beyond the screen's end.
    if (type !== GuildRaidType.Race) this.scheduleOnce(() => this.showEnd(), UNFOLD_TIME);
  }

  private showEnd() {
    arrangeAll(); // A slow phone may not have drawn what has unfolded.
    this.list.scrollToBottom();
  }
}
