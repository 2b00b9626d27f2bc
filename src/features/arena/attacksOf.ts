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
  UIListView: UIListView;
  objNullPanel: Node;
}

/**
 * Lists them. The first one shows also when it happens meanwhile; later ones would move the rows under his finger. `seenAt`
 * remembers the newest one that he has seen, so that the red dot goes.
 */
export function showAttacks(
  game: GameApplication,
  scope: Scope,
  list: AttackList,
  log: () => Log | undefined,
  seenAt: { value: number },
) {
  const show = (hasSome: boolean) => {
    list.objNullPanel.active = !hasSome;
    list.UIListView.setData(game, attacksOf(game, log()));
    const newest = newestAttackAt(game, log());
    if (newest > seenAt.value) seenAt.value = newest;
  };
  scope.follow(() => attacksOf(game, log()).length > 0, show);
}
