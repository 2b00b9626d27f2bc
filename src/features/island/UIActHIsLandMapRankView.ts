import { TimeUtil } from '../../app/TimeUtil';
import { Label, Node } from '../../engine';
import { countdown } from '../../ui/helpers/countdown';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import type { RankedMember } from './HolidayIslandManager';
import { UIActHIsLandMapRankItem } from './UIActHIsLandMapRankItem';

/** As many as there is room for. Whoever isn't among them sees himself in the last row. */
const ROWS = 6;
/** From row to row. */
const STEP = 80;

/** The group's ranking at the edge of the water, and how long the match goes on. */
export class UIActHIsLandMapRankView extends UIItemTemplate.with({
  labTime: Label,
  /** The template of a row, where the first one stands. */
  item: Node,
}) {
  /** By the member's id: each keeps his row, and moves up and down with it. */
  private readonly rows = new Map<string, UIActHIsLandMapRankItem>();
  private ownRank = 0;

  override dataChanged() {
    const { game, scope } = this;
    const { holidayIslandManager } = game;
    this.item.active = false;
    countdown(game, scope, this.labTime, () => holidayIslandManager.fishGroup?.endAt ?? 0, {
      format: TimeUtil.formatTimeFenAndMiao,
    });
    scope.follow(
      () => this.shown.flatMap(({ data, rank }) => [data.id, rank]),
      () => this.arrange(this.shown),
    );
  }

  private get shown(): RankedMember[] {
    const list = this.game.holidayIslandManager.getGroupTeamList() ?? [];
    const own = list.find(({ data }) => this.isMe(data.id));
    return own && own.rank > ROWS ? [...list.slice(0, ROWS - 1), own] : list.slice(0, ROWS);
  }

  private isMe(id: string) {
    return id === this.game.rootModel.player?.id;
  }

  private arrange(members: RankedMember[]) {
    // When the match is over the last places stay to be seen.
    if (members.length === 0) return;
    for (const [id, row] of this.rows) {
      if (members.some(({ data }) => data.id === id)) continue;
      row.node.destroy();
      this.rows.delete(id);
    }
    members.forEach(({ data, rank }, index) => {
      const y = this.item.y - index * STEP;
      const row = this.rows.get(data.id);
      if (row) row.moveTo(rank, y);
      else this.addRow(data.id, { data, rank }, y);
      if (this.isMe(data.id)) this.noteRank(rank);
    });
  }

  private addRow(id: string, { data, rank }: RankedMember, y: number) {
    const node = this.item.parent!.addChild(this.item.clone());
    node.active = true;
    const row = node.getComponent(UIActHIsLandMapRankItem)!;
    this.rows.set(id, row);
    row.updateItem(this.game, data);
    row.comeTo(rank, y);
  }

  private noteRank(rank: number) {
    if (rank < this.ownRank) this.game.soundManager.palySound('island_rise');
    this.ownRank = rank;
  }
}
