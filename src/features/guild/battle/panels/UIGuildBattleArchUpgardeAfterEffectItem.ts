import type { Row } from '../../../../app/data';
import { Label, Node } from '../../../../engine';
import type { GameApplication } from '../../../../game/GameApplication';
import { UIItemTemplate } from '../../../../ui/lists/UIItemTemplate';

export interface BuildingEffect {
  name: string;
  before: string;
  /** At the next level; empty: there is none. */
  after: string;
}

/** What a building does for its guild now, and with its next level. */
export function buildingEffect(
  { staticConfig }: GameApplication,
  row: Row<'GuildBattleRes'>,
  next: Row<'GuildBattleRes'> | null,
): BuildingEffect {
  const { attribute, goods } = row;
  const name = attribute
    ? staticConfig.getAttributeConfigById(attribute)?.name
    : staticConfig.getItemConfigById(goods ?? 0)?.name;
  const show = ({ bonus = 0 }: Row<'GuildBattleRes'>) => `+${bonus}${attribute ? '' : '%'}`;
  return { name: name ?? '', before: show(row), after: next ? show(next) : '' };
}

export class UIGuildBattleArchUpgardeAfterEffectItem extends UIItemTemplate.with({
  effectName: Label,
  effectBefore: Label,
  arrow: Node,
  effectAfter: Label,
}) {
  declare data: BuildingEffect;

  override dataChanged() {
    const { after, before, name } = this.data;
    this.effectName.string = name;
    this.effectBefore.string = before;
    this.effectAfter.string = after;
    this.arrow.active = after !== '';
  }
}
