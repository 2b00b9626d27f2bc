import { addressOf, make, type Player, type Server } from '../../../server';
import {
  EMHomeGroupSide,
  EMHomeLogType,
  EvtResourceDrop,
  GDHome,
  GDHomePreview,
  type GDHomeResource,
  GDPlayerHome,
  GDUserInfo,
} from '../../generated/records';
import { others } from '../../net/player.server';
import { isUntouched, MOST_FIELDS } from './homeRules';
import { LOAD_LEVELS, LOADS } from './loads';
import { Ropes } from './Ropes';
import { MIDDLE } from './rope';

/** What a new home begins with: gold, food, chests, timber, stone. */
const FIRST_FIELDS = [101, 3001, 401, 3011, 3021];
const NEW_FIELD = 60_000;
const FIRST_RAID = 2 * 60_000;
const NEXT_RAID = 15 * 60_000;
/** Whoever is being robbed notices it after so many ms. */
const ANSWER = 15_000;
const TARGETS = 5;
const NEW_TARGETS = 5 * 60_000;

/** Homes that have come to life: new loads turn up there, and others come to rob them. */
class Awake {
  readonly homes = new Set<Player>();
  readonly growing = new Set<Player>();
}

const ropesOf = (server: Server) => server.get(Ropes);

/** Gives a home what it begins with, and lets it live from now on. Nothing happens in homes that nobody has seen. */
export function wake(player: Player, fields: readonly number[] = FIRST_FIELDS) {
  const { clock } = player.server;
  const { homes } = player.server.get(Awake);
  if (homes.has(player)) return;
  homes.add(player);
  const ropes = ropesOf(player.server);
  const home = player.get(GDHome);
  home.userInfo = addressOf(player.get(GDUserInfo));
  home.centerLv = player.get(GDPlayerHome).centerLv;
  const [first] = fields.map((id) => ropes.addField(player, id));
  // A newcomer soon sees what his worker brings.
  if (fields === FIRST_FIELDS) first.position = MIDDLE / 3;
  keepGrowing(player);
  if (!player.account) return;
  drawTargets(player);
  const comeAgain = () => {
    raid(player);
    clock.after(NEXT_RAID, comeAgain);
  };
  clock.after(FIRST_RAID, comeAgain);
}

/** Something to collect turns up in the player's home. */
export function dropField(player: Player, templateId = pickLoad(player)): GDHomeResource {
  const field = ropesOf(player.server).addField(player, templateId);
  ropesOf(player.server).log(player, { type: EMHomeLogType.Drop, resourceTemplateId: templateId });
  player.notify(player.get(GDPlayerHome), 'ResourceDrop', make(EvtResourceDrop, { templateId }));
  return field;
}

/** A new field each minute, as long as there is room. */
export function keepGrowing(player: Player) {
  const { growing } = player.server.get(Awake);
  if (growing.has(player) || player.get(GDHome).resources.size >= MOST_FIELDS) return;
  growing.add(player);
  player.server.clock.after(NEW_FIELD, () => {
    growing.delete(player);
    if (player.get(GDHome).resources.size < MOST_FIELDS) dropField(player);
    keepGrowing(player);
  });
}

/** Fills the home with new fields. */
export function fillUp(player: Player) {
  const ropes = ropesOf(player.server);
  while (player.get(GDHome).resources.size < MOST_FIELDS) ropes.addField(player, pickLoad(player));
}

/** Better homes have better loads. */
function pickLoad(player: Player): number {
  const { random } = player.server;
  const best = Math.min(LOAD_LEVELS, 1 + Math.floor(player.get(GDPlayerHome).centerLv / 2));
  return random.weighted(LOADS, ({ weight }) => weight).firstId + random.int(1, best) - 1;
}

// ---- Those whom nobody plays

/** Sends workers of somebody whom nobody plays; he has as many as it takes. */
export function sendOther(other: Player, field: GDHomeResource, count = 1) {
  const ropes = ropesOf(other.server);
  const side = field.ownerPlayerId === other.id ? EMHomeGroupSide.Owner : EMHomeGroupSide.Enemy;
  const there = [...(ropes.groupOn(field, side)?.workers.keys() ?? [])];
  while (there.length + ropes.freeWorkers(other).length < count) ropes.addWorker(other);
  ropes.send(other, field, [...there, ...ropes.freeWorkers(other)].slice(0, count));
}

/** Somebody comes to rob one of the player's fields. */
export function raid(player: Player, raider = player.server.random.pick(others(player, 12))): GDHomeResource | null {
  const { random } = player.server;
  const ropes = ropesOf(player.server);
  const free = ropes.fieldsOf(player).filter((field) => !field.enemyGroup);
  // One of each robber at a time.
  if (free.length === 0 || ropes.groupsOf(raider).some(({ ownerPlayerId }) => ownerPlayerId === player.id)) return null;
  // Who is robbed may want to see the robber's home.
  settleIn(raider);
  const field = random.pick(free);
  sendOther(raider, field);
  return field;
}

/** A stranger's home before the player enters it: some fields are free, one is defended, one is taken. */
export function prepareVisit(visitor: Player, owner: Player) {
  if (owner.account) return;
  settleIn(owner);
  const ropes = ropesOf(owner.server);
  const fields = ropes.fieldsOf(owner);
  const idle = fields.filter(isUntouched);
  const isDefended = fields.some(({ ownerGroup, enemyGroup }) => ownerGroup && !enemyGroup);
  const toDefend = isDefended ? undefined : idle.shift();
  if (toDefend) sendOther(owner, toDefend);
  const robbers = fields.flatMap((field) => ropes.groupOn(field, EMHomeGroupSide.Enemy)?.playerId ?? []);
  if (robbers.some((id) => id !== visitor.id)) return;
  const robber = others(visitor, 12).find((one) => one !== owner && ropes.groupsOf(one).length === 0);
  const field = idle.pop();
  if (robber && field) sendOther(robber, field);
}

function settleIn(owner: Player) {
  wake(owner, []);
  fillUp(owner);
}

/** An owner whom nobody plays sends workers against the player's, a little later. */
export function answer(server: Server, field: GDHomeResource) {
  const ropes = ropesOf(server);
  const owner = ropes.playerOf(field.ownerPlayerId);
  if (owner.account) return;
  server.clock.after(ANSWER, () => {
    const robbers = owner.get(GDHome).resources.has(field.id) && ropes.groupOn(field, EMHomeGroupSide.Enemy);
    if (!robbers || field.ownerGroup) return;
    // A tie is his. So he stays away now and then: else nobody could win who has a single worker.
    const count = server.random.int(0, robbers.workers.size);
    if (count > 0) sendOther(owner, field, count);
  });
}

/** Other homes to rob. */
export function drawTargets(player: Player) {
  const { clock, random } = player.server;
  const home = player.get(GDPlayerHome);
  const drawn = random.sample(others(player, 20), TARGETS);
  drawn.forEach(settleIn);
  home.randomEnemies = new Map(drawn.map((owner) => [owner.id, addressOf(owner.get(GDHomePreview))]));
  home.nextRefreshRandomEnemiesAt = clock.now() + NEW_TARGETS;
}
