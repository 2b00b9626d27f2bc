import { expect, onTestFinished, test, vi } from 'vitest';
import { addressOf } from '../../../server';
import { mount } from '../../../tests/mount';
import { play } from '../../../tests/play';
import { delay } from '../../app/time';
import { type Node, registerComponents, Sprite, SpriteFrame, TypedEmitter } from '../../engine';
import { nodeHost } from '../../engine/nodeHost';
import {
  EMEquipSlot,
  GDBattleTarget,
  GDFinalProperties,
  GDGuildBaseInfo,
  GDPlayer,
  GDPlayerEquips,
  GDUserInfo,
} from '../../generated/records';
import { EMPropertyType } from '../../items/enums';
import type { UIMain } from '../../mainscreen/UIMain';
import { gainExperience, others } from '../../net/player.server';
import { UISetting } from '../settings/UISetting';
import { FramedAvatar, ProtectionTime } from './pieces';
import { UIPlayerIcon } from './UIPlayerIcon';
import { UIPlayerIconEx } from './UIPlayerIconEx';
import { UIPlayerIconWitchKuang } from './UIPlayerIconWitchKuang';
import { UIPlayerInfo } from './UIPlayerInfo';
import { EmUIPlayerInfoShowBtnProType, EmUIPlayerInfoShowScoreType, UIPlayerInfoData } from './UIPlayerInfoData';
import { UIPlayerOtherPros } from './UIPlayerOtherPros';
import { UIPlayerProtectEndAt } from './UIPlayerProtectEndAt';

// No layout uses them yet.
registerComponents({ UIPlayerIconEx, UIPlayerIconWitchKuang, UIPlayerProtectEndAt });

const pictureOf = (node: Node | null) => node?.getComponent(Sprite)?.frame?.name;

/** A game with somebody else in it whom one can look at. */
async function meet() {
  const game = await play();
  const { server } = game;
  const other = others(server.players[0], 1)[0];
  server.change(() => {
    other.get(GDUserInfo).name = '风起长林的人呀';
    other.get(GDUserInfo).avatar = 'avatar_7';
  });
  const look = async () => {
    await (game.app.guiManager.uimain as UIMain).testLookPlayer(other.get(GDPlayer).id);
    await game.pass(300);
    return game.panel(UIPlayerInfo);
  };
  return { game, server, other, look };
}

test('a look at a player shows who he is, what he wears and how strong he is', async () => {
  const { game, server, other, look } = await meet();
  server.change(() => {
    const guild = server.world.create(GDGuildBaseInfo, { name: '狮心' });
    other.get(GDUserInfo).guildInfo = addressOf(guild);
    other.get(GDPlayerEquips).appearances.delete(EMEquipSlot.Helmet);
  });
  const panel = await look();
  expect(['labPlayerName', 'labPlayerScore', 'labGuildName'].map((name) => game.text(name))).toEqual([
    '风起长林的人..',
    '0',
    '狮心',
  ]);
  expect([game.isVisible('job'), game.isVisible('btnHelperJieChuGuanXi'), panel.anchor.height]).toEqual([
    false,
    false,
    770,
  ]);
  const helmet = game.app.playerManager.getEquipByBattleDataCharacterEMEquipSlot(EMEquipSlot.Helmet, panel.showData);
  expect(pictureOf(panel.PlayerIcon.head.node)).toBe(`${helmet!.icon}_head`);
  const hp = other.get(GDFinalProperties).properties.get(EMPropertyType.Hp);
  expect(game.texts('labValue')).toContain(String(hp));

  await game.tap('btnOtherPros');
  expect(game.panels.at(-1)).toBe('UIPlayerOtherPros');
  expect(game.rows('UIItemsEx')[0].text('labProValue')).toBe(String(hp));
});

test('the list of the player’s own attributes grows with him', async () => {
  const game = await play();
  await game.open(UIPlayerOtherPros);
  const hp = () => Number(game.rows('UIItemsEx')[0].text('labProValue'));
  const before = hp();
  game.server.change(() => gainExperience(game.server.players[0], 10_000));
  await game.pass(200);
  expect(hp()).toBeGreaterThan(before);
});

test.each([
  [100, '团长'],
  [50, '副团长'],
  [0, undefined],
])('the post %i in a guild has the mark %s', async (post, mark) => {
  const { game, server, other, look } = await meet();
  server.change(() => {
    const userInfo = other.get(GDUserInfo);
    userInfo.guildInfo = addressOf(server.world.create(GDGuildBaseInfo, { name: '狮心' }));
    userInfo.guildMember = 'member';
  });
  const { tesselManager } = game.app;
  const find = tesselManager.getEntity.bind(tesselManager);
  vi.spyOn(tesselManager, 'getEntity').mockImplementation(((address: string) =>
    address === 'member' ? { post } : find(address)) as never);
  await look();
  expect(['团长', '副团长'].filter((text) => game.isVisible(text))).toEqual(mark ? [mark] : []);
});

