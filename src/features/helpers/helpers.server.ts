import { addressOf, on, onLogin, onNewDay, onNewPlayer, type Player, refuse, serve, veteran } from '../../../server';
import { GDAcctAideWorker, GDAideArea, GDPlayer, GDPlayerAide } from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { give, pay } from '../../items/items.server';
import { others } from '../../net/player.server';
import { gearId, VISIBLE_SLOTS } from '../equipment/gear';
import { EMAideSkillId as Skill } from './EMAideSkillId';
import { accountOf, begin, hasHelpers, hasRoom, hire, own, ownFree, playerNamed, release, setLevel } from './workers';

interface Friend {
  level?: number;
  /** Rows of AideSkill. */
  skills?: number[];
  isUnbound?: boolean;
}

declare global {
  interface PlayerStart {
    /** What he has besides two helpers whom nobody plays. When given, no friend joins him by himself. */
    helpers?: {
      /** Friends who work for him. */
      friends?: Friend[];
      /** How far his helpers have explored areas, in percent, by rows of AideExplore. */
      areas?: Record<number, number>;
      /** His own level as a helper. */
      level?: number;
      /** He works for somebody. */
      isEmployed?: boolean;
    };
  }
}

const NPCS = [
  { names: ['阿福', 'Alf'], gear: 3, skills: [Skill.AddFishEnergyMaximum, Skill.AddTradeInitCangKu] },
  { names: ['小铃', 'Bell'], gear: 5, skills: [Skill.AddMountLiangCaoXiaoLv] },
];
/** Until a friend accepts an invitation. */
const JOIN_TIME = 30_000;
/** A day's wage in keepsakes, and more with each level. */
const WAGE = 10;

/** Friends who are on their way. */
class Friends {
  coming: Friend[] = [{}];
  isInvited = true;
}

