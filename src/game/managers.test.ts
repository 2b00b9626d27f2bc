import { isRef, type Ref } from '@vue/reactivity';
import { expect, test } from 'vitest';
import { play } from '../../tests/play';
import { featureManagers } from '../generated/managers';

/** Another value of the same kind; none for what can't be told apart so simply. */
function change(state: Ref) {
  const { value } = state;
  if (typeof value === 'boolean') state.value = !value;
  else if (typeof value === 'number') state.value = value + 1;
  return { state, value };
}

test('no state that a feature’s manager keeps for a player reaches the next: it is made by "ofPlayer"', async () => {
  const game = await play();
  const members = Object.keys(featureManagers) as (keyof typeof featureManagers)[];
  const changed = members.flatMap((member) =>
    Object.entries(game.app[member])
      .filter(([, state]) => isRef(state))
      .map(([name, state]) => ({ name: `${member}.${name}`, ...change(state as Ref) })),
  );
  await game.app.rootModel.backToLogin();
  const survivors = changed.filter(({ state, value }) => typeof value !== 'object' && state.value !== value);
  expect(survivors.map(({ name }) => name)).toEqual([]);
});
