import { levelText } from '../../app/amounts';
import { Label, Node, Skeleton, tween } from '../../engine';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { cardParts, showCard } from './showCard';

export interface OfferedCard {
  /** Row of TowerLoot. */
  data: number;
  /** The player has tapped it. */
  callback(cardId: number, row: UITowerPendingCardItem): void;
}

/** Seconds that a card flies. */
const FLIGHT = 0.45;

/** A card that the player may take. */
export class UITowerPendingCardItem extends UIItemTemplate.with({
  ...cardParts,
  /** Plays when the card leaves. */
  effect: Skeleton,
  /** The card itself. */
  obj: Node,
  select: Node,
  labName: Label,
  /** He holds such a card already. */
  held: Node,
  labHeld: Label,
}) {
  declare data: OfferedCard;

  override dataChanged() {
    const { data, game } = this;
    const row = game.staticConfig.getTowerLootConfigById(data.data);
    const held = game.towerManager.findHeld(data.data);
    this.showSelect(false);
    this.held.active = held !== null;
    this.labHeld.string = levelText(held?.level ?? 0);
    if (!row) return;
    showCard(game, this, row);
    this.labName.string = row.name;
  }

  showSelect(selected: boolean) {
    this.select.active = selected;
  }

  onBtnClick() {
    return this.data.callback(this.data.data, this);
  }

  /** Goes up in light, and flies to a place in `sky`, a node above all that is on its way. */
  async flyTo(target: Node, sky: Node) {
    this.effect.node.active = true;
    this.effect.play('gone');
    this.showSelect(false);
    this.game.soundManager.palySound('tower_fly');
    const { obj } = this;
    obj.setParent(sky, true);
    const { x, y } = target.toWorld();
    const place = sky.toLocal(x, y);
    await tween(obj)
      .to(0.15, { scale: 1.12 }, 'quadOut')
      .to(FLIGHT, { x: place.x, y: place.y, scale: 0.36 }, 'cubicIn')
      .start();
    if (obj.isValid) obj.destroy();
  }
}
