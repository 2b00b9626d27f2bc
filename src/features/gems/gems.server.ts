import { addressOf, make, on, onNewPlayer, type Player, refuse, serve, veteran } from '../../../server';
import type { Row } from '../../app/data';
import {
  EMEquipSlot,
  EMGemColor,
  GDEquipInfo,
  GDEquipProperty,
  GDGemInfo,
  GDGemPlan,
  GDGemSlotItem,
  type GDItem,
  GDPlayer,
  GDPlayerBaseInfo,
  GDPlayerEquips,
  GDPlayerGems,
} from '../../generated/records';
import { cellsOf } from '../../items/gemShape';
import { addItem, give, itemOf, itemsOf, removeItem, wear } from '../../items/items.server';
import { updateProperties } from '../../net/player.server';
import { BLUEPRINTS, blueprintId, FIRST_BLUEPRINT } from './blueprints';
import { BEST_QUALITY, COMBINED, countUnits, isOnBoard, PLANS, totalsOf } from './gemRules';
import { GEM_KINDS, gemsOf, RAINBOW_GEM } from './shapes';

declare global {
  interface PlayerEvents {
    /** He has laid gems on his blueprint. */
    layGems: [];
  }
  interface PlayerStart {
    gems?: {
      /** Blueprints by their items' ids; he wears the first one. */
      blueprints?: number[];
      /** Gems in place of those that come with the first blueprint: each with one colour, or one for each cell. */
      owned?: [templateId: number, ...colors: EMGemColor[]][];
      /** Where some of them lie in the first plan, by their numbers in `owned`. */
      laid?: [gem: number, x: number, y: number][];
    };
  }
}

const { Red, Yellow, Blue, Green, Rainbow } = EMGemColor;
const COLORS = [Red, Yellow, Blue, Green];
/** How many cells of a gem keep to its main colour. */
const PURITY = 0.6;
/** Qualities of the gems that come with the first blueprint. */
const DOZEN = [1, 1, 1, 1, 2, 2, 2, 3, 3, 3, 4, 5];

export default [
  onNewPlayer((player) => {
    player.get(GDPlayer).playerGems = addressOf(player.get(GDPlayerGems));
  }),

  veteran({
    gems: {
      blueprints: BLUEPRINTS.map((_, index) => blueprintId(index + 1)).slice(0, 6),
      owned: GEM_KINDS.flatMap(({ id, quality }) =>
        Array.from({ length: quality < 4 ? 2 : 4 }, () => [id] as [number]),
      ),
    },
  }),

  on('begun', (player, { gems }) => {
    if (!player.account) wearUsual(player);
    if (!gems) return;
    for (const templateId of gems.blueprints ?? [FIRST_BLUEPRINT]) addItem(player, templateId);
    if (!gems.owned) return;
    for (const gem of gemsOfPlayer(player)) removeItem(player, gem);
    const owned = gems.owned.map(([templateId, ...colors]) => {
      const item = addItem(player, templateId);
      const cells = item.gemInfo!.colors;
      if (colors.length) for (const cell of cells.keys()) cells.set(cell, colors[cell] ?? colors[0]);
      return item.id;
    });
    for (const [gem, x, y] of gems.laid ?? []) {
      planOf(player).gems.set(owned[gem], make(GDGemSlotItem, { x, y, itemId: owned[gem] }));
    }
    recountWorn(player);
  }),

  // Each gem has colours of its own. Who has no blueprint yet wears his first one at once, and gets gems for it.
  on('newItem', (player, item, { id }) => {
    const { config } = player.server;
    const gem = config.getGemConfigById(id);
    if (gem) item.gemInfo = make(GDGemInfo, { shape: gem.shape, colors: rollColors(player, gem) });
    if (!config.getBluePrintConfigById(id)) return;
    item.equipInfo = make(GDEquipInfo);
    if (player.get(GDPlayerEquips).equips.has(EMEquipSlot.GemSlot)) return;
    wear(player, item);
    if (id !== FIRST_BLUEPRINT || !player.account) return;
    for (const quality of DOZEN) addItem(player, player.server.random.pick(gemsOf(quality)).id);
  }),

  on('putOn', (player, item) => recount(player, item)),

  serve(GDPlayer, {
    SaveGems(player, { x, y }) {
      const gems = [...x].map(([itemId, column]) => {
        const row = y.get(itemId);
        if (!itemOf(player, itemId)?.gemInfo || row === undefined) return refuse('UNKNOWN_ENTITY');
        return make(GDGemSlotItem, { x: column, y: row, itemId });
      });
      const cells = gems.flatMap((gem) =>
        cellsOf(itemOf(player, gem.itemId)!.gemInfo!.shape).map((cell) => ({ x: gem.x + cell.x, y: gem.y + cell.y })),
      );
      const covered = new Set(cells.map((cell) => `${cell.x},${cell.y}`));
      if (!cells.every(isOnBoard) || covered.size < cells.length) refuse('GEM_NO_ROOM');
      planOf(player).gems = new Map(gems.map((gem) => [gem.itemId, gem]));
      recountWorn(player);
      if (gems.length > 0) player.emit('layGems');
    },

    SwitchGemPlan(player, { index }) {
      if (index < 0 || index >= PLANS) refuse('NOT_READY');
      player.get(GDPlayerGems).currentGemPlanIndex = index;
      recountWorn(player);
    },

    CombineGem(player, { gemIds }, response) {
      const { config, random } = player.server;
      const gems = [...new Set(gemIds.values())].map((id) => itemOf(player, id) ?? refuse('UNKNOWN_ENTITY'));
      const qualities = gems.map(({ templateId }) => config.getItemConfigById(templateId)!.quality);
      const [quality] = qualities;
      if (gems.length !== COMBINED || gems.some(({ gemInfo }) => !gemInfo)) refuse('NOT_READY');
      if (quality >= BEST_QUALITY || qualities.some((other) => other !== quality)) refuse('NOT_READY');
      if (gems.some(({ id }) => isInlaid(player, id))) refuse('GEM_INLAID');
      if (!random.chance(config.SettingConfig.gemCombineStoreRule[quality - 1])) {
        removeItem(player, random.pick(gems));
        return;
      }
      for (const gem of gems) removeItem(player, gem);
      response.awards = give(player, [[random.pick(gemsOf(quality + 1)).id, 1]]);
    },
  }),
];

