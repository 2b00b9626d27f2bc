import type { Player } from '../../../../server';
import { Refusal } from '../../../../server/rules';
import {
  GDGuildBattlePlayer,
  EMGuildBattlePlayerStatusType as Status,
  EMGuildBattleSlotType as Type,
} from '../../../generated/records';
import type { Battlefield } from './Battlefield';
import { isBuilding } from './groundRules';

/** Between two actions of a guild, in ms. */
const PACE = 4000;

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

/** One action, whichever is possible. A guild asks its player once for a stronghold, whatever he answers. */
function act(field: Battlefield, player: Player, asked: Set<string>) {
  const { random } = field.server;
  const party = field.partyOf(player);
  const guildId = party.info.id;
  const me = player.get(GDGuildBattlePlayer);
  const seen = [...field.slots.values()].filter(({ slotId }) => field.isOpen(party, slotId));
  const fog = seen.flatMap(({ slotId }) => field.rowOf(slotId).sideSlots).filter((id) => !field.isOpen(party, id));
  const own = seen.filter((slot) => slot.ownerGuildId === guildId);
  const free = seen.filter((slot) => !slot.playerInfo);
  const ways = [
    [
      'GuildBattleRescueBuilding',
      own.filter((slot) => slot.playerInfo && slot.guildId !== guildId && isBuilding(slot.slotType)),
    ],
    ['GuildBattleRepair', own.filter((slot) => slot.isBroken && !slot.playerInfo)],
    [
      'GuildBattleAttackPoint',
      seen.filter((slot) => slot.slotType === Type.Stronghold && slot.ownerGuildId !== guildId),
    ],
    [
      'GuildBattleAttackBuilding',
      free.filter((slot) => slot.ownerGuildId && slot.ownerGuildId !== guildId && isBuilding(slot.slotType)),
    ],
    [
      'GuildBattleSendTakePoint',
      own.filter((slot) => {
        const holder = slot.slotType === Type.Stronghold && field.workerAt(slot);
        return holder && !!holder.account && !asked.has(`${slot.slotId} ${holder.id}`);
      }),
    ],
    ['GuildBattleCollect', free.filter((slot) => slot.curStore > 0)],
  ] as const;
  const choices = ways.filter(([, slots]) => slots.length > 0);
  try {
    if (fog.length > 0 && (choices.length === 0 || random.chance(0.5))) {
      player.request(me, 'GuildBattleExplore', { index: random.pick(fog), guildId });
      return;
    }
    if (choices.length === 0) return;
    const [method, slots] = random.pick(choices);
    const slot = random.pick(slots);
    if (method === 'GuildBattleSendTakePoint') asked.add(`${slot.slotId} ${field.workerAt(slot)!.id}`);
    player.request(me, method, { index: slot.slotId, guildId });
  } catch (error) {
    // Somebody was faster, or he is tired.
    if (!(error instanceof Refusal)) throw error;
  }
}
