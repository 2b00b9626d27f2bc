import { addressOf, type Player, type Rule } from '../../../server';
import {
  GDBattleTarget,
  GDBattleTargetEquip,
  GDFinalProperties,
  GDPlayerBaseInfo,
  GDPlayerCrossBattle,
  GDPlayerEquips,
  GDUserInfo,
} from '../../generated/records';
import { itemOf } from '../../items/items.server';

declare global {
  interface PlayerEvents {
    /** Somebody looks at him; every feature adds what others see of it. */
    lookedAt: [shown: GDBattleTarget];
  }
}

/** The pieces that others see of a player, by their items. */
class ShownPieces {
  readonly byItem = new Map<string, GDBattleTargetEquip>();
}

export default [] as Rule[];

/** What others see of a player, as he is now. */
export function battleTargetOf(player: Player): GDBattleTarget {
  const info = player.get(GDPlayerBaseInfo);
  const { equips, appearances } = player.get(GDPlayerEquips);
  const target = player.get(GDBattleTarget);
  target.userInfo = addressOf(player.get(GDUserInfo));
  target.finalProperties = addressOf(player.get(GDFinalProperties));
  target.score = info.battleScore;
  target.crossScore = player.get(GDPlayerCrossBattle).score;
  target.level = info.level;
  target.gold = info.gold;
  target.protectEndAt = info.protectEndAt;
  target.wingStage = info.wingStage;
  target.appearances = new Map(appearances);
  target.equips = new Map([...equips].map(([slot, itemId]) => [slot, addressOf(showPiece(player, slot, itemId))]));
  player.emit('lookedAt', target);
  return target;
}

function showPiece(player: Player, slot: number, itemId: string): GDBattleTargetEquip {
  const { byItem } = player.get(ShownPieces);
  const { templateId, equipInfo, mountsInfo } = itemOf(player, itemId)!;
  const shown = byItem.get(itemId) ?? player.server.world.create(GDBattleTargetEquip);
  byItem.set(itemId, shown);
  const enchantment = player.get(GDPlayerEquips).enchants.get(slot);
  return Object.assign(shown, {
    templateId,
    level: equipInfo?.level ?? mountsInfo?.level ?? 0,
    properties: equipInfo?.properties ?? new Map(),
    enchantsLevel: enchantment?.level ?? 0,
    enchantsEndAt: enchantment?.endAt ?? 0,
    mountsProperties: mountsInfo?.mountsProperties ?? new Map(),
  });
}
