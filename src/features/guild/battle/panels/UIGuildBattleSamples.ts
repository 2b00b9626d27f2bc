import type { GameApplication } from '../../../../game/GameApplication';
import type { GDGBBattlefieldRank } from '../../../../generated/records';
import { EMValueItemId } from '../../../../items/enums';
import { IPanelDepth } from '../../../../ui/IPanelDepth';
import { Panel } from '../../../../ui/Panel';
import { GuildBattleArchGoodsItem } from './GuildBattleArchGoodsItem';
import { GuildBattleArchitectureEffectItem } from './GuildBattleArchitectureEffectItem';
import { GuildBattleArchitectureGoodsItem } from './GuildBattleArchitectureGoodsItem';
import { UIGuildBattleArchitectureUpgradeGoodsItem } from './UIGuildBattleArchitectureUpgradeGoodsItem';
import { UIGuildBattleArchUpgardeAfterReservesItem } from './UIGuildBattleArchUpgardeAfterReservesItem';
import { UIGuildBattlePointsDetailsItem } from './UIGuildBattlePointsDetailsItem';

/** Rows of the guild battle that no panel lists yet, for the gallery. */
export class UIGuildBattleSamples extends Panel.with({
  goods: GuildBattleArchGoodsItem,
  stored: GuildBattleArchitectureGoodsItem,
  held: UIGuildBattleArchitectureUpgradeGoodsItem,
  reserves: [UIGuildBattleArchUpgardeAfterReservesItem],
  effect: GuildBattleArchitectureEffectItem,
  points: UIGuildBattlePointsDetailsItem,
}) {
  override depth = IPanelDepth.PanelOne;
  static override prefabUrl = 'prefabs/dev/UIGuildBattleSamples';

  override onShow(game: GameApplication, rank: GDGBBattlefieldRank) {
    const { GbIron, GbStone, GbWood } = EMValueItemId;
    this.goods.updateItem(game, 0, { itemId: GbWood, cnt: 120 });
    this.stored.updateItem(game, 0, { itemId: GbStone, cnt: 800 });
    this.held.updateItem(game, 0, { itemId: GbIron, maxCnt: 500 });
    this.reserves[0].updateItem(game, 0, { id: GbWood, idx: 0, befroeCnt: 500, afterCnt: 800 });
    this.reserves[1].updateItem(game, 1, { id: GbIron, idx: 1, befroeCnt: 800, afterCnt: 0 });
    this.points.updateItem(game, 0, rank);
  }
}
