import type { Row } from '../../../app/data';
import type { Node, Skeleton } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';

/** What a fighter needs of a pet's figure. */
export interface PetFigure {
  /** Plays "idle", "run", "attack", "critical", "hurt", "die" … */
  getSkeleton(): Skeleton;
  /** Goes when the pet dies. */
  shadow: Node;
}

/** Puts a pet's figure into a node. */
export type MakePetFigure = (game: GameApplication, parent: Node, pet: Row<'Pet'>) => Promise<PetFigure>;
