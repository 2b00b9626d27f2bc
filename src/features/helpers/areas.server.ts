import { addressOf, type Player, refuse, serve, type Timer, word } from '../../../server';
import { GDAideArea, GDPlayerAide } from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { give } from '../../items/items.server';
import { Expedition } from './helperStates';
import { areasOf, ownFree, playerNamed } from './workers';

/** Between two friends who help. */
const HELP_TIME = 6000;
/** So much ability brings as much again. */
const DOUBLE = 200;
/** As many helps a player takes whom nobody plays. */
const WANTED = 2;

/** Until the next friend helps a player. */
class NextHelp {
  timer?: Timer;
}

/** Helps that those whom nobody plays have got. */
class Helped {
  count = 0;
}

export default [
  serve(GDPlayerAide, {
    ExploreBegin(player, { workerIds, areaId }, _response, aide) {
      const { clock, config, world } = player.server;
      const row = config.getAideExploreConfigById(areaId) ?? refuse('UNKNOWN_ENTITY');
      if (areasOf(player).some(({ eventStatus }) => eventStatus !== Expedition.None)) refuse('AIDE_EXPLORING');
      if (workerIds.size < 1 || workerIds.size > row.countMax) refuse('NOT_READY');
      const sent = [...workerIds.keys()].map((workerId) => ownFree(player, workerId));
      if (sent.some(({ link }) => !link.isBind)) refuse('AIDE_NOT_BOUND');
      const area = areaOf(player, areaId) ?? world.create(GDAideArea);
      Object.assign(area, { eventStatus: Expedition.UnderWay, eventId: 0, helpCnt: 0 });
      area.exploreFinishTime = clock.now() + 1000 * row.time;
      area.exploreWorker = new Map(sent.map(({ worker }, index) => [index, addressOf(worker)]));
      aide.area.set(areaId, addressOf(area));
    },

    ExploreEventInit(player, { areaId }) {
      const { clock, config, random } = player.server;
      const area = areaOf(player, areaId);
      if (area?.eventStatus !== Expedition.UnderWay || area.exploreFinishTime > clock.now()) return refuse('NOT_READY');
      area.eventStatus = Expedition.HasFound;
      area.eventId = random.pick(config.AideEventConfigList).id;
      awaitHelp(player, area);
    },

    ExploreEvent(player, { areaId, opt }, response) {
      const { config } = player.server;
      const area = areaOf(player, areaId);
      if (area?.eventStatus !== Expedition.HasFound) return refuse('NOT_READY');
      const { itemId, itemCount, optionHelp, optionSkill } = config.getAideEventConfigById(area.eventId)!;
      const team = teamOf(player, area);
      const knowsHow = !optionSkill[opt] || team.some(({ skill }) => skill.has(optionSkill[opt]));
      if (!(opt in itemId) || !knowsHow || area.helpCnt < optionHelp[opt]) refuse('NOT_READY');

      const ability = team.flatMap(({ attr }) => [...attr.values()]).reduce((sum, value) => sum + value, 0);
      const found: [number, number][] = [[itemId[opt], Math.floor(itemCount[opt] * (1 + ability / DOUBLE))]];
      const { completedDegree, completeReward } = config.getAideExploreConfigById(areaId)!;
      const before = area.percent;
      area.percent = Math.min(100, before + completedDegree);
      if (before < 100 && area.percent === 100) found.push([EMValueItemId.AideCoin, completeReward]);
      comeHome(area);
      response.awards = give(player, found);
      for (const [id, count] of found) response.awardsLog.set(id, (response.awardsLog.get(id) ?? 0) + count);
    },

    ExploreStop(player, { areaId }) {
      const area = areaOf(player, areaId);
      if (!area?.eventStatus) return refuse('NOT_READY');
      comeHome(area);
    },

    ExploreEventHelp(player, { targetPlayerId }, _response, aide) {
      const friend = playerNamed(player, targetPlayerId);
      if (friend === player) refuse('AIDE_SELF_HELP');
      if (aide.dailyEventHelpCnt >= player.server.config.AideBaseConfig.aideDailyHelpCnt) {
        refuse('AIDE_EVENT_HELP_FAIL_DAILY_CNT');
      }
      if (!takeHelp(friend)) refuse('AIDE_EVENT_HELP_FAIL_NEED_CNT');
      aide.dailyEventHelpCnt++;
    },
  }),

  word('explore', 'lets all helpers have explored their areas', ({ clock, players }) => {
    for (const area of players.flatMap(areasOf)) {
      area.exploreFinishTime = Math.min(area.exploreFinishTime, clock.now());
    }
    return 'They are back.';
  }),
];

function areaOf(player: Player, areaId: number): GDAideArea | undefined {
  return player.server.world.at(player.get(GDPlayerAide).area.get(areaId));
}

function teamOf({ server }: Player, { exploreWorker }: GDAideArea) {
  return server.world.all(exploreWorker.values());
}

function comeHome(area: GDAideArea) {
  Object.assign(area, { eventStatus: Expedition.None, exploreFinishTime: 0 });
  area.exploreWorker.clear();
}

// ---- Friends who help

function needed(player: Player, { eventId }: GDAideArea) {
  return Math.max(0, ...(player.server.config.getAideEventConfigById(eventId)?.optionHelp ?? []));
}

/** The player has asked his friends, for all that the server knows. */
function awaitHelp(player: Player, area: GDAideArea) {
  const { clock } = player.server;
  const next = player.get(NextHelp);
  clock.cancel(next.timer);
  next.timer = clock.after(HELP_TIME, () => {
    if (area.eventStatus === Expedition.HasFound && takeHelp(player)) awaitHelp(player, area);
  });
}

/** False: he needs none. */
function takeHelp(player: Player): boolean {
  const area = areasOf(player).find(({ eventStatus }) => eventStatus === Expedition.HasFound);
  if (area) {
    if (area.helpCnt >= needed(player, area)) return false;
    area.helpCnt++;
    return true;
  }
  return !player.account && player.get(Helped).count++ < WANTED;
}
