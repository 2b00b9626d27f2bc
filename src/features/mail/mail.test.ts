import { expect, test, vi } from 'vitest';
import { Clock } from '../../../server/Clock';
import { make } from '../../../server/rules';
import { type Game, play } from '../../../tests/play';
import { LanguageType } from '../../app/LanguageType';
import { GDMail, GDMailAttachment, GDMailBox } from '../../generated/records';
import { EMValueItemId as Value } from '../../items/enums';
import { firstLetters, fleetingLetter, type Letter } from './letters';
import { sendMail } from './mail.server';
import { UIMailbox } from './UIMailbox';
import { UIMailboxSecond } from './UIMailboxSecond';

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

const greeting: Letter = { title: '问候', content: '你好' };
const gift: Letter = { title: ['礼物', 'A gift'], content: '拿着', attachments: [[Value.Diamond, 20]], days: 7 };
const chest: Letter = {
  title: '宝箱',
  content: '打开看看',
  attachments: [
    [Value.Diamond, 5],
    [Value.Gold, 70],
  ],
};

/** The open box of a player who has only these letters, the newest first. */
async function openBox(letters: Letter[]) {
  const game = await play({ mails: 0, items: { diamond: 0, gold: 0 } });
  const mails = deliver(game, ...letters);
  await game.open(UIMailbox);
  return { game, mails };
}

/** Each a minute after the next one. */
function deliver({ server }: Game, ...letters: Letter[]) {
  return server.change(() =>
    letters.map((letter, index) => {
      const mail = sendMail(server.players[0], letter);
      mail.createdAt -= index * MINUTE;
      return mail;
    }),
  );
}

/** The letters in sight: title, look, and whether there is a dot. */
const letters = (game: Game) =>
  game.rows('UIItemsEx').map((row) => {
    const look = row.isVisible('obj_common') ? 'common' : 'getsuc';
    return [row.text(`${look}_lab_title`), look === 'common' ? 'sealed' : 'opened', row.isVisible('obj_red')];
  });
const diamonds = ({ app }: Game) => app.rootModel.getItemCount(Value.Diamond);

test('a letter arrives while he plays: dot, menu, letter, gift; then it lies opened, and the dot is gone', async () => {
  const game = await play({ mails: 0, items: { diamond: 0 } });
  expect(game.isVisible('redMail')).toBe(false);
  deliver(game, gift);
  await game.pass(0);
  expect(game.isVisible('redMail')).toBe(true);

  await game.tap('btnMenu');
  await game.pass(1000);
  await game.tap('btn_mail');
  expect(letters(game)).toEqual([['礼物', 'sealed', true]]);
  await game.tap('礼物');
  expect(game.text('reward_lab_content')).toBe('拿着');
  await game.tap('btn_getReward');
  expect([game.panels.at(-1), diamonds(game)]).toEqual(['UIShowGetItems', 20]);
  await game.tap('btnClosed');
  await game.tap('btn_confrim');
  expect(letters(game)).toEqual([['礼物', 'opened', false]]);
  await game.tap('btn_closed');
  expect([game.panels, game.isVisible('redMail')]).toEqual([['UIMain'], false]);
});

test('all gifts come in one list; what is done is deleted after a question, an unread letter stays', async () => {
  const { game } = await openBox([gift, chest, greeting]);
  await game.tap('btn_getAllReward');
  expect([game.panels.at(-1), diamonds(game)]).toEqual(['UIShowGetItems', 25]);
  await game.tap('btnClosed');
  expect(letters(game)).toEqual([
    ['礼物', 'opened', false],
    ['宝箱', 'opened', false],
    ['问候', 'sealed', true],
  ]);
  await game.tap('btn_getAllReward');
  expect([game.tips, game.panels.at(-1)]).toEqual([[], 'UIMailbox']);

  await game.tap('btn_delAll');
  await game.tap('btnConfirm');
  expect(game.tips).toEqual(['删除成功']);
  expect(letters(game)).toEqual([['问候', 'sealed', true]]);
});

test('a letter that expires as its gift is taken is refused, closes and leaves the box', async () => {
  const { game, mails } = await openBox([gift, greeting]);
  await game.tap('礼物');
  const letter = game.panel(UIMailboxSecond).data;
  // The client doesn't know it yet.
  const { players, world } = game.server;
  players[0].get(GDMailBox).mails.delete(mails[0].id);
  world.remove(mails[0]);
  await game.tap('btn_getReward');
  game.expectError('UNKNOWN_ENTITY');
  expect([game.tips, game.panels, diamonds(game)]).toEqual([['目标已经不在了'], ['UIMain', 'UIMailbox'], 0]);
  expect(letters(game)).toEqual([['问候', 'sealed', true]]);
  // As when its layout takes too long to load.
  await game.open(UIMailboxSecond, letter);
  expect(game.panels.at(-1)).toBe('UIMailbox');
});

test('when the answer is lost, the gifts are there after the reconnection, once', async () => {
  const { game } = await openBox([gift, chest]);
  game.server.trouble('ReceiveAll', 'lost');
  await game.tap('btn_getAllReward');
  await game.until(() => game.app.rootModel.isInGame && diamonds(game) > 0);
  game.takeComplaints();
  expect(letters(game).map(([, look]) => look)).toEqual(['opened', 'opened']);
  await game.tap('btn_getAllReward');
  expect(diamonds(game)).toBe(25);
});

