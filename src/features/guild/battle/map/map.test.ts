import { expect, onTestFinished, test, vi } from 'vitest';
import { addressOf } from '../../../../../server';
import { takeErrors } from '../../../../../tests/errors';
import { type Game, play } from '../../../../../tests/play';
import { delay } from '../../../../app/time';
import { bundles, DESIGN, type Host, stage } from '../../../../engine';
import { nodeHost } from '../../../../engine/nodeHost';
import {
  EMGuildBattleAlarmType as Alarm,
  GDGuildBattlePlayer,
  GDUserInfo,
  EMGuildBattlePlayerStatusType as Status,
  EMGuildBattleSlotType as Type,
} from '../../../../generated/records';
import { UISceneChanged } from '../../../../ui/transitions/UISceneChanged';
import { Guilds } from '../../Guilds';
import type { Battlefield } from '../Battlefield';
import { GBMapGroundState as State } from '../GBMapGroundState';
import { GuildBattleMapEvent as Event } from '../GuildBattleMapEvent';
import { GuildBattles } from '../GuildBattles';
import { colourBlocks } from './colourBlocks';
import { driftingFog, joiningFog } from './fogEdges';
import { GuildBattleMapMsgView } from './GuildBattleMapMsgView';
import { UIGuildBattleMap } from './UIGuildBattleMap';

/** Goes to the battle, where nobody else does anything by himself. */
async function enter() {
  const game = await play({ guildBattle: 'battle' });
  await game.pass(500);
  const [field] = game.server.get(GuildBattles).fields.values();
  game.server.change(() => {
    for (const { players } of field.parties) {
      for (const player of players.values()) field.memberOf(player).status = Status.None;
    }
  });
  await game.app.gbMapManager.reqEnterBattle();
  await game.until(() => game.isOpen(UIGuildBattleMap));
  await game.pass(2000);
  return { game, field, map: game.app.gbMapManager, screen: game.panel(UIGuildBattleMap) };
}

/** The guide closes when the battle begins. */
const waitForStart = (game: Game) => game.pass(6000, 100);

async function select(game: Game, groundId: number) {
  game.app.gbMapManager.emit(Event.moveTo, groundId);
  await game.pass(500);
  // A second tap would let go of it.
  if (game.app.gbMapManager.selectGroundId === groundId) return;
  await game.tap(game.panel(UIGuildBattleMap).map.itemMap.get(groundId)!.imgBg.node);
  await game.pass(600);
}

function find(game: Game, state: State, type?: Type) {
  const { gbMapManager: map } = game.app;
  const ground = map.getMapList.find(
    ({ id }) => map.getGroundState(id) === state && (!type || map.getMapResConf(id)?.type === type),
  );
  if (!ground) throw new Error(`There is no ground in state ${State[state]}`);
  return ground.id;
}

test('the curtain before the map lifts when its pictures are there', async () => {
  bundles.clear();
  const game = await play({ guildBattle: 'battle', language: 'en-US' });
  await game.pass(500);
  const phone: Host = nodeHost;
  phone.loadPicture = () => delay(3000).then(() => ({}) as HTMLImageElement);
  onTestFinished(() => void delete phone.loadPicture);
  await game.app.gbMapManager.reqEnterBattle();
  await game.until(() => game.isOpen(UIGuildBattleMap));
  const [curtain] = stage.root.getComponentsInChildren(UISceneChanged);
  expect(curtain.labPoint.string).toContain('Off to the canyon!');
  await game.until(() => stage.root.getComponentsInChildren(UISceneChanged).length === 0);
  const canyon = await game.app.assetsManager.getSpriteFrame('gvg_canyon');
  expect(canyon!.texture.source.resource).toBeDefined();
});

