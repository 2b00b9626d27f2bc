import type { Node, Scope } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { GDRobbedLog } from '../../generated/records';
import type { Address } from '../../net/addresses';
import type { UIListView } from '../../ui/lists/UIListView';

type Log = ReadonlyMap<number, Address<GDRobbedLog>>;

/** The rows of a log: the attacks that have arrived, the latest first. */
export function attacksOf({ tesselManager }: GameApplication, log: Log = new Map()) {
  const inOrder = [...log].sort(([a], [b]) => a - b).map(([, address]) => address);
  return tesselManager
    .getEntities(inOrder)
    .sort((a, b) => b.createdAt - a.createdAt)
    .map((target) => ({ target }));
}

/** When the last attack took place; 0 without any. */
export function newestAttackAt(game: GameApplication, log: Log | undefined) {
  return attacksOf(game, log)[0]?.target.createdAt ?? 0;
}

interface AttackList {
  scope: Scope;
  UIListView: UIListView;
  objNullPanel: Node;
}

/** Lists those until now. `seenAt` remembers when the newest one took place, so that the red dot goes. */
export function showAttacks(
  game: GameApplication,
  { scope, UIListView, objNullPanel }: AttackList,
  log: Log | undefined,
  seenAt: { value: string },
) {
  const listed = new Map(log);
  objNullPanel.active = listed.size === 0;
  // Soon after the login some may still be on their way.
  scope.follow(
    () => attacksOf(game, listed).length,
    () => {
      UIListView.setData(game, attacksOf(game, listed));
      seenAt.value = String(Math.max(Number(seenAt.value) || 0, newestAttackAt(game, listed)));
    },
  );
}
