import type { Player } from '../../../../server';
import type { TradeRound } from './TradeRound';

/** Clients' clocks may be so far ahead, in ms. */
const TOLERANCE = 1000;

/** The round that a player has joined last. */
export class LastRound {
  game: TradeRound | null = null;

  constructor(private readonly player: Player) {}

  get isRunning(): boolean {
    return this.game !== null && this.game.endAt > this.player.server.clock.now() + TOLERANCE;
  }
}