test('the guide counts down; then he drags the map, and a tap on the small one leads elsewhere', async () => {
  const { game, map, screen } = await enter();
  expect(game.panels.at(-1)).toBe('UIGuildBattleJoinCountDown');
  expect(Number(game.text('countDownTime'))).toBeGreaterThan(0);
  expect(game.texts('descName').slice(0, 5)).toEqual(['河滩', '树林', '矿脉', '麦田', '据点']);
  await waitForStart(game);
  expect(game.panels.at(-1)).toBe('UIGuildBattleMap');

  const hall = map.getInitSlotId();
  expect([map.selectGroundId, game.text('labGroundName')]).toEqual([hall, '骑士团大厅']);
  const before = { ...map.myViewCenter! };
  await game.drag('viewPort', -400, 500);
  await game.pass(1500);
  expect(map.myViewCenter!.col).toBeGreaterThan(before.col);
  expect(map.myViewCenter!.line).toBeGreaterThan(before.line);
  // All that is in view is there, and little else.
  expect([...map.activeItemSet].filter((id) => !screen.map.itemMap.has(id))).toEqual([]);
  expect(screen.map.itemMap.size).toBe(map.activeItemSet.size);

  await game.tap('touchNode');
  await game.pass(1000);
  const { col, line, w, h } = map.myViewCenter!;
  expect([Math.abs(col + w / 2 - 20) < 4, Math.abs(line + h / 2 - 20) < 4]).toEqual([true, true]);
});

test('he explores the fog and gathers; the bar and the ground show the work', async () => {
  const { game, map, screen } = await enter();
  await waitForStart(game);
  const fog = find(game, State.fogNormal);
  await select(game, fog);
  expect([game.text('labGroundName'), game.text('labBtnText'), game.text('labEnergy', 0)]).toContain('探索');
  await game.tap('btnOpera');
  await game.pass(1000);
  expect(map.getGroundState(fog)).toBe(State.fogUnlockingBySelf);
  expect([game.text('labBtnText'), screen.map.itemMap.get(fog)!.aniNode.active]).toEqual(['停止', true]);
  await game.pass(10_000, 100);
  expect(map.getIsDenseFog(fog, map.selfGuildId)).toBe(false);

  const tree = find(game, State.resNormal, Type.Tree);
  await select(game, tree);
  await game.tap('btnOpera');
  await game.pass(1000);
  expect(map.getGroundState(tree)).toBe(State.resCollectingBySelf);
  await game.pass(14_000, 100);
  expect(map.getGroundInfo(tree)!.curStore).toBeLessThan(map.getGroundInfo(tree)!.maxStore);
});

/** Somebody of another guild holds a stronghold that the player can see, or a mate does, or he himself. */
function occupy(game: Game, field: Battlefield, who: 'rival' | 'mate' | 'me' = 'rival') {
  const me = game.server.players[0];
  const own = field.partyOf(me);
  const rivals = field.parties.find((party) => party !== own)!;
  const [rival] = rivals.players.values();
  const mate = [...own.players.values()].find((player) => player !== me)!;
  const holder = { rival, mate, me }[who];
  const stronghold = [...field.slots.values()].find(({ slotType }) => slotType === Type.Stronghold)!;
  game.server.change(() => {
    for (const { explore } of [own, rivals]) explore.openSlots.set(stronghold.slotId, true);
    while (field.workerAt(stronghold) !== holder) {
      Object.assign(field.memberOf(holder), { energy: 9, status: Status.Idle });
      field.attackPoint(holder, stronghold.slotId);
    }
    stronghold.attackProtectEndAt = 0;
  });
  return { rival, stronghold: stronghold.slotId };
}

test('a "no" at the last question keeps his work; when the holder leaves meanwhile, there is no enemy', async () => {
  const { field, game, map } = await enter();
  await waitForStart(game);
  const tree = find(game, State.fogNormal, Type.Tree);
  game.server.change(() => field.partyOf(game.server.players[0]).explore.openSlots.set(tree, true));
  await game.pass(200);
  await map.reqCollection(tree);
  const { rival, stronghold } = occupy(game, field);
  await game.pass(200);
  await select(game, stronghold);
  await game.tap('btnOpera');
  await game.tap('btnSure'); // gives up gathering
  await game.tap('btnCancel'); // but doesn't attack
  await game.pass(300);
  expect(map.getGroundState(tree)).toBe(State.resCollectingBySelf);

  const { reqAttackPoint } = map;
  const leave = vi.spyOn(map, 'reqAttackPoint').mockImplementation((groundId) => {
    rival.request(rival.get(GDGuildBattlePlayer), 'GuildBattleLeavePoint', { index: stronghold, guildId: '' });
    return reqAttackPoint.call(map, groundId);
  });
  await game.tap('btnOpera');
  await game.tap('btnSure');
  game.server.trouble('GetPlayerDetails', { late: 500 });
  await game.tap('btnSure');
  // While the attack is prepared he looks at another ground. It goes where he has sent it.
  map.selectGroundId = tree;
  await game.pass(1000);
  expect(game.text('richTextDesc')).toContain('没有敌人');
  expect(leave).toHaveBeenCalledWith(stronghold);
  expect(map.getGroundState(tree)).toBe(State.resNormal);

  // What he is told about the battle ends with it.
  game.server.change(() => field.finish());
  await game.pass(1000);
  expect(game.panels).toEqual(['UIMain', 'UIGuildBattleAward']);
});

