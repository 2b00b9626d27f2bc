import type { Row } from '../../app/data';
import type { GDAcctAideWorker, GDAideDeployment, GDAideGift } from '../../generated/records';
import type { StaticConfig } from '../../net/StaticConfig';

// What client and server calculate alike.

type Skill = Row<'AideSkill'>;

/** A fair price on the market, in keepsakes: what sellers are offered to ask, and what those pay whom nobody plays. */
export const worthOf = ({ level, skill }: Pick<GDAcctAideWorker, 'level' | 'skill'>) =>
  40 + 12 * level + 30 * skill.size;

/** Until when somebody may open the card of a gift, in epoch ms. */
export const giftEndsAt = (config: StaticConfig, { time }: Pick<GDAideGift, 'time'>) =>
  time + 1000 * config.AideBaseConfig.aideGiftExpireTime;

// ---- Skills. Each works at one post only, its `scope`.

/** In the order in which he has learnt them. */
export function skillsOf(config: StaticConfig, { skill }: Pick<GDAcctAideWorker, 'skill'>): Skill[] {
  return [...skill.keys()].flatMap((id) => config.getAideSkillConfigById(id) ?? []);
}

/** Who stands where, and a way to find him; null while he hasn't arrived. */
export interface Posts {
  deployments: Iterable<Pick<GDAideDeployment, 'sys' | 'deployWorker'>>;
  find(accountId: string): Pick<GDAcctAideWorker, 'skill'> | null | undefined;
}

/** What works at a post now: each skill once, however many have it. */
export function skillsAtWork(config: StaticConfig, { deployments, find }: Posts, postId: number): Skill[] {
  const there = [...deployments].filter(({ sys }) => sys === postId);
  const skills = there.flatMap(({ deployWorker }) => {
    const helper = find(deployWorker);
    return helper ? skillsOf(config, helper).filter(({ scope }) => scope === postId) : [];
  });
  return [...new Set(skills)].sort((a, b) => a.id - b.id);
}

/** What this skill adds to the feature that its post serves; 0: nobody there has it. */
export function skillBonus(config: StaticConfig, posts: Posts, skillId: number): number {
  const skill = config.getAideSkillConfigById(skillId);
  return skill && skillsAtWork(config, posts, skill.scope).includes(skill) ? skill.effectCoe1 : 0;
}
