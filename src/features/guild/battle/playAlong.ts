import type { Player } from '../../../../server';
import { GDGuildBattlePlayer, EMGuildBattlePlayerStatusType as Status } from '../../../generated/records';
import type { Battlefield } from './Battlefield';
import { groundState } from './groundRules';
import { type Deed, GROUNDS } from './grounds';

/** Between two actions of a guild, in ms. */
const PACE = 4000;

/** What the others do, of all that players can, and how they ask for it. */
const REQUESTS = {
  doExplore: 'GuildBattleExplore',
  doCollection: 'GuildBattleCollect',
  doAtkPointMonster: 'GuildBattleAttackPoint',
  doAtkPointPlayer: 'GuildBattleAttackPoint',
  doTakePoint: 'GuildBattleSendTakePoint',
  doAtkEnemy: 'GuildBattleRescueBuilding',
  doRepairBuilding: 'GuildBattleRepair',
  doDestroyBuilding: 'GuildBattleAttackBuilding',
} as const satisfies Partial<Record<Deed, string>>;
type ChosenDeed = keyof typeof REQUESTS;

/** The others act as players would, every few seconds until the battle ends. */
export function playAlong(field: Battlefield) {
  const { clock, random } = field.server;
  const asked = new Set<string>();
  for (const party of field.parties) {
    const go = () => {
      if (field.ground.isFinish) return;
      const idle = [...party.players.values()].filter(
        (player) => !player.account && field.memberOf(player).status === Status.Idle && !field.isWaiting(player),
      );
      if (idle.length > 0) act(field, random.pick(idle), asked);
      clock.after(PACE, go);
    };
    clock.after(random.int(1000, PACE), go);
  }
}

/** Does one of the things that are possible there. A guild asks its player once for a stronghold, whatever he answers. */
function act(field: Battlefield, player: Player, asked: Set<string>) {
  const { random } = field.server;
  const guildId = field.partyOf(player).info.id;
  const choices = new Map<ChosenDeed, number[]>();
  for (const slotId of field.slots.keys()) {
    const deed = GROUNDS[groundState(field, slotId, { id: player.id, guildId })].action?.deed;
    if (!isChosen(deed) || (deed === 'doTakePoint' && !isToBeAsked(field, slotId, asked))) continue;
    choices.set(deed, [...(choices.get(deed) ?? []), slotId]);
  }
  const others = [...choices.keys()].filter((deed) => deed !== 'doExplore');
  const explores = choices.has('doExplore') && (others.length === 0 || random.chance(0.5));
  if (!explores && others.length === 0) return;
  const deed = explores ? 'doExplore' : random.pick(others);
  const index = random.pick(choices.get(deed)!);
  if (deed === 'doTakePoint') asked.add(holding(field, index));
  // Somebody may be faster, or he is tired.
  player.attempt(player.get(GDGuildBattlePlayer), REQUESTS[deed], { index, guildId });
}

const isChosen = (deed?: Deed): deed is ChosenDeed => deed !== undefined && deed in REQUESTS;

/** A stronghold, and who holds it. */
const holding = (field: Battlefield, slotId: number) => `${slotId} ${field.getGroundPlayerInfo(slotId)?.id}`;

const isToBeAsked = (field: Battlefield, slotId: number, asked: Set<string>) =>
  !!field.getGroundPlayerInfo(slotId)?.account && !asked.has(holding(field, slotId));
