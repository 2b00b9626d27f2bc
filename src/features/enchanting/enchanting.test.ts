import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/play';
import { EMEquipSlot, GDFinalProperties } from '../../generated/records';
import { EMPropertyType } from '../../items/enums';

const { Helmet, Armor, Weapon, Glove, Shield } = EMEquipSlot;
const HOUR = 3600;

const attributeOf = (game: Game, type: EMPropertyType) =>
  game.server.players[0].get(GDFinalProperties).properties.get(type) ?? 0;

test('of too many active slots, those active longest make the player stronger', async () => {
  const active = {
    [Shield]: [1, 2 * HOUR],
    [Armor]: [1, 2 * HOUR],
    [Weapon]: [1, 2 * HOUR],
    [Glove]: [1, HOUR],
  } as const;
  const game = await play({ enchants: { [Helmet]: [3], ...active } });
  const health = attributeOf(game, EMPropertyType.Hp);
  await game.app.rootModel.player!.requestActiveEnchants(Helmet);
  expect(attributeOf(game, EMPropertyType.Hp)).toBe(health);
  game.server.clock.advance(1000 * HOUR);
  expect(attributeOf(game, EMPropertyType.Hp)).toBe(health + 360);
});