export default [
  onNewPlayer((player, { helpers }) => {
    const aide = player.get(GDPlayerAide);
    player.get(GDPlayer).aide = addressOf(aide);
    aide.me = addressOf(player.get(GDAcctAideWorker));
    if (!player.account) return;
    aide.aideCoin = 100;
    for (const [id, percent] of Object.entries(helpers?.areas ?? {})) {
      aide.area.set(Number(id), addressOf(player.server.world.create(GDAideArea, { percent })));
    }
    if (helpers) Object.assign(player.get(Friends), { coming: [...(helpers.friends ?? [])], isInvited: false });
  }),

  veteran({
    helpers: {
      friends: [
        { level: 12, skills: [Skill.AddFishOrderAward, Skill.FightItemLimitCount] },
        { level: 8, skills: [Skill.AddMountGrid, Skill.skill_605, Skill.AddTradeInitBi] },
        { level: 5, isUnbound: true },
        { level: 3 },
      ],
      areas: { 1: 100, 2: 100, 3: 50 },
      level: 6,
    },
    items: { aideCoin: 2000 },
  }),

  on('begun', (player, { helpers }) => {
    const me = accountOf(player);
    if (helpers?.level) setLevel(player, me, helpers.level);
    if (!player.account) return;
    if (helpers?.isEmployed) work(player, others(player, 1)[0]);
    const { language, world } = player.server;
    for (const [index, { names, gear, skills }] of NPCS.entries()) {
      const accNickName = names[language.startsWith('zh') ? 0 : 1];
      const worker = world.create(GDAcctAideWorker, { accNickName, isNpc: true });
      worker.accountId = worker.id;
      worker.avatar = new Map(VISIBLE_SLOTS.map((slot) => [slot, gearId(slot, gear)]));
      begin(player, worker, index + 1, skills);
      hire(player, worker);
    }
  }),
  on('wear', accountOf),

  onLogin((player) => {
    accountOf(player);
    const friends = player.get(Friends);
    if (!friends.isInvited) welcome(player);
    else if (hasHelpers(player)) player.server.clock.after(JOIN_TIME, () => welcome(player));
  }),

  onNewDay((player) => {
    const { clock } = player.server;
    const me = player.get(GDAcctAideWorker);
    Object.assign(player.get(GDPlayerAide), {
      dailyExpireAt: clock.nextDay(),
      dailyGiftSendCnt: 0,
      dailyEventHelpCnt: 0,
    });
    // Whoever works for somebody learns something each day.
    if (!me.playerIdMaster) return;
    if (player.server.config.getAideLevelConfigById(me.level + 1)) setLevel(player, me, me.level + 1);
    earn(player);
  }),

  serve(GDPlayerAide, {
    // ---- The player's helpers

    Bind(player, { workerId }) {
      const { link } = own(player, workerId);
      if (link.auctionEndTime > 0) refuse('AIDE_BUSY');
      link.isBind = true;
    },

    Unbind(player, { workerId }) {
      const { worker, link } = ownFree(player, workerId);
      if (worker.isNpc || !link.isBind) refuse('NOT_READY');
      pay(player, [[EMValueItemId.AideCoin, player.server.config.AideBaseConfig.aideUnbindCost]]);
      link.isBind = false;
    },

    UpLevel(player, { workerId }) {
      const { worker, link } = own(player, workerId);
      const { cost } = player.server.config.getAideLevelConfigById(worker.level)!;
      if (link.auctionEndTime > 0) refuse('AIDE_BUSY');
      if (cost <= 0) refuse('AIDE_MAX_LEVEL');
      pay(player, [[EMValueItemId.AideCoin, cost]]);
      setLevel(player, worker, worker.level + 1);
    },

    Fire(player, { workerId }) {
      const me = player.get(GDAcctAideWorker);
      if (workerId === me.id) {
        if (!me.playerIdMaster) refuse('NOT_READY');
        release(player, me);
        return;
      }
      const { worker } = ownFree(player, workerId);
      if (worker.isNpc) refuse('NOT_READY');
      release(player, worker);
    },

    // ---- The player as a helper

    ActivateCode(player, { code }) {
      work(player, playerNamed(player, code));
    },
    ActivateShare(player, { targetId }) {
      work(player, playerNamed(player, targetId));
    },

    Salary(player) {
      const me = player.get(GDAcctAideWorker);
      if (me.salaryToday < 1) refuse('NOT_READY');
      give(player, [[EMValueItemId.AideCoin, me.salaryToday]]);
      me.salaryToday = 0;
    },

    Reset(player) {
      const me = player.get(GDAcctAideWorker);
      if (me.level <= 1) refuse('NOT_READY');
      pay(player, [[EMValueItemId.Diamond, player.server.config.AideBaseConfig.aideResetCost]]);
      setLevel(player, me, 1);
    },
  }),
];

/** Those on their way to him arrive, as far as he has room. */
function welcome(player: Player) {
  const friends = player.get(Friends);
  const { aideOwnedMax } = player.server.config.AideBaseConfig;
  for (const { level = 1, skills, isUnbound } of friends.coming.splice(0)) {
    const free = others(player, 2 * aideOwnedMax).find((other) => !accountOf(other).playerIdMaster);
    if (!free || !hasRoom(player)) return;
    const worker = accountOf(free);
    begin(player, worker, free.uid, skills, level);
    hire(player, worker, !isUnbound);
  }
}

/** He takes an employer, and has his first wage at once. */
function work(player: Player, employer: Player) {
  const me = accountOf(player);
  if (employer === player) refuse('AIDE_SELF');
  if (me.playerIdMaster) refuse('AIDE_HAS_EMPLOYER');
  if (!hasRoom(employer)) refuse('AIDE_EMPLOYER_FULL');
  hire(employer, me);
  earn(player);
}

/** Once a day, also if he changes employers. */
function earn(player: Player) {
  const { clock } = player.server;
  const me = player.get(GDAcctAideWorker);
  me.salaryDaily = WAGE + 2 * me.level;
  if (me.salaryTodayExpireAt > clock.now()) return;
  me.salaryTodayExpireAt = clock.nextDay();
  me.salaryToday += me.salaryDaily;
}
