import { addressOf, on, onNewDay, onNewPlayer, type Player, refuse, serve, veteran, word } from '../../../server';
import { EMFunctionType } from '../../app/EMFunctionType';
import {
  EMBattleTeamSide,
  EMBounsType,
  GDFinalProperties,
  GDHome,
  GDHomeFinishedResource,
  GDHomeResource,
  GDPlayer,
  GDPlayerHome,
  GDUserInfo,
} from '../../generated/records';
import { EMPropertyType, EMValueItemId } from '../../items/enums';
import { give, held, listed, pay, payBonus } from '../../items/items.server';
import { updateProperties } from '../../net/player.server';
import { playerSide } from '../battles/battles.server';
import { makeReport } from '../battles/reports/makeReport';
import { attackBoss } from '../battles/wildBoss/attackBoss';
import { EMHomeItemId } from './EMHomeItemId';
import { FREE_REFRESHES, HIRED_WORKER_COST, isUntouched, MOST_FIELDS } from './homeRules';
import { answer, drawTargets, fillUp, keepGrowing, prepareVisit, raid, wake } from './Neighbours';
import { Ropes } from './Ropes';

declare global {
  interface PlayerEvents {
    /** A member of his guild has sent a worker to the field where he pulls. */
    helpedToCarry: [helper: Player, resourceId: string];
    /** He has sent workers to a field, or called them back. */
    sendWorkers: [];
  }

  interface PlayerStart {
    home?: {
      /** Rows of HomeResource on his fields; and of what he has won and not yet taken. */
      fields?: number[];
      won?: number[];
      /** Workers, the first one included. */
      workers?: number;
      level?: number;
      /** Levels of the four training buildings. */
      training?: [number, number, number, number];
      /** Bosses defeated, from the first one on. */
      bosses?: number;
      /** How much his workers have collected today. */
      collected?: number;
    };
  }
}

const LOW_MORALE = 10 * 60_000;
const FREE_REFRESH_PAUSE = 5 * 60_000;
/** Food for the first worker, and how much more each further one costs. */
const WORKER_COST = 20;
/** Gold for beating an intruder. */
const LOOT = 500;

const BUILDINGS = ['trainingLv1', 'trainingLv2', 'trainingLv3', 'trainingLv4'] as const;

const ropesOf = (player: Player) => player.server.get(Ropes);

