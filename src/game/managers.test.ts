import { type Ref, toRef } from '@vue/reactivity';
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
  'guildRaidManager.isTest',
];

/** Each yes or no and each number that a manager keeps, in a ref or plainly, by its name. */
function states(member: string, manager: object) {
  return Object.keys(manager)
    .map((key) => ({ name: `${member}.${key}`, state: toRef(manager, key as never) as Ref<unknown> }))
    .filter(({ name, state }) => /boolean|number/.test(typeof state.value) && !OTHERS.includes(name));
}

test('no state that a feature’s manager keeps for a player reaches the next: it is made by "ofPlayer"', async () => {
  const game = await play();
  const members = Object.keys(featureManagers) as (keyof typeof featureManagers)[];
  const kept = members.flatMap((member) => states(member, game.app[member]));
  const changed = kept.map(({ name, state }) => {
    const value = typeof state.value === 'boolean' ? !state.value : Number(state.value) + 1;
    state.value = value;
    return { name, state, value };
  });
  await game.app.rootModel.backToLogin();
  expect(changed.filter(({ state, value }) => state.value === value).map(({ name }) => name)).toEqual([]);
});
