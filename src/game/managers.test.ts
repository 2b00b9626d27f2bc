import { isReadonly, isRef, type Ref, toRef } from '@vue/reactivity';
import { expect, test } from 'vitest';
import { play } from '../../tests/play';
import { featureManagers } from '../generated/managers';

/** What belongs to the account, and constants. */
const OTHERS = [
  'rollServerManager.serverPlayerNum',
  'rollServerManager.nowServerId',
  'battleManager.speed',
  'equipManager.selectNullIndex_UIEquipAppearanceItem',
  'packageManager.fishCardInUIMainPackage',
  'petManager.clientInBattleSlotIdx',
  'petManager.clientHelpBattleSlotIdx',
  'gbMapManager.smallMapGridPx',
  'guildRaidManager.isTest',
];

/**
 * What a manager keeps, by its name: each yes or no and each number, in a ref or plainly, and refs to something that
 * isn't there yet. Some keep their refs together in an object.
 */
function states(member: string, manager: object): { name: string; state: Ref<unknown> }[] {
  return Object.entries(manager).flatMap(([key, value]) => {
    const name = `${member}.${key}`;
    const state: Ref<unknown> = isRef(value) ? value : toRef(manager, key as never);
    if (OTHERS.includes(name) || isReadonly(state)) return [];
    if (/boolean|number/.test(typeof state.value) || (isRef(value) && !state.value)) return [{ name, state }];
    const isGroup = value && Object.getPrototypeOf(value) === Object.prototype && Object.values(value).every(isRef);
    return isGroup ? states(name, value) : [];
  });
}

function another(value: unknown) {
  if (typeof value === 'boolean') return !value;
  return typeof value === 'number' ? value + 1 : {};
}

test('no state that a manager keeps for a player reaches the next: it is made by "ofPlayer"', async () => {
  const game = await play();
  const features = Object.keys(featureManagers) as (keyof typeof featureManagers)[];
  const members = [...features, 'functionManager', 'gameDataManager'] as const;
  const kept = members.flatMap((member) => states(member, game.app[member]));
  const changed = [...new Map(kept.map((one) => [one.state, one])).values()].map(({ name, state }) => {
    const value = another(state.value);
    state.value = value;
    return { name, state, value };
  });
  await game.app.rootModel.backToLogin();
  expect(changed.filter(({ state, value }) => state.value === value).map(({ name }) => name)).toEqual([]);
});
