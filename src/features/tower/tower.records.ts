import { GDAward } from '../../items/items.records';
import { GDPlayer } from '../../net/player.records';
import {
  addFields,
  address,
  boolean,
  entity,
  enumeration,
  int32,
  int64,
  map,
  message,
  record,
} from '../../net/records';
import { GDBattleReport } from '../battles/battles.records';
import { ReqBuyInGame, RespBuyInGame } from '../shops/shops.records';

export const EMRogueTowerStatus = enumeration({ Closed: 0, Open: 1 });

/** A loot card that the player holds. */
export const GDRogueTowerCardSlot = record({
  cardTemplateId: int32,
  level: int32,
});

/** Begins a run, at the first floor. */
export const ReqJoinRogueTower = message();
export const RespJoinRogueTower = message();

/** Fights the floor that the run has come to; after a lost fight it costs a retry coin. */
export const ReqAttackRogueTower = message({ ver: int32, newBattle: boolean });
export const RespAttackRogueTower = message({ report: GDBattleReport, awards: map(int32, GDAward) });

/** Puts an offered card into a slot, in place of the card there if that is another one. -1 and -1: takes none of them. */
export const ReqPickRogueTowerCard = message({ index: int32, slot: int32 });
export const RespPickRogueTowerCard = message();

/** Offers other cards in place of those that wait. */
export const ReqRefreshCards = message();
export const RespRefreshCards = message();

/** Opens one more slot for cards. */
export const ReqOpenSlot = message();
export const RespOpenSlot = message();

/** Ends the run. */
export const ReqResetRogueTower = message();
export const RespResetRogueTower = message();

/** The player's rogue tower: the round that all climb in, and his run. */
export const GDRogueTowerInfo = entity(
  {
    layer: int32, // the floor to fight; one that isn't there: all are cleared
    pendingCards: [3, map(int32, int32)], // offered after a won floor: TowerLoot ids by their place in the offer
    cardSlotCount: int32, // open ones, from slot 0 on
    cardSlots: map(int32, GDRogueTowerCardSlot), // by slot, from 0
    status: EMRogueTowerStatus,
    nextRoundOpenAt: int64,
    currentRoundCloseAt: int64,
    rankAwards: map(int32, GDAward),
    monsterId: int32, // who waits on the floor
    awardCalculating: boolean,
    maxLayer: int32, // highest floor won in this round; 0: none
    joined: boolean,
    freeCardSlotCount: int32,
    maxCardSlotCount: int32, // open and closed ones
    joinCnt: int32, // runs of this week
    joinCntExpireAt: int64, // from then on they no longer count
    retryCoin: int32,
    lastBattleResult: int32, // 0: no fight in this run yet, 1: won, else lost
    gaming: int32, // 1: in a run
    buyRetryCoinLimit: int32, // purchases of retry coins in this round
  },
  {
    requests: {
      Join: [ReqJoinRogueTower, RespJoinRogueTower],
      Attack: [ReqAttackRogueTower, RespAttackRogueTower],
      PickCard: [ReqPickRogueTowerCard, RespPickRogueTowerCard],
      RefreshCards: [ReqRefreshCards, RespRefreshCards],
      OpenSlot: [ReqOpenSlot, RespOpenSlot],
      Reset: [ReqResetRogueTower, RespResetRogueTower],
      BuyInGame: [ReqBuyInGame, RespBuyInGame],
    },
  },
);

addFields(GDPlayer, { rogueTowerInfo: address(GDRogueTowerInfo) });
