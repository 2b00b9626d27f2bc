import type { Row } from '../../../app/data';
import { EMBundleName } from '../../../app/EMBundleName';
import { Node, Skeleton } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { View } from '../../../ui/View';

/** What a fighter needs of a pet's figure. */
export interface PetFigure {
  /** Plays "idle", "run", "attack", "critical", "hurt", "die" … */
  getSkeleton(): Skeleton;
  /** Goes when the pet dies. */
  shadow: Node;
}

/** Puts a pet's figure into a node. */
export type MakePetFigure = (game: GameApplication, parent: Node, pet: Row<'Pet'>) => Promise<PetFigure>;

/** A plain pet on its shadow. */
export class BattlePet extends View.with({ effect: Skeleton, shadow: Node }) implements PetFigure {
  getSkeleton() {
    return this.effect;
  }

  static readonly make: MakePetFigure = async (game, parent, pet) => {
    const figure = await game.itemIconTemplateManager.addView(BattlePet, 'prefabs/item/BattlePet', parent);
    await game.effectManager.getEffect(
      pet.db,
      (skin) => {
        if (figure.isValid) figure.effect.setData(skin);
      },
      EMBundleName.Pet,
    );
    return figure;
  };
}