test('who holds a stronghold and wants to explore elsewhere is asked to give it up', async () => {
  const { field, game, map } = await enter();
  await waitForStart(game);
  const { stronghold } = occupy(game, field, 'me');
  await game.pass(200);
  await select(game, find(game, State.fogNormal));
  const { selectGroundId: fog } = map;
  await game.tap('探索');
  expect(game.text('richTextDesc')).toBe('你正在驻守据点，继续行动将放弃据点，是否继续？');
  await game.tap('btnSure');
  await game.pass(300);
  expect([map.getGroundState(stronghold), map.getGroundState(fog)]).toEqual([
    State.strongholdEmpty,
    State.fogUnlockingBySelf,
  ]);
});

test('when a rival takes the resource first, the player reads why he gets nothing, and sees who is there', async () => {
  const { field, game } = await enter();
  await waitForStart(game);
  const own = field.partyOf(game.server.players[0]);
  const rivals = field.parties.find((party) => party !== own)!;
  const [rival] = rivals.players.values();
  const tree = find(game, State.fogNormal, Type.Tree);
  game.server.change(() => {
    for (const { explore } of [own, rivals]) explore.openSlots.set(tree, true);
  });
  await game.pass(200);
  await select(game, tree);
  game.server.trouble('GuildBattleCollect', { slow: 1000 });
  await game.tap('采集');
  game.server.change(() => {
    field.memberOf(rival).status = Status.Idle;
    field.collect(rival, tree);
  });
  await game.pass(1500);
  game.expectError('GB_OCCUPIED');
  expect([game.tips, game.text('labBtnText')]).toEqual([['已经有人在这里了'], '进攻']);
});

test('an alarm runs over the strip; when time is up the map closes', async () => {
  const { field, game, map, screen } = await enter();
  await waitForStart(game);
  const own = field.partyOf(game.server.players[0]);
  const rivals = field.parties.find((party) => party !== own)!;
  const hall = own.base.hallSlotId;
  game.server.change(() => {
    rivals.info.name = '<b>狼</b>';
    field.warn(own, Alarm.Broken, hall, rivals.info.id);
  });
  await game.pass(1000);
  expect(screen.node.getComponentInChildren(GuildBattleMapMsgView)!.curShowMsg!.slotId).toBe(hall);
  // Names are no markup.
  expect(game.text('labMsg')).toBe('骑士团大厅正在被<b>狼</b>破坏');
  await game.pass(4000);
  expect(game.isVisible('labMsg')).toBe(false);

  game.server.change(() => {
    rivals.info.name = '一个名字很长很长很长很长很长很长很长很长很长很长很长很长很长很长很长的骑士团';
    field.warn(own, Alarm.Broken, hall, rivals.info.id);
  });
  await game.pass(1000);
  const text = screen.node.getComponentInChildren(GuildBattleMapMsgView)!.labMsg.node;
  const start = text.x;
  await game.pass(4000);
  expect([text.height < 50, text.x < start]).toEqual([true, true]);

  const [me] = game.server.players;
  game.server.change(() => {
    field.getGroundInfo(hall)!.slotResId++;
    field.warn(own, Alarm.SlotMsg, hall, me.id);
  });
  await game.pass(1000);
  expect(game.text('labMsg')).toBe(`${me.get(GDUserInfo).name}分享了位置：2级骑士团大厅`);

  game.server.change(() => field.finish());
  await game.pass(1000);
  expect([game.isOpen(UIGuildBattleMap), map.battlePanelShowSet.size]).toEqual([false, 0]);
  // What follows is the award's own matter.
  takeErrors();
  game.takeComplaints();
});

test('who surrenders leaves the map, also when the answer is lost', async () => {
  const { game } = await enter();
  await waitForStart(game);
  game.server.trouble('GuildBattleExitGround', 'lost');
  await game.tap('btnClose');
  await game.tap('btnSure');
  await game.pass(15_000, 100);
  expect(game.isOpen(UIGuildBattleMap)).toBe(false);
  game.takeComplaints();
});

