import { Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { summaryPlayerAllProperties } from '../../items/attributes/attributeSummaries';
import { EMPropertyType } from '../../items/enums';
import { fillRows } from '../../ui/lists/rows';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { optional } from '../../ui/View';
import { attributeRows, type Somebody, withEffects } from './attributesOf';
import type { GuildBattleEffects } from './UIPlayerInfoData';

const BASE: readonly number[] = [EMPropertyType.Speed, EMPropertyType.Hp, EMPropertyType.Atk, EMPropertyType.Def];

/** A player's attributes: the four that everybody has, and what he has gained besides. */
export class UIPlayerProItems extends UIItemTemplate.with({
  /** The template of a row. */
  objProItem: Node,
  objBaseProItemParent: Node,
  /** A layout may show the four alone. */
  objProItemParent: optional(Node),
}) {
  declare data: { player: Somebody; bonuses: GuildBattleEffects | null };
  private readonly baseRows: Node[] = [];
  private readonly addedRows: Node[] = [];

  /** Follows the player's attributes, with the bonuses of a guild battle on top. */
  init(game: GameApplication, player: Somebody, bonuses: GuildBattleEffects | null = null) {
    this.updateItem(game, { player, bonuses });
  }

  override dataChanged() {
    const { game, data } = this;
    this.objProItem.active = false;
    const totals = () => withEffects(summaryPlayerAllProperties(game, data.player), data.bonuses);
    this.scope.follow(
      () => [...totals()],
      () => this.show(totals()),
    );
  }

  private show(totals: ReadonlyMap<number, number>) {
    const base = new Map(BASE.map((type) => [type, totals.get(type) ?? 0]));
    this.fill(this.baseRows, this.objBaseProItemParent, base);
    const added = new Map([...totals].filter(([type, value]) => !base.has(type) && value > 0));
    if (this.objProItemParent) this.fill(this.addedRows, this.objProItemParent, added);
  }

  private fill(rows: Node[], parent: Node, totals: ReadonlyMap<number, number>) {
    fillRows(this.game, rows, attributeRows(this.game, totals), parent, () => this.objProItem.clone());
  }
}
