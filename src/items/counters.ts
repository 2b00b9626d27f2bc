import type { GDPlayer, GDPlayerBaseInfo } from '../generated/records';
import { EMValueItemId as Id } from './enums';

/** Fields of one of the player's entities, by the value items that they count. */
type Fields<Field extends string = string> = Partial<Record<Id, Field>>;

/** The player's field that names an entity; behind a dot the field of that one which names the next. */
type Way = keyof GDPlayer | `${keyof GDPlayer}.${string}`;

/** The value items that have a counter of their own, by the way to its entity. */
const fields: { [way in Way]?: Fields } = {
  playerBaseInfo: {
    [Id.Exp]: 'exp',
    [Id.Gold]: 'gold',
    [Id.Diamond]: 'diamond',
    [Id.Ticket]: 'ticket',
    [Id.Box]: 'boxCount',
    [Id.BoostTicket]: 'boostTicket',
    [Id.BoxOrder]: 'boxUpgradeOrder',
    [Id.BoxLevelStone]: 'boxLevelStone',
    [Id.WingTicket]: 'wingTicket',
    [Id.WingGoldenTicket]: 'wingGoldenTicket',
    [Id.WingGodTicket]: 'wingGodTicket',
    [Id.CrystalCoin]: 'crystalCoin',
    [Id.MythicTicket]: 'mythicTicket',
    [Id.RogueTowerCoin]: 'rogueTowerCoin',
    [Id.GuildRaceTicket]: 'guildRaceTicket',
    [Id.WeeklyFishLevel]: 'weeklyFishLevel',
    [Id.WeeklyBattleLevel]: 'weeklyBattleLevel',
    [Id.WeeklyBoxLevel]: 'weeklyBoxLevel',
    [Id.HarvestTicket]: 'harvestTicket',
    [Id.HarvestTicketFragment]: 'harvestTicketFragment',
    [Id.LuckRabbitFeet]: 'luckRabbitFeet',
    [Id.PlantKettle]: 'plantKettle',
    [Id.SpringPlantValItemId]: 'plantVal',
    [Id.IslandActCoin]: 'islandActCoin',
    [Id.IslandShopCoin]: 'islandShopCoin',
  } satisfies Fields<keyof GDPlayerBaseInfo>,
  crossBattle: { [Id.CrossBattleTicket]: 'battleTicket' },
  mythicInfo: { [Id.MythicUniversalFragment]: 'universalFragment' },
  mounts: { [Id.Reins]: 'reins', [Id.MountCombineTicket]: 'mountCombineTicket', [Id.Grain]: 'grain' },
  fishBase: {
    [Id.Silver]: 'silver',
    [Id.Pearl]: 'pearl',
    [Id.FishEnergy]: 'fishEnergy',
    [Id.RefreshTicket]: 'refreshTicket',
    [Id.FishOrderResetCoin]: 'fishOrderResetCoin',
    [Id.FishBanquetLevel]: 'fishUnlockActivityLevel',
  },
  rogueTowerInfo: { [Id.TowerToken]: 'retryCoin' },
  aide: { [Id.AideCoin]: 'aideCoin' },
  'turntable.myTeam.team.boss': { [Id.TurntableBossCoin]: 'coin' },
  'anchorSelf.tradeData': { [Id.AnchorTradeCoin]: 'coin' },
  fireworksAct: {
    [Id.FireCoin]: 'fireCoin',
    [Id.FireBindCoin]: 'fireBindCoin',
    [Id.Fireworks]: 'fireworks',
    [Id.Firecracker]: 'firecracker',
    [Id.FireA]: 'fireA',
    [Id.FireB]: 'fireB',
    [Id.TubeA]: 'tubeA',
    [Id.TubeB]: 'tubeB',
  },
};

const places = new Map(
  Object.entries(fields).flatMap(([way, counted = {}]) =>
    Object.entries(counted).map(([id, field]) => [Number(id), { way: way.split('.'), field }] as const),
  ),
);

type FindEntity = (address: string) => any;

/** Where the player's amount of an item is counted; null: it lies in his bag. */
export function findCounter(player: GDPlayer, itemId: number, find: FindEntity) {
  const place = places.get(itemId);
  if (!place) return null;
  const entity = place.way.reduce<any>((holder, name) => holder && find(holder[name]), player);
  return entity ? { entity: entity as Record<string, number>, field: place.field } : null;
}
