import type { GameApplication } from '../game/GameApplication';

/** Has nothing to do: whoever traces an event calls `traceLog` of the platform. */
export class TraceManager {
  constructor(readonly game: GameApplication) {}
}
