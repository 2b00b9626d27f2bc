import { ClientUtil } from '../../app/ClientUtil';
import type { GameApplication } from '../../game/GameApplication';
import type { GDPlayerAide } from '../../generated/records';
import { signLogin } from '../../platform/signLogin';

// What the cards ask for that friends have sent.

type Login = Awaited<ReturnType<typeof signLogin>>;

export async function workFor(game: GameApplication, employerId: string, employerUid: number) {
  const isDone = await answer(game, employerUid, (aide, login) => aide.requestActivateShare(employerId, ...login));
  if (isDone) game.guiTipsManager.showTips('HelperManager_employed');
}

/** With what his helpers have come upon. */
export async function helpFriend(game: GameApplication, friendId: string, friendUid: number) {
  const { helperManager } = game;
  const { cur, max } = helperManager.getEventZhuLiTimes();
  if (cur >= max) return helperManager.showUIConfirm_Event_noTimes(max, max);
  const isDone = await answer(
    game,
    friendUid,
    (aide, login) => aide.requestExploreEventHelp(...login, friendId),
    (code) => {
      if (code === 'AIDE_EVENT_HELP_FAIL_NEED_CNT') helperManager.showUIConfirm_Event_ZhuLiIsMax();
      if (code === 'AIDE_EVENT_HELP_FAIL_DAILY_CNT') helperManager.showUIConfirm_Event_noTimes(cur, max);
    },
  );
  if (isDone) helperManager.showUIConfirm_Event_zhuliSucc(helperManager.getEventZhuLiTimes().cur, max);
}

export async function takeGift(game: GameApplication, senderId: string, senderUid: number, giftId: string) {
  const { helperManager } = game;
  const before = new Set(helperManager.getHelperXinWuRecvLogList());
  const isDone = await answer(
    game,
    senderUid,
    (aide, login) => aide.requestRecvGift(...login, senderId, giftId),
    (code) => {
      const isTaken = code === 'AIDE_GIFT_NOT_EXISTS' || code === 'AIDE_GIFT_ALREADY_GOT';
      if (isTaken) helperManager.showUIConfirm2_NoCanGetItem();
      if (code === 'AIDE_GIFT_EXPIRED') helperManager.showUIConfirm3_ItemIsGuoQi();
    },
  );
  // The card may say anything; what he has got stands in his log.
  const gift = isDone && helperManager.getHelperXinWuRecvLogList().find((one) => !before.has(one));
  if (gift) helperManager.showUIConfirm1_GetItemSucc(gift.itemId, gift.itemNum, gift.targetName, null);
}

/**
 * Asks the server, which wants a login for it. False: it was refused, and the player knows why, or the host didn't log
 * him in, or he has left.
 */
async function answer(
  game: GameApplication,
  friendUid: number,
  request: (aide: GDPlayerAide, login: Login) => Promise<unknown>,
  onRefusal?: (code?: string) => void,
): Promise<boolean> {
  const { player } = game.rootModel;
  const isHere = () => player === game.rootModel.player;
  const loginData = await game.platform.login().catch(() => null);
  if (loginData === null) return false;
  const login = await signLogin(game, loginData, friendUid);
  const aide = game.helperManager.getInfo();
  if (!aide || !isHere()) return false;
  let isDone = false;
  await ClientUtil.sendMessage(
    async () => {
      await request(aide, login);
      isDone = true;
    },
    (code) => isHere() && onRefusal?.(code),
  );
  return isDone && isHere();
}