test('the main screen shows the own strength, and all of it on a tap', async () => {
  const game = await play({ level: 9 });
  const { properties } = game.server.players[0].get(GDFinalProperties);
  const hp = String(properties.get(EMPropertyType.Hp));
  expect(game.texts('labValue')).toContain(hp);
  await game.tap('btn_point');
  expect(game.rows('UIItemsEx')[0].text('labProValue')).toBe(hp);
  await game.tap('btnClosed');
  game.server.change(() => properties.set(EMPropertyType.Hp, 98765));
  await game.pass(0);
  expect(game.texts('labValue')).toContain('98765');
});

test.each([
  ['ArenaScore', 'BtnProDetail', '1200', 'btnOtherPros'],
  ['PeakArenaScore', 'BtnProDuiBi', '77', 'btnOtherProsDuiBi'],
  ['none', 'BtnProDetail', '0', 'btnOtherPros'],
] as const)('an opener chooses the score (%s) and the attribute button (%s)', async (score, button, text, shown) => {
  const { game, look } = await meet();
  const { showData } = await look();
  Object.assign(showData, { score: 1200, crossScore: 77 });
  const types = [EmUIPlayerInfoShowBtnProType[button], EmUIPlayerInfoShowScoreType[score]] as const;
  await game.open(UIPlayerInfo, new UIPlayerInfoData(showData, ...types));
  const buttons = ['btnOtherPros', 'btnOtherProsDuiBi'].filter((name) => game.isVisible(name));
  expect([game.text('labPlayerScore'), buttons]).toEqual([text, [shown]]);
});

test('nobody is compared with himself, and without a player there is nothing to see', async () => {
  const { game } = await meet();
  const { id } = game.app.rootModel.player!;
  const { info } = await game.app.rootModel.player!.requestGetPlayerDetailsByUid(game.app.rootModel.player!.uid);
  const me = game.app.tesselManager.getEntity(info)!;
  expect(me.id).toBe(id);
  await game.open(UIPlayerInfo, new UIPlayerInfoData(me, EmUIPlayerInfoShowBtnProType.BtnProDuiBi));
  expect([game.isVisible('btnOtherPros'), game.isVisible('btnOtherProsDuiBi')]).toEqual([true, false]);
  await game.tap('btnClosed');
  await game.app.functionManager.openEntry('UIPlayerInfo', null);
  expect(game.panels).toEqual(['UIMain']);
});

test('bonuses of a guild battle count each time once, and the panel ends with the battle', async () => {
  const { game, look } = await meet();
  const gbMapManager = new TypedEmitter();
  Object.assign(game.app, { gbMapManager });
  const { showData } = await look();
  await game.tap('btnClosed');
  const { properties } = game.app.tesselManager.getEntity(showData.finalProperties)!;
  const attack = properties.get(EMPropertyType.Atk)!;
  const effects = new Map([
    [EMPropertyType.Atk, 1000],
    [EMPropertyType.Crit, 0.25],
  ]);
  for (let time = 0; time < 2; time++) {
    await game.open(UIPlayerInfo, UIPlayerInfoData.fromGuild(showData, { effects }));
    expect(game.texts('labValue')).toEqual(expect.arrayContaining([String(attack + 1000), '25%']));
    await game.tap('btnOtherPros');
    expect(game.texts('labProValue')).toContain(String(attack + 1000));
    await game.tap('btnClosed');
    gbMapManager.emit('endBattle');
    expect(game.panels).toEqual(['UIMain']);
  }
  expect(properties.get(EMPropertyType.Atk)).toBe(attack);
});

test('the employment can be ended from the employer’s panel, and only from there', async () => {
  const { game, look } = await meet();
  const helperManager = { helperManagerOpenUIPlayerInfo: true };
  Object.assign(game.app, { helperManager });
  for (const [isShown, height] of [
    [true, 864],
    [false, 770],
  ]) {
    const { anchor } = await look();
    expect([game.isVisible('btnHelperJieChuGuanXi'), anchor.height]).toEqual([isShown, height]);
    await game.tap('btnClosed');
  }
});

