import { addressOf, make, on, onNewPlayer, type Player, refuse, serve, veteran, word } from '../../../server';
import { GDPlayer, GDRankPlayer, GDRogueTowerCardSlot, GDRogueTowerInfo } from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { give, listed, pay } from '../../items/items.server';
import { monsterFighter } from '../battles/battles.server';
import { fightMonsters, wiser } from '../battles/chapters/fightMonsters';
import { closeRound, enterRound } from './rounds';
import { strengthOf } from './strengthOf';

declare global {
  interface PlayerEvents {
    /** He has won a fight in the tower. */
    climb: [];
  }
  interface PlayerStart {
    /** His week in the tower. `floor`: the one that he has come to in a run; without it he is in none. */
    tower?: {
      floor?: number;
      /** Cards held, with their levels. */
      cards?: [id: number, level: number][];
      /** Open slots. */
      slots?: number;
      /** Cards that he can choose from. */
      offer?: number[];
      /** Coins for another try; 3 unless given. */
      coins?: number;
      /** Runs of this week, the one under way included. */
      runs?: number;
    };
  }
}

/** Coins for another try that every run begins with. */
const RETRIES = 3;
const OFFERED = 3;

/** What the client needn't know of a run. */
class Climb {
  /** Fights lost on this floor. */
  losses = 0;
}

export default [
  onNewPlayer((player) => {
    enterRound(player);
    if (player.account) player.get(GDPlayer).rogueTowerInfo = addressOf(player.get(GDRogueTowerInfo));
  }),

  on('begun', (player, { tower }) => {
    if (!tower || !player.account) return;
    const { floor, cards = [], slots, offer = [], coins = RETRIES, runs } = tower;
    const info = player.get(GDRogueTowerInfo);
    if (floor) {
      beginRun(player, info);
      goTo(player, info, floor);
      info.lastBattleResult = floor > 1 ? 1 : 0;
      reach(player, info, floor - 1);
    }
    info.retryCoin = coins;
    info.joinCnt = runs ?? info.joinCnt;
    info.cardSlotCount = slots ?? info.cardSlotCount;
    info.pendingCards = new Map(offer.entries());
    info.cardSlots = new Map(
      cards.map(([cardTemplateId, level], slot) => [slot, make(GDRogueTowerCardSlot, { cardTemplateId, level })]),
    );
  }),

  veteran({
    items: { rogueTowerCoin: 600 },
    tower: {
      floor: 6,
      offer: [1, 5, 9],
      cards: [
        [1, 2],
        [3, 5],
        [6, 1],
      ],
    },
  }),

  serve(GDRogueTowerInfo, {
    Join(player, _request, _response, info) {
      if (info.currentRoundCloseAt <= player.server.clock.now()) refuse('TOWER_CLOSED');
      if (info.gaming) refuse('TOWER_IN_RUN');
      if (info.joinCnt >= player.server.config.SettingConfig.towerWeeklyLimit) refuse('TIMES_USED_UP');
      beginRun(player, info);
    },

    Attack(player, { newBattle }, response, info) {
      checkRun(player, info);
      const { config } = player.server;
      const climb = player.get(Climb);
      const floor = config.getTowerConfigById(info.layer) ?? refuse('TOWER_CLEARED');
      if (info.pendingCards.size > 0) refuse('TOWER_CARDS_WAIT');
      if (climb.losses > 0) pay(player, [[EMValueItemId.TowerToken, 1]]);
      const [monsterId] = floor.monster;
      const strength = wiser(strengthOf(player, info.cardSlots.values()), climb.losses);
      const { isWon, report } = fightMonsters(player, [monsterFighter(player, monsterId)], newBattle, strength);
      response.report = report;
      info.lastBattleResult = isWon ? 1 : 2;
      if (!isWon) {
        climb.losses++;
        return;
      }
      response.awards = give(player, listed(floor.reward!, floor.rewardCount!));
      reach(player, info, floor.id);
      player.emit('climb');
      goTo(player, info, floor.id + 1);
      if (config.getTowerConfigById(info.layer)) offerCards(player, info);
    },

    PickCard(player, { index, slot }, _response, info) {
      checkRun(player, info);
      if (index !== -1) takeCard(player, info, index, slot);
      info.pendingCards.clear();
    },

    RefreshCards(player, _request, _response, info) {
      checkRun(player, info);
      if (info.pendingCards.size === 0) refuse('NOT_READY');
      pay(player, [[EMValueItemId.RogueTowerCoin, player.server.config.SettingConfig.towerRefreshCost]]);
      offerCards(player, info);
    },

    OpenSlot(player, _request, _response, info) {
      checkRun(player, info);
      if (info.cardSlotCount >= info.maxCardSlotCount) refuse('TIMES_USED_UP');
      const price = player.server.config.SettingConfig.towerSlotCost[info.cardSlotCount];
      pay(player, [[EMValueItemId.RogueTowerCoin, price]]);
      info.cardSlotCount++;
    },

    Reset(player, _request, _response, info) {
      checkRun(player, info);
      if (info.joinCnt >= player.server.config.SettingConfig.towerWeeklyLimit) refuse('TIMES_USED_UP');
      info.gaming = 0;
      clearRun(player, info);
    },

    BuyInGame(player, _request, _response, info) {
      const { everyPurchaseTrialCoinQuantity, trialCoinBuyingPrice, trialCoinQuantityLimitPerRound } =
        player.server.config.SettingConfig;
      checkRun(player, info);
      if (info.buyRetryCoinLimit >= trialCoinQuantityLimitPerRound) refuse('TIMES_USED_UP');
      pay(player, [[EMValueItemId.Diamond, trialCoinBuyingPrice]]);
      info.buyRetryCoinLimit++;
      info.retryCoin += everyPurchaseTrialCoinQuantity;
    },
  }),

  word('tower', "ends the tower's round", (server) => (closeRound(server) ? 'It has ended.' : 'None runs.')),
];