const gemsOfPlayer = (player: Player) => itemsOf(player).filter(({ gemInfo }) => gemInfo);

function rollColors({ server: { random } }: Player, { id, shape }: Row<'Gem'>) {
  const main = id === RAINBOW_GEM ? Rainbow : random.pick(COLORS);
  const roll = () => (main === Rainbow || random.chance(PURITY) ? main : random.pick(COLORS));
  return new Map(cellsOf(shape).map((_, cell) => [cell, roll()]));
}

/** The plan that he uses, begun when it is new. */
function planOf(player: Player): GDGemPlan {
  const { currentGemPlanIndex, gemPlans } = player.get(GDPlayerGems);
  const plan = gemPlans.get(currentGemPlanIndex) ?? make(GDGemPlan);
  gemPlans.set(currentGemPlanIndex, plan);
  return plan;
}

function isInlaid(player: Player, itemId: string) {
  return [...player.get(GDPlayerGems).gemPlans.values()].some(({ gems }) => gems.has(itemId));
}

/** Writes into a blueprint what the gems of the current plan make on it. */
function recount(player: Player, { equipInfo, templateId }: GDItem) {
  const row = player.server.config.getBluePrintConfigById(templateId);
  if (!row) return;
  const gems = [...planOf(player).gems.keys()].map((id) => itemOf(player, id)!.gemInfo!);
  equipInfo!.properties = propertiesOf(row, gems);
}

function recountWorn(player: Player) {
  const worn = itemOf(player, player.get(GDPlayerEquips).equips.get(EMEquipSlot.GemSlot) ?? '');
  if (worn) recount(player, worn);
  updateProperties(player);
}

function propertiesOf(row: Row<'BluePrint'>, gems: Pick<GDGemInfo, 'colors'>[]) {
  const totals = totalsOf(row, countUnits(gems, row.allowGemQuality));
  return new Map([...totals].map(([type, value]) => [type, make(GDEquipProperty, { type, value })]));
}

/** Those whom nobody plays have better blueprints with their levels, and more gems on them. */
function wearUsual(player: Player) {
  const { level } = player.get(GDPlayerBaseInfo);
  const number = 1 + Math.min(Math.floor(level / 9), BLUEPRINTS.length - 1);
  const row = player.server.config.getBluePrintConfigById(blueprintId(number))!;
  const size = 7 - row.allowGemQuality[0];
  const count = Math.min(Math.floor(25 / size), 1 + Math.floor(level / 5));
  const colorOf = (index: number) => COLORS[(player.uid + index) % COLORS.length];
  const gems = Array.from({ length: count }, (_, gem) => ({
    colors: new Map(Array.from({ length: size }, (_, cell) => [cell, colorOf(gem + Math.floor(cell / 2))])),
  }));
  const blueprint = addItem(player, row.id);
  blueprint.equipInfo!.properties = propertiesOf(row, gems);
  updateProperties(player);
}
