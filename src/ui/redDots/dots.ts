import type { EMFunctionType } from '../../app/EMFunctionType';
import { guarded } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';

/** A reason for a red dot. It is asked only while somebody watches, and reads reactive state only. */
export type Rule = (game: GameApplication) => boolean;

/** Reasons by name. Those in a group light up the group as well; several features may add to one group. */
export interface Dots {
  readonly [name: string]: Rule | Dots;
}

/** Declares red dots: the default export of `*.dots.ts`. */
export function dots<D extends Dots>(dots: D): D {
  return dots;
}

/** The same dots, which stay dark until the player can use the function. */
export function whileOpen<D extends Dots>(type: EMFunctionType, dots: D): D {
  const gate = (rule: Rule | Dots): Rule | Dots =>
    typeof rule === 'function' ? (game) => game.functionManager.IsOpen(type) && rule(game) : whileOpen(type, rule);
  return Object.fromEntries(Object.entries(dots).map(([name, rule]) => [name, gate(rule)])) as D;
}

/** One feature's mistake doesn't take the dots of the others away. */
export function isLit(game: GameApplication, rule: Rule) {
  let lit = false;
  guarded(() => {
    lit = rule(game);
  });
  return lit;
}
