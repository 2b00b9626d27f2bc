import type { Row } from '../../app/data';
import { EMEnchantItemId as Item } from './EMEnchantItemId';

type Settings = Pick<
  Row<'Setting'>,
  'EnchantsTransformDustToLifeCrystal' | 'EnchantsTransformDustToManaCrystal' | 'EnchantsTransformDustToCore'
>;

/** What dust can be turned into, and how much of it one takes. */
export function dustRates(setting: Settings): Map<number, number> {
  return new Map([
    [Item.LifeCrystal, setting.EnchantsTransformDustToLifeCrystal],
    [Item.ManaCrystal, setting.EnchantsTransformDustToManaCrystal],
    [Item.Core, setting.EnchantsTransformDustToCore],
  ]);
}