function checkRun({ server }: Player, info: GDRogueTowerInfo) {
  if (info.currentRoundCloseAt <= server.clock.now()) refuse('TOWER_CLOSED');
  if (!info.gaming) refuse('TOWER_NO_RUN');
}

function beginRun(player: Player, info: GDRogueTowerInfo) {
  clearRun(player, info);
  info.joined = true;
  info.joinCnt++;
  info.gaming = 1;
  info.retryCoin = Math.max(info.retryCoin, RETRIES);
}

function clearRun(player: Player, info: GDRogueTowerInfo) {
  info.pendingCards.clear();
  info.cardSlots.clear();
  info.lastBattleResult = 0;
  goTo(player, info, 1);
}

/** He has won a floor: the highest one counts in the ranking. */
function reach(player: Player, info: GDRogueTowerInfo, floor: number) {
  info.maxLayer = Math.max(info.maxLayer, floor);
  player.get(GDRankPlayer).rogueTowerLayer = info.maxLayer;
}

/** Past the last floor its monster stays. */
function goTo(player: Player, info: GDRogueTowerInfo, floor: number) {
  const { config } = player.server;
  const row = config.getTowerConfigById(floor) ?? config.TowerConfigList.at(-1)!;
  info.layer = floor;
  [info.monsterId] = row.monster;
  player.get(Climb).losses = 0;
}

function offerCards({ server }: Player, info: GDRogueTowerInfo) {
  const offered = server.random.sample(server.config.TowerLootConfigList, OFFERED);
  info.pendingCards = new Map(offered.map(({ id }, index) => [index, id]));
}

/** A card of the same kind levels up, another one goes. */
function takeCard({ server }: Player, info: GDRogueTowerInfo, index: number, slot: number) {
  const cardTemplateId = info.pendingCards.get(index) ?? refuse('NOT_READY');
  if (slot < 0 || slot >= info.cardSlotCount) refuse('NOT_UNLOCKED');
  const held = info.cardSlots.get(slot);
  if (held?.cardTemplateId !== cardTemplateId) {
    info.cardSlots.set(slot, make(GDRogueTowerCardSlot, { cardTemplateId, level: 1 }));
    return;
  }
  if (held.level >= server.config.getTowerLootConfigById(cardTemplateId)!.maxLevel) refuse('TOWER_CARD_MAX');
  held.level++;
}
