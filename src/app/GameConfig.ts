/** Names that belong to the game as a whole. */
export class GameConfig {
  static readonly gameName = 'diamonds';
}