export default [
  onNewPlayer((player, { level = 1, home: start = {} }) => {
    const home = player.get(GDPlayerHome);
    player.get(GDPlayer).home = addressOf(home);
    home.centerLv = start.level ?? (player.account ? 1 : 1 + Math.floor(level / 10));
    home.bossProgress = start.bosses ?? 0;
    BUILDINGS.forEach((building, index) => {
      home[building] = start.training?.[index] ?? 0;
    });
    home.trainingLv = Math.min(...BUILDINGS.map((building) => home[building]));
    home.level = Math.max(0, (start.workers ?? 1) - 1);
    home.homeLevelUpCost = workerCost(player);
    // New loads would call him with a dot before he can go there.
    home.refreshAdCdEndAt = Number.MAX_SAFE_INTEGER;
    for (let worker = 0; worker <= home.level; worker++) ropesOf(player).addWorker(player);
  }),

  veteran({
    home: {
      fields: [103, 3002, 402, 3012, 3021, 301],
      won: [102, 3001],
      workers: 5,
      level: 5,
      training: [4, 3, 3, 3],
      bosses: 3,
      collected: 8,
    },
    items: { [EMHomeItemId.Food]: 400, [EMHomeItemId.Timber]: 600, [EMHomeItemId.Stone]: 400 },
  }),

  on('loadGone', keepGrowing),

  on('unlocked', (player, type) => {
    if (type === EMFunctionType.Home) player.get(GDPlayerHome).refreshAdCdEndAt = 0;
  }),

  onNewDay((player) => ropesOf(player).setCollected(player, 0)),

  on('begun', (player, { home: start }) => {
    if (!start) return;
    const ropes = ropesOf(player);
    const ownerUserInfo = addressOf(player.get(GDUserInfo));
    for (const templateId of start.won ?? []) {
      ropes.win(player, { templateId, ownerPlayerId: player.id, ownerUserInfo }, []);
    }
    ropes.setCollected(player, start.collected ?? 0);
    player.get(StartFields).templates = start.fields;
  }),

  on('properties', (player, add) => {
    const { HomeTrainingLevelConfigList: levels } = player.server.config;
    const home = player.get(GDPlayerHome);
    for (const [index, building] of BUILDINGS.entries()) {
      const reached = levels.slice(0, home[building]);
      const value = reached.reduce((sum, row) => sum + row.value[index], 0);
      if (value > 0) add(levels[0].attribute[index] as EMPropertyType, value);
    }
  }),

  serve(GDPlayerHome, {
    VisitHome(player, { ownerPlayerId }, _response, home) {
      const owner = ropesOf(player).playerOf(ownerPlayerId);
      if (owner === player) wake(player, player.get(StartFields).templates);
      else prepareVisit(player, owner);
      home.currentHome = addressOf(owner.get(GDHome));
    },

    // ---- Fields

    CollectHomeResource(player, { ownerPlayerId, resourceId, workers, casualWorkerInc }) {
      const ropes = ropesOf(player);
      const { world } = player.server;
      const field = world.find(GDHomeResource, resourceId);
      // Who asks about a pull that has just ended finds it settled.
      if (!field && casualWorkerInc === 0 && ropes.hasPulled(player, resourceId)) return;
      if (field?.ownerPlayerId !== ownerPlayerId) return refuse('HOME_FIELD_GONE');
      const isNew = !ropes.groupsOf(player).some((group) => group.resourceId === resourceId);
      const row = player.server.config.getHomeResourceConfigById(field.templateId)!;
      const isFull =
        row.itemId[0] === EMValueItemId.Box &&
        held(player, EMValueItemId.Box) >= player.server.config.SettingConfig.maxBoxCount;
      if (isNew && row.showContent && isFull) refuse('HOME_BOX_FULL');
      const cost = HIRED_WORKER_COST * casualWorkerInc;
      ropes.send(player, field, [...workers.values()], casualWorkerInc, () =>
        pay(player, [[EMValueItemId.Diamond, cost]]),
      );
      player.emit('sendWorkers');
      if (isNew && ownerPlayerId !== player.id) answer(player.server, field);
    },

    GetHomeResourceReward(player, { finishedResourceId }, response, home) {
      const { config, world } = player.server;
      if (!home.finishedResources.has(finishedResourceId)) refuse('ALREADY_RECEIVED');
      const won = world.find(GDHomeFinishedResource, finishedResourceId)!;
      const { itemId, itemCount, level } = config.getHomeResourceConfigById(won.resourceTemplateId)!;
      home.finishedResources.delete(won.id);
      world.remove(won);
      response.awards = give(player, listed(itemId, itemCount));
      player.emit('gather', level);
    },

    HelpHomeCollect(player, { resourceOwnerId, resourceId, targetPlayerId, workerId }) {
      const field = player.server.world.find(GDHomeResource, resourceId);
      if (field?.ownerPlayerId !== resourceOwnerId) return refuse('HOME_FIELD_GONE');
      ropesOf(player).help(player, field, targetPlayerId, workerId);
      ropesOf(player).playerOf(targetPlayerId).emit('helpedToCarry', player, resourceId);
    },

    BeatBack(player, { resourceId, targetPlayerId, newBattle }, response, home) {
      const ropes = ropesOf(player);
      const { clock, world } = player.server;
      const field = world.find(GDHomeResource, resourceId);
      const target = ropes.playerOf(targetPlayerId);
      const isThere =
        field?.ownerPlayerId === player.id && ropes.groupsOf(target).some((one) => one.resourceId === resourceId);
      if (!isThere || target === player) refuse('HOME_FIELD_GONE');
      if ((home.lowMoral.get(targetPlayerId)?.endAt ?? 0) > clock.now()) refuse('HOME_MORALE_LOW');
      const edge = strengthOf(player) / strengthOf(target);
      const isWon = edge >= 1;
      const winner = isWon ? EMBattleTeamSide.Left : EMBattleTeamSide.Right;
      response.report = makeReport(
        newBattle ? 2 : 1,
        playerSide(player),
        playerSide(target),
        winner,
        isWon ? edge : 1 / edge,
      );
      if (!isWon) return;
      ropes.demoralise(player, target, LOW_MORALE);
      response.awards = give(player, [[EMValueItemId.Gold, LOOT]]);
    },

    Refresh(player, { refreshType }, _response, home) {
      const { clock, config } = player.server;
      const { homeRefreshCost } = config.SettingConfig;
      const now = clock.now();
      const ropes = ropesOf(player);
      const idle = ropes.fieldsOf(player).filter(isUntouched);
      if (idle.length === 0 && ropes.fieldsOf(player).length >= MOST_FIELDS) refuse('HOME_ALL_PULLED');
      if (refreshType === 0) {
        const bought = home.refreshCntExpireAt > now ? home.refreshCnt : 0;
        pay(player, [[EMValueItemId.Diamond, homeRefreshCost[Math.min(bought, homeRefreshCost.length - 1)]]]);
        Object.assign(home, { refreshCnt: bought + 1, refreshCntExpireAt: clock.nextDay() });
      } else {
        const used = home.refreshAdCntExpireAt > now ? home.refreshAdCnt : 0;
        if (used >= FREE_REFRESHES) refuse('TIMES_USED_UP');
        if (home.refreshAdCdEndAt > now) refuse('TOO_OFTEN');
        payBonus(player, refreshType === 2 ? EMBounsType.CostDiamond : EMBounsType.Video);
        Object.assign(home, { refreshAdCnt: used + 1, refreshAdCntExpireAt: clock.nextDay() });
        home.refreshAdCdEndAt = now + FREE_REFRESH_PAUSE;
      }
      for (const field of idle) ropes.removeField(field);
      fillUp(player);
    },

    RefreshRandomEnemy(player, _request, _response, home) {
      if (home.nextRefreshRandomEnemiesAt > player.server.clock.now()) refuse('TOO_OFTEN');
      drawTargets(player);
    },

    // ---- What makes it grow

    UpgradeHome(player, _request, _response, home) {
      const row = player.server.config.getHomeCenterLevelConfigById(home.centerLv);
      if (!row || home.level >= row.workerCount) refuse('HOME_LEVEL_TOO_LOW');
      pay(player, [[EMHomeItemId.Food, home.homeLevelUpCost]]);
      home.level++;
      ropesOf(player).addWorker(player);
      home.homeLevelUpCost = workerCost(player);
    },

    CenterUpLv(player, _request, _response, home) {
      const { config } = player.server;
      const row = config.getHomeCenterLevelConfigById(home.centerLv)!;
      if (!config.getHomeCenterLevelConfigById(home.centerLv + 1)) refuse('NOT_READY');
      pay(player, [[row.typeLevelUp[0], row.CountLevelUp[0]]]);
      home.centerLv++;
      player.get(GDHome).centerLv = home.centerLv;
    },

    TrainingUpLv(player, { type }, _response, home) {
      const building = BUILDINGS[type - 1] ?? refuse('NOT_READY');
      const row = player.server.config.getHomeTrainingLevelConfigById(home[building] + 1) ?? refuse('NOT_READY');
      // It waits for the others.
      if (home[building] > home.trainingLv) refuse('NOT_READY');
      if (home.centerLv < row.homeLevel) refuse('HOME_LEVEL_TOO_LOW');
      pay(player, [[row.typeLevelUp[0], row.CountLevelUp[0]]]);
      home[building]++;
      if (BUILDINGS.every((one) => home[one] > home.trainingLv)) home.trainingLv++;
      updateProperties(player);
    },

    AttackHomeBoss(player, { newBattle }, response, home) {
      const { config } = player.server;
      const boss = config.getHomeBossConfigById(home.bossProgress + 1) ?? refuse('HOME_BOSS_ALL_DEFEATED');
      if (attackBoss(player, boss, newBattle, response)) home.bossProgress = boss.id;
    },
  }),

  word('raid', 'lets somebody come to rob the home', (server) => {
    const robbed = server.players.filter((player) => player.account && raid(player));
    return robbed.length > 0 ? 'They pull already.' : 'There is nothing to rob.';
  }),
];

/** What lies on the fields when the player first comes to his home, if a test has said so. */
class StartFields {
  templates?: number[];
}

/** Food for his next worker; 0 when the home never has room for more. */
function workerCost(player: Player) {
  const { level } = player.get(GDPlayerHome);
  const most = player.server.config.HomeCenterLevelConfigList.at(-1)!.workerCount;
  return level < most ? WORKER_COST * (level + 1) : 0;
}

/** There is no luck in it: who loses comes back stronger. */
function strengthOf(player: Player) {
  const { properties } = player.get(GDFinalProperties);
  return (properties.get(EMPropertyType.Hp) ?? 0) * (properties.get(EMPropertyType.Atk) ?? 0);
}