test('a face in its frame opens its player, once for two quick taps; a lost answer leaves it ready', async () => {
  const { game, server, look } = await meet();
  const { userInfo } = (await look()).showData;
  await game.tap('btnClosed');
  const face = mount(FramedAvatar({})).getComponent(UIPlayerIconWitchKuang)!;
  face.onLayout();
  const isMine = () => [face.kuang_me.node.active, face.kuang_other.node.active];
  face.updateItem(game.app, game.app.rootModel.getMyUserInfo()!);
  expect(isMine()).toEqual([true, false]);
  face.updateItem(game.app, game.app.tesselManager.getEntity(userInfo)!);
  await game.pass(0);
  expect([isMine(), pictureOf(face.UIPlayerIcon.node)]).toEqual([[false, true], 'avatar_7']);

  const { node } = face.UIPlayerIconEx;
  server.trouble('GetPlayerDetails', { refused: 'PLAYER_NOT_EXISTS' });
  node.emit('click');
  await game.pass(100);
  expect(game.tips).toEqual(['玩家不存在']);
  game.expectError('PLAYER_NOT_EXISTS');
  node.emit('click');
  node.emit('click');
  await game.pass(300);
  expect(game.panels).toEqual(['UIMain', 'UIPlayerInfo']);
  node.destroy();
});

test('who has left the game sees nothing any more of what he has asked for', async () => {
  const { game, server, look } = await meet();
  server.trouble('GetPlayerDetails', { late: 2000 });
  look().catch(() => {});
  await game.app.rootModel.backToLogin();
  await game.pass(3000);
  expect(game.panels).toEqual(['UILogin']);
});

test('a figure that is dressed anew shows nothing of the player before', async () => {
  const { game, look } = await meet();
  const { PlayerIcon: figure } = await look();
  const dress = async (appearances: [EMEquipSlot, number][]) => {
    figure.updateItem(game.app, Object.assign(new GDBattleTarget(), { appearances: new Map(appearances) }));
    await game.pass(100);
    return [figure.shield, figure.head].map(({ node }) => pictureOf(node));
  };
  const { ItemConfigList } = game.app.staticConfig;
  const piece = (slot: EMEquipSlot) => ItemConfigList.findLast(({ type, subtype }) => type === 2 && subtype === slot)!;
  const [shield, helmet] = [EMEquipSlot.Shield, EMEquipSlot.Helmet].map(piece);
  expect(
    await dress([
      [EMEquipSlot.Shield, shield.id],
      [EMEquipSlot.Helmet, helmet.id],
    ]),
  ).toEqual([`${shield.icon}_shield`, `${helmet.icon}_head`]);
  expect(await dress([[EMEquipSlot.Helmet, helmet.id]])).toEqual(['Equip_01_01_12_shield', `${helmet.icon}_head`]);
});

test('a figure shows no part of itself before the others', async () => {
  const game = await play();
  const slow = vi.spyOn(SpriteFrame.prototype, 'load').mockImplementation(() => delay(2000));
  onTestFinished(() => slow.mockRestore());
  const { figure } = await game.open(UISetting);
  await game.pass(1500);
  expect(figure.node.opacity).toBe(0);
  await game.until(() => figure.node.opacity === 255);
});

test.each(['fish_bg_1', 'http://192.168.1.1/who-looks'])('nobody wears %s as his face', async (avatar) => {
  const game = await play();
  const icon = game.app.guiManager.uimain!.node.getComponentInChildren(UIPlayerIcon)!;
  const asked = vi.spyOn(nodeHost, 'fetch');
  icon.setIcon(game.app, avatar);
  await game.pass(100);
  expect(pictureOf(icon.node)).toBe('icon_defaultavatar');
  expect(asked).not.toHaveBeenCalledWith(avatar, expect.anything());
  vi.restoreAllMocks();
});

test('a face that can’t be had gives way to the default one, but never replaces a newer face', async () => {
  const game = await play();
  const icon = game.app.guiManager.uimain!.node.getComponentInChildren(UIPlayerIcon)!;
  vi.spyOn(console, 'warn').mockReturnValue();
  let fail = (_: Error) => {};
  vi.spyOn(nodeHost, 'fetch').mockImplementation(() => new Promise((_, reject) => (fail = reject)));
  const lose = async () => {
    await game.pass(0);
    fail(new Error('gone'));
    await game.pass(0);
    return pictureOf(icon.node);
  };
  icon.setIcon(game.app, 'https://faces.example/1');
  expect(await lose()).toBe('icon_defaultavatar');
  icon.setIcon(game.app, 'https://faces.example/1');
  await game.pass(0);
  icon.setIcon(game.app, 'avatar_3');
  expect(await lose()).toBe('avatar_3');
  vi.restoreAllMocks();
});

test('the protection counts down in minutes and goes', async () => {
  const game = await play({ counters: { protectEndAt: nodeHost.time + 3_725_000 } });
  const view = mount(ProtectionTime({})).getComponent(UIPlayerProtectEndAt)!;
  view.onLayout();
  view.updateItem(game.app, null);
  expect([view.objDunCd.active, view.labDunCd.string]).toEqual([true, expect.stringMatching(/^6[12]:\d\d$/)]);
  await game.pass(3_726_000, 1000);
  expect(view.objDunCd.active).toBe(false);
  view.node.destroy();
});
