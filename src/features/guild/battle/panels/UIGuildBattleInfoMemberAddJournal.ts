import { Node } from '../../../../engine';
import type { GameApplication } from '../../../../game/GameApplication';
import { chooseTab } from '../../../../ui/helpers/chooseTab';
import { UIListView } from '../../../../ui/lists/UIListView';
import { Panel } from '../../../../ui/Panel';
import { UITabEx } from '../../../../ui/widgets/UITabEx';
import { GuildBattleMapEvent } from '../GuildBattleMapEvent';
import { actionsOf } from './actionsOf';
import { GuildBattleMemberType } from './GuildBattleMemberType';

/** The own guild in the battle: what its members do, and how their fights went. */
export class UIGuildBattleInfoMemberAddJournal extends Panel.with({
  tabs: [UITabEx],
  members: UIListView,
  journal: UIListView,
  empty: Node,
}) {
  private type = GuildBattleMemberType.member;

  override onShow(game: GameApplication, type?: GuildBattleMemberType) {
    const { gbMapManager } = game;
    const { scope } = this;
    scope.listen(gbMapManager, GuildBattleMapEvent.endBattle, () => this.onBtnClosedClick());
    scope.listen(gbMapManager, GuildBattleMapEvent.journalLookover, () => this.onBtnClosedClick());
    chooseTab(this.tabs, (index) => this.showTab(index), type || GuildBattleMemberType.member);
    // Who comes, and what happens while he reads; a full journal drops its oldest fight for each new one.
    scope.watch(
      () => [...this.fellows, ...this.fights],
      () => this.showTab(this.type),
    );
  }

  private get guild() {
    const { gbMapManager } = this.game;
    return gbMapManager.getGuild(gbMapManager.selfGuildId);
  }

  private showTab(type: GuildBattleMemberType) {
    const { game, guild } = this;
    const isJournal = type === GuildBattleMemberType.journal;
    this.type = type;
    this.members.node.active = !isJournal;
    this.journal.node.active = isJournal;
    const rows: unknown[] = isJournal ? this.fights : this.fellows;
    (isJournal ? this.journal : this.members).setDataInPlace(game, rows);
    this.empty.active = !!guild && rows.length === 0;
    if (isJournal && game.gbMapManager.getJournalRed()) game.gbMapManager.clearMemberLogRedPoint();
  }

  /** Who has done the most comes first. */
  private get fellows() {
    const members = this.game.tesselManager.getEntities(this.guild?.members.values());
    return members.sort((a, b) => actionsOf(b) - actionsOf(a));
  }

  /** The newest first. */
  private get fights() {
    const logs = this.game.tesselManager.getEntities(this.guild?.memberLogs.values());
    return logs.sort((a, b) => b.createAt - a.createAt);
  }
}
