import { addressOf, type Player, refuse } from '../../../server';
import {
  EMEquipSlot,
  GDAcctAideWorker,
  type GDAideArea,
  GDMainTaskInfo,
  GDPlayer,
  GDPlayerAide,
  GDPlayerAideWorker,
  GDPlayerEquips,
  GDUserInfo,
} from '../../generated/records';
import { itemOf } from '../../items/items.server';
import { VISIBLE_SLOTS } from '../equipment/gear';

// The server's helpers: who they are, whose they are, and whether they have time.

declare global {
  interface PlayerEvents {
    /** Somebody takes or leaves a post of his: what helpers add to is settled before and after. */
    posts: [];
  }
}

/** Of each attribute: at the first level from 5 on, and more with each further one. */
const LEAST = 5;
const SPREAD = 12;
const MOST_SKILLS = 4;

/** A player as a helper, as he is now. */
export function accountOf(player: Player): GDAcctAideWorker {
  const { name, avatar } = player.get(GDUserInfo);
  const { equips, appearances } = player.get(GDPlayerEquips);
  const worker = player.get(GDAcctAideWorker);
  const worn = [...VISIBLE_SLOTS, EMEquipSlot.Wing].map(
    (slot) => [slot, appearances.get(slot) ?? itemOf(player, equips.get(slot) ?? '')?.templateId ?? 0] as const,
  );
  Object.assign(worker, { accountId: worker.id, accNickName: name, accAvatarUrl: avatar, isAuth: true });
  worker.avatar = new Map(worn.filter(([, itemId]) => itemId > 0));
  // Those whom nobody plays have learnt something already.
  if (worker.level === 0)
    begin(player, worker, player.uid, undefined, player.account ? 1 : 1 + ((player.uid * 7) % 15));
  return worker;
}

/** Gives a new helper his talents. */
export function begin(player: Player, worker: GDAcctAideWorker, seed: number, skills?: readonly number[], level = 1) {
  const { AideSkillConfigList: all } = player.server.config;
  const count = 1 + (seed % MOST_SKILLS);
  const usual = Array.from({ length: count }, (_, index) => all[(seed + 3 * index) % all.length].id);
  worker.tplId = seed;
  worker.skill = new Map((skills ?? usual).map((id) => [id, 1]));
  setLevel(player, worker, level);
}

export function setLevel(player: Player, worker: GDAcctAideWorker, level: number) {
  worker.level = level;
  worker.attr = new Map(
    player.server.config.AideAttributeConfigList.map(({ id }) => {
      const talent = (worker.tplId * (id + 6)) % SPREAD;
      return [id, LEAST + talent + Math.floor((level - 1) * (1 + talent / SPREAD))];
    }),
  );
}

// ---- Whose he is

/** The player has come far enough to have helpers. */
export function hasHelpers(player: Player): boolean {
  const { UnlockAide } = player.server.config.SettingConfig;
  return player.get(GDMainTaskInfo).completedMainTasks.get(UnlockAide) ?? false;
}

export function hire(employer: Player, worker: GDAcctAideWorker, isBind = true) {
  const aide = employer.get(GDPlayerAide);
  worker.playerIdMaster = employer.id;
  aide.worker.set(worker.id, Object.assign(new GDPlayerAideWorker(), { id: worker.id, isBind }));
  aide.workerAcc.set(worker.id, addressOf(worker));
}

/** He leaves his employer, wherever he is just now. */
export function release({ server }: Player, worker: GDAcctAideWorker) {
  const employer = server.playerOf(worker.playerIdMaster);
  Object.assign(worker, { playerIdMaster: '', auctionEndTime: 0, lastFiredTime: server.clock.now() });
  worker.lastFiredMaster = employer?.id ?? '';
  if (!employer) return;
  const { worker: links, workerAcc, deployment } = employer.get(GDPlayerAide);
  for (const [key, { deployWorker }] of deployment) {
    if (deployWorker === worker.id) changePosts(employer, () => deployment.delete(key));
  }
  links.delete(worker.id);
  workerAcc.delete(worker.id);
  for (const { exploreWorker } of areasOf(employer)) {
    for (const [key, address] of exploreWorker) if (address === addressOf(worker)) exploreWorker.delete(key);
  }
}

export function changePosts(employer: Player, change: () => void) {
  employer.emit('posts');
  change();
  employer.emit('posts');
}

export function hasRoom(employer: Player) {
  return employer.get(GDPlayerAide).worker.size < employer.server.config.AideBaseConfig.aideOwnedMax;
}

// ---- What he does

/** A helper of the player, and what ties them. */
export function own(player: Player, workerId: string) {
  const { worker: links, workerAcc } = player.get(GDPlayerAide);
  const worker = player.server.world.at(workerAcc.get(workerId));
  return { worker: worker ?? refuse('UNKNOWN_ENTITY'), link: links.get(workerId) ?? refuse('UNKNOWN_ENTITY') };
}

/** A helper who isn't at a post, exploring or on sale. */
export function ownFree(player: Player, workerId: string) {
  const found = own(player, workerId);
  const { deployment } = player.get(GDPlayerAide);
  const isPosted = [...deployment.values()].some(({ deployWorker }) => deployWorker === workerId);
  const address = addressOf(found.worker);
  const explores = areasOf(player).some(({ exploreWorker }) => [...exploreWorker.values()].includes(address));
  if (isPosted || explores || found.link.auctionEndTime > 0) refuse('AIDE_BUSY');
  return found;
}

export function areasOf(player: Player): GDAideArea[] {
  return player.server.world.all(player.get(GDPlayerAide).area.values());
}

export function playerNamed({ server }: Player, id: string | number): Player {
  const found = server.players.find((player) => player.uid === id || player.get(GDPlayer).id === id);
  return found ?? refuse('PLAYER_NOT_EXISTS');
}
