import { make, on, type Player, refuse, serve } from '../../../server';
import {
  type EMEquipSlot,
  GDEquipInfo,
  GDEquipProperty,
  type GDItem,
  GDPlayer,
  GDPlayerBaseInfo,
  GDPlayerEquips,
  GDPlayerItems,
} from '../../generated/records';
import { EMItemType, EMValueItemId, EMPropertyType as Type } from '../../items/enums';
import { addItem, give, itemOf, itemsOf, removeItem, wear } from '../../items/items.server';
import { EMEnchantItemId } from '../enchanting/EMEnchantItemId';
import { GEAR_SLOTS, gearId } from './gear';

declare global {
  interface PlayerEvents {
    /** He has sold a piece from a chest, or broken it up. */
    partWithPiece: [];
  }
  interface PlayerStart {
    /** What he wears: slots with the quality of their piece. */
    wears?: Partial<Record<EMEquipSlot, number>>;
  }
}

/** What a piece of the first quality and level 0 has of the four attributes that every piece has, and per level. */
const BASE: [type: Type, start: number, perLevel: number][] = [
  [Type.Speed, 3.5, 0.25],
  [Type.Hp, 60, 5],
  [Type.Atk, 9.5, 0.75],
  [Type.Def, 6, 0.5],
];
/** Each quality adds this part of it: more than the next few levels, so that a better piece is worth keeping. */
const PER_QUALITY = 0.4;
/** Pieces of the same kind differ by this part, up or down. */
const SPREAD = 0.12;

const SPECIAL = [
  ...[Type.Suck, Type.Back, Type.Combo, Type.Dodge, Type.Crit, Type.Stun],
  ...[Type.NeglectSuck, Type.NeglectBack, Type.NeglectCombo, Type.NeglectDodge, Type.NeglectCrit, Type.NeglectStun],
  ...[Type.Kindness, Type.Muddy, Type.Violence, Type.Bancure, Type.ReduceEffect, Type.Behead, Type.Rob],
  Type.Gladiator,
];

export default [
  on('newItem', (player, item, { type, subtype, quality }) => {
    if (type !== EMItemType.Equip || !GEAR_SLOTS.includes(subtype)) return;
    item.equipInfo ??= rollPiece(player, quality);
    const { appearance } = player.server.config.getEquipConfigById(item.templateId)!;
    if (appearance) player.get(GDPlayerEquips).unlockedAppearances.set(appearance, true);
    showNextPiece(player);
  }),

  on('wear', showNextPiece),

  on('begun', (player, { wears, isVeteran }) => {
    // Veterans and those whom nobody plays are dressed for their level.
    const { level } = player.get(GDPlayerBaseInfo);
    const usual = Math.min(1 + Math.floor(level / 8), 9);
    const clothes =
      wears ?? (player.account && !isVeteran ? {} : Object.fromEntries(GEAR_SLOTS.map((slot) => [slot, usual])));
    for (const [slot, quality] of Object.entries(clothes)) wear(player, addItem(player, gearId(Number(slot), quality)));
  }),

  serve(GDPlayer, {
    WrapTempEquip(player) {
      wear(player, pendingPiece(player));
    },

    DestroyTempEquip(player, { disassemble }, response) {
      const piece = pendingPiece(player);
      const { quality } = player.server.config.getItemConfigById(piece.templateId)!;
      const { level } = piece.equipInfo!;
      removeItem(player, piece);
      showNextPiece(player);
      response.awards = give(player, [
        disassemble ? [EMEnchantItemId.Dust, quality] : [EMValueItemId.Gold, (8 + 2 * level) * (1 + quality)],
        [EMValueItemId.Exp, 1 + quality],
      ]);
      player.emit('partWithPiece');
    },

    SwitchAppearance(player, { slot, appearanceId }) {
      const { appearances, unlockedAppearances } = player.get(GDPlayerEquips);
      if (appearanceId === 0) {
        appearances.delete(slot);
        return;
      }
      const row = player.server.config.getItemConfigById(appearanceId);
      if (row?.subtype !== slot || !unlockedAppearances.get(appearanceId)) refuse('NOT_UNLOCKED');
      appearances.set(slot, appearanceId);
    },
  }),
];

function pendingPiece(player: Player): GDItem {
  return itemOf(player, player.get(GDPlayerItems).tempEquipId) ?? refuse('EQUIP_NONE_PENDING');
}

/** A piece that isn't worn waits for its player's decision, one after the other. */
function showNextPiece(player: Player) {
  const { config } = player.server;
  const worn = [...player.get(GDPlayerEquips).equips.values()];
  const next = itemsOf(player).find(
    ({ id, templateId }) => config.getEquipConfigById(templateId) && !worn.includes(id),
  );
  player.get(GDPlayerItems).tempEquipId = next?.id ?? '';
}

function rollPiece(player: Player, quality: number): GDEquipInfo {
  const { random } = player.server;
  const level = Math.max(1, player.get(GDPlayerBaseInfo).level + random.int(-1, 1));
  const info = make(GDEquipInfo, { level });
  const add = (type: Type, value: number) => info.properties.set(type, make(GDEquipProperty, { type, value }));
  const vary = () => 1 + SPREAD * (2 * random.next() - 1);
  for (const [type, start, perLevel] of BASE) {
    add(type, Math.round((start + perLevel * level) * (1 + PER_QUALITY * (quality - 1)) * vary()));
  }
  for (const type of random.sample(SPECIAL, Math.floor((quality - 1) / 2))) {
    add(type, type === Type.Gladiator ? random.int(1, 3) : Math.round(5 * (1 + quality) * vary()) / 1000);
  }
  return info;
}
