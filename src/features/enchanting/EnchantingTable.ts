import { Node, Sprite, tween } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { EMEquipSlot } from '../../generated/records';
import { showPicture } from '../../items/icons/showPicture';
import { playOnce } from '../../ui/helpers/playOnce';
import { View } from '../../ui/View';

/** Opacity of runes that sleep, and of the faintest light that still shines. */
const ASLEEP = 95;
const FAINTEST = 90;

/** A piece floats over a circle of runes: one lights up with each level, and they shine while time is left. */
export class EnchantingTable extends View.with({
  spPosition: Sprite,
  circle: Node,
  runes: [Node],
  /** Falls upwards from the circle. */
  light: Node,
}) {
  override onLoad() {
    tween(this.spPosition.node).by(1.7, { y: 12 }, 'sineInOut').yoyo().start();
  }

  /** What the player wears in the slot. */
  showPiece(game: GameApplication, slot: EMEquipSlot) {
    const row = game.playerManager.getEquipHuanHuaItemConf(slot);
    showPicture(game, this.spPosition, row?.icon ?? '', row?.resBundle);
  }

  showLevel(level: number, highest: number) {
    const lit = Math.ceil((level / highest) * this.runes.length);
    for (const [index, rune] of this.runes.entries()) rune.active = index < lit;
  }

  /** The part of all the time that a slot can hold; the light fades with it. */
  showTime(part: number) {
    this.light.active = part > 0;
    this.light.opacity = FAINTEST + (255 - FAINTEST) * Math.sqrt(Math.min(1, part));
    this.circle.opacity = part > 0 ? 255 : ASLEEP;
  }

  /** Dust flows into the piece. */
  pour() {
    playOnce(this.node, 'effect/enchant_pour', { y: this.spPosition.node.y });
  }

  /** The latest rune has lit up. */
  celebrate() {
    playOnce(this.node, 'effect/enchant_level', { y: this.spPosition.node.y });
    const rune = this.runes.findLast(({ active }) => active);
    if (rune) playOnce(this.circle, 'effect/enchant_rune', { x: rune.x, y: rune.y });
  }
}
