import { make, on, type Player, refuse, serve } from '../../../server';
import { GDAcctAideWorker, GDAideDeployment, GDPlayerAide } from '../../generated/records';
import { EMAideSkillId } from './EMAideSkillId';
import { skillBonus } from './helperRules';
import { changePosts, hasHelpers, ownFree } from './workers';

/** So long a helper stays at his post at least. */
const POST_TIME = 30 * 60_000;

export default [
  on('fishEnergyMax', (player, add) => add(helpersAdd(player, EMAideSkillId.AddFishEnergyMaximum))),

  serve(GDPlayerAide, {
    /** Whoever has the place makes room. */
    DeployUp(player, { workerId, sys, idx }, _response, aide) {
      const { clock, config, world } = player.server;
      const area = config.getAideDeploymentConfigById(sys)?.areas[idx] ?? refuse('UNKNOWN_ENTITY');
      if (world.at(aide.area.get(area))?.percent !== 100) refuse('NOT_UNLOCKED');
      const { link } = ownFree(player, workerId);
      if (!link.isBind) refuse('AIDE_NOT_BOUND');
      refuseToLeave(player, aide.deployment.get(placeOf(sys, idx)));
      const post = make(GDAideDeployment, { sys, idx, deployWorker: workerId, deployCdEndAt: clock.now() + POST_TIME });
      changePosts(player, () => aide.deployment.set(placeOf(sys, idx), post));
    },

    DeployDown(player, { workerId, sys, idx }, _response, aide) {
      const post = aide.deployment.get(placeOf(sys, idx));
      if (post?.deployWorker !== workerId) refuse('UNKNOWN_ENTITY');
      refuseToLeave(player, post);
      changePosts(player, () => aide.deployment.delete(placeOf(sys, idx)));
    },
  }),
];

/** What this skill of the helpers at their posts adds; 0: nothing. */
export function helpersAdd(player: Player, skillId: EMAideSkillId): number {
  if (!hasHelpers(player)) return 0;
  const { config, world } = player.server;
  const deployments = player.get(GDPlayerAide).deployment.values();
  return skillBonus(config, { deployments, find: (id) => world.find(GDAcctAideWorker, id) }, skillId);
}

const placeOf = (sys: number, idx: number) => `${sys}-${idx}`;

function refuseToLeave(player: Player, post: GDAideDeployment | undefined) {
  if (post && post.deployCdEndAt > player.server.clock.now()) refuse('AIDE_TOO_EARLY');
}
