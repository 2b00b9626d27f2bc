import type { PlayerScope } from '../../app/PlayerScope';
import { remembered } from '../../app/remembered';
import type { GameApplication } from '../../game/GameApplication';
import type { GDHomeResource, GDPlayerHome } from '../../generated/records';
import type { Address } from '../../net/addresses';
import type { TesselEntity } from '../../net/tesselCodecUtils';

/** Seconds after the end of a pull by which he has heard what it has brought. */
const SETTLED = 2;
/** Seconds after which he can be seen to have called his workers back. He may leave the game right after it. */
const LEFT = 0.5;

/**
 * Tells the player which loads he hasn't got from others: their owners have pulled them back. Nothing else says so.
 * The game remembers where he pulls, so that he also hears of what has ended while he was away.
 */
export function tellLostPulls(game: GameApplication, scope: PlayerScope, home: GDPlayerHome) {
  const { homeManager, messagePromptManager, tesselManager } = game;
  /** Rows of HomeResource by the owners' ids: in each home he can pull at one load. */
  const pulls = remembered('homePulls', {} as Record<string, number>);
  /** By the same ids, what he pulls at, and those from whom he has won since he began there. */
  const fields = new Map<string, GDHomeResource>();
  const won = new Set<string>();

  /** What is his may arrive after its address. */
  const hasArrived = (addresses: ReadonlyMap<string, Address<TesselEntity>>) =>
    tesselManager.getEntities(addresses.values()).length === addresses.size;

  /** Forgets the pulls that have ended in some way, and gives them. */
  const takeEnded = (isMeant: (owner: string) => boolean) => {
    if (!hasArrived(home.groups) || !hasArrived(home.finishedResources)) return [];
    const present = new Set(homeManager.pullsAbroad.map(({ ownerPlayerId }) => ownerPlayerId));
    const all = Object.entries(pulls.value);
    const ended = all.filter(([owner]) => !present.has(owner) && isMeant(owner));
    if (ended.length) pulls.value = Object.fromEntries(all.filter((pull) => !ended.includes(pull)));
    return ended;
  };

  const hasLeft = (owner: string) => isLeft(game, fields.get(owner));

  const settle = () => {
    for (const [owner, templateId] of takeEnded(() => true)) {
      if (!won.has(owner) && !hasLeft(owner)) messagePromptManager.onHomeTakenBack({ templateId });
    }
  };

  const after = (seconds: number, work: () => void) => {
    const stop = scope.every(seconds, () => {
      stop();
      work();
    });
  };

  const settleSoon = () => {
    after(LEFT, () => takeEnded(hasLeft));
    after(SETTLED, settle);
  };

  scope.follow(
    () => tesselManager.getEntities(home.finishedResources.values()),
    (finished, before = []) => {
      for (const one of finished) if (!before.includes(one)) won.add(one.ownerPlayerId);
      settleSoon();
    },
  );
  scope.follow(
    () => tesselManager.getEntities(homeManager.pullsAbroad.map(({ resource }) => resource)),
    (present, before = []) => {
      for (const field of present) {
        if (before.includes(field)) continue;
        won.delete(field.ownerPlayerId);
        fields.set(field.ownerPlayerId, field);
        pulls.value = { ...pulls.value, [field.ownerPlayerId]: field.templateId };
      }
      settleSoon();
    },
  );
}

/** He has called his workers back, and the load still lies there. */
function isLeft({ timerManager }: GameApplication, field: GDHomeResource | undefined) {
  return !!field && !field.enemyGroup && (field.finishAt === 0 || !timerManager.hasCome(field.finishAt));
}
