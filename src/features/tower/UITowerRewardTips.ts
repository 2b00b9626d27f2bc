import { levelText } from '../../app/amounts';
import { Label, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { GDRogueTowerCardSlot } from '../../generated/records';
import { placeNear } from '../../ui/helpers/placeNear';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';
import { cardParts, showCard } from './showCard';

/** What a card that the player holds does at its level. */
export class UITowerRewardTips extends Panel.with({ ...cardParts, tips: Node, labName: Label, labDesc: Label }) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelThree;

  override onShow(game: GameApplication, { card, near }: { card: GDRogueTowerCardSlot; near: Node }) {
    const row = game.staticConfig.getTowerLootConfigById(card.cardTemplateId)!;
    showCard(game, this, row);
    this.labName.string = `${row.name} ${levelText(card.level)}`;
    this.labDesc.string = game.towerManager.getTowerLootDesc(row, card.level);
    placeNear(this.tips, near);
  }
}