test('a battle that ends first can no longer be surrendered: he gets its award', async () => {
  const { game } = await enter();
  const { activity } = game.server.get(GuildBattles);
  await game.pass(activity.battleEndAt - game.server.clock.now() - 3000, 1000);
  game.server.trouble('GuildBattleExitGround', { slow: 4000 });
  await game.tap('btnClose');
  await game.tap('btnSure');
  await game.pass(8000, 100);
  expect([game.panels, game.rows('UIItemsEx').length]).toEqual([['UIMain', 'UIGuildBattleAward'], 1]);
});

test('who is thrown out of his guild leaves the map, whatever he is asked', async () => {
  const { field, game } = await enter();
  await waitForStart(game);
  await game.tap('btnClose');
  const [me] = game.server.players;
  game.server.change(() => game.server.get(Guilds).leave(me, field.partyOf(me).guild));
  await game.pass(1000);
  expect(game.panels).toEqual(['UIMain']);
});

test('who holds a stronghold may attack those who gather beside it', async () => {
  const { field, game, map } = await enter();
  await waitForStart(game);
  const [me] = game.server.players;
  const { rival, stronghold } = occupy(game, field);
  const beside = map.getMapConf(stronghold)!.ownSlots[0];
  game.server.change(() => {
    for (const { explore } of field.parties) explore.openSlots.set(beside, true);
    field.collect(rival, beside);
    const slot = field.slotAt(stronghold);
    slot.ownerGuildId = slot.guildId = field.partyOf(me).info.id;
    slot.playerInfo = addressOf(me.get(GDUserInfo));
    Object.assign(field.memberOf(me), { status: Status.Attack, statusValue: String(stronghold) });
  });
  await select(game, beside);
  await game.tap('进攻');
  await game.tap('btnSure');
  await game.pass(500);
  expect(game.panels.at(-1)).toBe('UIBattlePVPResult');
});

test('the profile of an enemy goes when the battle ends', async () => {
  const { field, game } = await enter();
  await waitForStart(game);
  const { stronghold } = occupy(game, field);
  await select(game, stronghold);
  await game.tap('btnLookPlayer');
  await game.until(() => game.panels.at(-1) === 'UIPlayerInfo');
  game.server.change(() => field.finish());
  await game.pass(1500);
  expect(game.panels).toEqual(['UIMain', 'UIGuildBattleAward']);
});

test.each([
  ['btnLookPlayer', 'GetPlayerDetails'],
  ['申请接管', 'GuildBattleSendTakePoint'],
] as const)('%s: what comes of it after the battle no longer opens', async (button, request) => {
  const { field, game } = await enter();
  await waitForStart(game);
  const { stronghold } = occupy(game, field, 'mate');
  await select(game, stronghold);
  game.server.trouble(request, { late: 3000 });
  await game.tap(button);
  game.server.change(() => field.finish());
  await game.pass(5000, 100);
  expect(game.panels).toEqual(['UIMain', 'UIGuildBattleAward']);
});

test('who is injured can look at his guild’s buildings, and do nothing elsewhere', async () => {
  const { field, game, map } = await enter();
  await waitForStart(game);
  const me = field.memberOf(game.server.players[0]);
  const statusValue = `${game.server.clock.now() + 60_000}_1`;
  game.server.change(() => void Object.assign(me, { status: Status.Injured, statusValue }));
  await select(game, map.getInitSlotId());
  expect(game.text('labBtnText')).toBe('查看');
  await select(game, find(game, State.fogNormal));
  expect([game.isVisible('btnOpera'), game.isVisible('labNoBtnText'), game.isVisible('labEnergy')]).toEqual([
    false,
    false,
    false,
  ]);
});

test('who is refused the energy that is due reads it once, and gets it when the server gives it', async () => {
  const { field, game } = await enter();
  await waitForStart(game);
  const me = field.memberOf(game.server.players[0]);
  const showTips = vi.spyOn(game.app.guiManager, 'showTips');
  onTestFinished(() => showTips.mockRestore());
  game.server.change(() => void Object.assign(me, { energy: 0, energyRecoverLastTime: 0 }));
  for (let second = 0; second < 30; second++) {
    game.server.trouble('GuildBattleEnergyRecover', { refused: 'GB_CLOSED' });
    await game.pass(1000, 100);
  }
  game.expectError('GB_CLOSED');
  expect([showTips.mock.calls.length, me.energy]).toEqual([1, 0]);
  await game.pass(22_000, 100);
  expect(me.energy).toBeGreaterThan(0);
});