test('each letter can be read once and thrown away when it is done', async () => {
  const { game } = await openBox([greeting, gift]);
  const requests = vi.spyOn(game.app.tesselManager, 'request');
  await game.tap('问候');
  expect([game.text('noReward_lab_content'), game.isVisible('btn_getReward')]).toEqual(['你好', false]);
  await game.tap('btn_confrim');
  await game.tap('问候');
  expect(requests.mock.calls.filter(([route]) => route.endsWith('.Read'))).toHaveLength(1);
  await game.tap('btn_delete');
  expect([game.panels.at(-1), letters(game).length]).toEqual(['UIMailbox', 1]);
  await game.tap('礼物');
  expect(game.isVisible('btn_delete')).toBe(false);
});

test('a letter opens again while the server is slow to learn that it was read', async () => {
  const { game } = await openBox([greeting]);
  game.server.trouble('Read', { late: 5000 });
  for (const _ of [1, 2]) {
    await game.tap('问候');
    expect(game.panels.at(-1)).toBe('UIMailboxSecond');
    await game.tap('btn_confrim');
    await game.pass(500);
  }
});

test('a letter shows its first three gifts by their ids, and that there are more', async () => {
  const four = [Value.Ticket, Value.Box, Value.Gold, Value.Diamond].map((id, index) => [id, index + 1] as const);
  const { game } = await openBox([
    { ...gift, attachments: four },
    { ...gift, attachments: four.slice(1) },
  ]);
  const shown = game.rows('UIItemsEx').map((row) => [...row.texts('labNum'), row.isVisible('common_reward_point')]);
  expect(shown).toEqual([
    ['x3', 'x1', 'x2', true],
    ['x3', 'x4', 'x2', false],
  ]);
});

test('of two hundred letters only those in sight exist, and a new one comes on top', async () => {
  const game = await play({ mails: 200 });
  await game.pass(1000);
  const panel = await game.open(UIMailbox);
  expect(panel.UIItemsEx.items.length).toBeLessThan(12);
  deliver(game, gift);
  await game.pass(0);
  expect(letters(game)[0][0]).toBe('礼物');
});

test('a new letter on top doesn’t move those that the player looks at further down', async () => {
  const game = await play({ mails: 200 });
  const { UIItemsEx: list } = await game.open(UIMailbox);
  list.scrollTo(50, 0.1);
  await game.pass(1000);
  const letter = list.getItemData(52);
  const before = list.getItemByListId(52)!.toWorld().y;
  game.server.change(() => sendMail(game.server.players[0], { title: '新的', content: '你好' }));
  await game.pass(500);
  expect(list.getItemData(53)).toBe(letter);
  expect(list.getItemByListId(53)!.toWorld().y).toBeCloseTo(before, 0);
});

test('letters come to the open box while he looks, and leave it when they expire', async () => {
  const game = await play();
  await game.open(UIMailbox);
  expect(letters(game)).toHaveLength(3);
  await game.pass(21_000, 100);
  deliver(game, fleetingLetter);
  await game.pass(0);
  expect(letters(game).map(([title]) => title)).toContain('会融化的信');
  await game.pass(2 * MINUTE, 200);
  expect(letters(game).map(([title]) => title)).toEqual([
    '来自远方的明信片',
    '村长的问候',
    '铁匠铺的见面礼',
    '冒险者公会的行囊',
  ]);
});

test('texts follow the language where the letter has it', async () => {
  const { game } = await openBox([gift, greeting]);
  game.app.languageManager.isUsed = true;
  await game.app.languageManager.changeLanguage(LanguageType.english);
  await game.pass(0);
  expect(letters(game).map(([title]) => title)).toEqual(['A gift', '问候']);
});

test('how long a letter stays', async () => {
  const { app } = await play();
  const now = app.timerManager.timestamps.second;
  const read = (left: number) => app.mailManager.showSendTimeStrOrGetSuccStr(make(GDMail, { expireAt: now + left }));
  expect([-1000, 20_000, 5 * MINUTE + 500, 45 * DAY, 200 * DAY, 400 * DAY].map(read)).toEqual([
    '刚刚',
    '刚刚',
    '5分钟后过期',
    '1个月后过期',
    '半年后过期',
    '一年后过期',
  ]);
  const attachments = new Map([[0, make(GDMailAttachment)]]);
  const taken = make(GDMail, { attachments, attachmentGot: true, expireAt: now + DAY });
  expect(app.mailManager.showSendTimeStrOrGetSuccStr(taken)).toBe('已领取');
});

test('the first letters keep their order on a machine that takes its time', async () => {
  const now = Clock.prototype.now;
  let passed = 0;
  const slow = vi.spyOn(Clock.prototype, 'now').mockImplementation(function (this: Clock) {
    passed += 2;
    return now.call(this) + passed;
  });
  const game = await play({});
  slow.mockRestore();
  await game.open(UIMailbox);
  expect(letters(game).map(([title]) => title)).toEqual(firstLetters.map(({ title }) => title[0]));
});
