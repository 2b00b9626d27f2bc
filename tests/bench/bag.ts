import { reactive } from '@vue/reactivity';
import { PlayerManager } from '../../src/app/PlayerManager';
import { Scope } from '../../src/engine/Scope';
import type { GameApplication } from '../../src/game/GameApplication';
import { GDItem, GDPlayerItems } from '../../src/generated/records';

const ITEMS = 300;
const WATCHERS = 30;
const ROUNDS = 40;

/** Milliseconds until 30 watchers of the bag know that one item has come, in a bag of 300; the median of many. */
export async function benchBag(): Promise<Record<string, number>> {
  const bag = reactive(new GDPlayerItems());
  const entities = reactive(new Map<string, object>([['bag', bag]]));
  const add = (id: number) => {
    entities.set(`item ${id}`, reactive(Object.assign(new GDItem(), { id: `${id}`, templateId: id, count: 1 })));
    bag.items.set(`${id}`, `item ${id}`);
  };
  for (let id = 0; id < ITEMS; id++) add(id);

  const players = new PlayerManager({
    tesselManager: { getEntity: (address: string) => entities.get(address) ?? null },
    rootModel: { player: { playerItems: 'bag' } },
  } as unknown as GameApplication);
  const scope = new Scope({});
  for (let watcher = 0; watcher < WATCHERS; watcher++) {
    scope.watch(
      () => players.itemsMap.size + players.getItems(watcher).length,
      () => {},
    );
  }
  const times: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const start = performance.now();
    add(ITEMS + round);
    await Promise.resolve();
    times.push(performance.now() - start);
  }
  scope.dispose();
  return { '30 watchers of a bag of 300 hear of an item, ms': times.sort((a, b) => a - b)[ROUNDS / 2] };
}