test('when the screen changes its size, the map stays where it is', async () => {
  const { game, map, screen } = await enter();
  onTestFinished(() => stage.resize(DESIGN.width, DESIGN.height));
  const middle = map.getMapList.find(({ column, line }) => line > 18 && column > 18)!;
  map.emit(Event.moveTo, middle.id);
  await game.pass(500);
  const inTheMiddle = () => {
    const { x, y } = screen.map.viewPort.toWorld();
    return map.itemIdxMap.get(screen.map.getGridIdByUIPos(screen.map.map.toLocal(x, y)));
  };
  expect(inTheMiddle()).toBe(middle.id);
  stage.resize(1125, 1500);
  await game.pass(500);
  expect(inTheMiddle()).toBe(middle.id);
  expect([...map.activeItemSet].filter((id) => !screen.map.itemMap.has(id))).toEqual([]);
});

test.each([
  [1334, 10],
  [1624, 68], // has a home bar
])('on a phone of 750 × %i the buttons lie %i above its edge', async (height, bottom) => {
  onTestFinished(() => stage.resize(DESIGN.width, DESIGN.height));
  stage.resize(DESIGN.width, height);
  const { screen } = await enter();
  expect(screen.bottomWidget.node.toWorld().y).toBeCloseTo(bottom);
});

test('after a broken connection the map goes on, also when the server refuses to show it for a while', async () => {
  const { field, game, map } = await enter();
  await waitForStart(game);
  game.server.disconnect();
  for (let second = 0; second < 20; second++) {
    game.server.trouble('GuildBattleGroundInfo', { refused: 'SERVER_BUSY' });
    await game.pass(1000, 100);
  }
  await game.pass(20_000, 100);
  expect(game.isOpen(UIGuildBattleMap)).toBe(true);
  const fog = find(game, State.fogNormal);
  game.server.change(() => field.partyOf(game.server.players[0]).explore.openSlots.set(fog, true));
  await game.pass(500);
  expect(map.getIsDenseFog(fog, map.selfGuildId)).toBe(false);
  game.expectError('SERVER_BUSY');
  game.takeComplaints();
});

test('thick fog drifts into a ground where it lies beside it, and closes the gaps to its own kind', () => {
  const far =
    (...cells: string[]) =>
    (line: number, column: number) =>
      cells.includes(`${line} ${column}`);
  const one = { line: 2, column: 2, width: 1, height: 2 };
  const wide = { line: 2, column: 2, width: 3, height: 1 };
  expect([
    driftingFog(one, 1, 100, far('1 1', '1 2', '1 3')),
    driftingFog(one, 1, 100, far('1 2')),
    driftingFog(wide, 1, 100, far('1 3')),
    driftingFog(wide, 1, 100, far('1 2', '1 4')),
    joiningFog(one, 1, 100, far('2 1', '3 1')),
    joiningFog(one, 1, 100, far('3 1')),
  ]).toEqual([
    [[-4, 108]],
    [[4, 92]],
    [[104, 92]],
    [
      [4, 92],
      [204, 92],
    ],
    [[0, 204]],
    [[100, 104]],
  ]);
});

test.each([
  [
    'one colour needs no block',
    [
      [1, 1],
      [1, 1],
    ],
    1,
    [],
  ],
  [
    'the most frequent colour is the ground',
    [
      [2, 1, 1],
      [1, 1, 1],
    ],
    1,
    ['2 at 1 1: 1 × 1'],
  ],
  [
    'a run ends at the edge',
    [
      [1, 1, 2],
      [1, 1, 1],
    ],
    1,
    ['2 at 1 3: 1 × 1'],
  ],
])('small map: %s', (_, grid, ground, blocks) => {
  const { defaultColorId, list } = colourBlocks(grid);
  expect(defaultColorId).toBe(ground);
  expect(list.map(({ col, colorType, h, line, w }) => `${colorType} at ${line} ${col}: ${w} × ${h}`)).toEqual(blocks);
});
