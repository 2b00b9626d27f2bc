import type { Point } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { EMBattleTeamSide } from '../../../generated/records';
import { View } from '../../../ui/View';
import type { BattleDataCharacter } from './BattleDataCharacter';
import { FighterFigure } from './FighterFigure';
import { NamePlate } from './NamePlate';

/** Somebody who only stands there, in a line-up, with his name. */
export class LineUpFigure extends View.with({ box_player: FighterFigure, box_data: NamePlate }) {
  static readonly prefabUrl = 'prefabs/item/LineUpFigure';

  /** Who stands beside a monster is told of together with it. */
  async setMultiplayerData(
    game: GameApplication,
    character: BattleDataCharacter,
    partner: BattleDataCharacter | null = null,
  ) {
    const { box_player, box_data } = this;
    await box_player.dressForLineUp(game, character);
    if (!this.isValid) return;
    box_data.setData(game, character, partner, box_player);
    box_player.stand();
  }

  setNodePosition(pos: Point, side: EMBattleTeamSide) {
    const mirror = side === EMBattleTeamSide.Left ? -1 : 1;
    this.node.setPosition(pos.x, pos.y);
    this.node.setScale(mirror, 1);
    // His name still reads from the left.
    this.box_data.node.setScale(mirror, 1);
  }
}
