import { expect, test } from 'vitest';
import { play } from '../../tests/play';
import { EMBattleType } from '../features/battles/EMBattleType';
import { UIBattlePVEResult } from '../features/battles/results/UIBattlePVEResult';
import { UIBattleNewPanel } from '../features/battles/UIBattleNewPanel';
import { UIBattleNewPanelShowData } from '../features/battles/UIBattleNewPanelShowData';
import {
  type GDGMTradeApi,
  ReqCreate,
  ReqExtCap,
  ReqFoo,
  ReqGMUpdateTradeSetting,
  ReqOpenSlot,
  ReqQuit,
  ReqRedeem,
  ReqRefreshMatch,
  ReqReset,
  ReqShare,
  RespAddExp,
  RespCreate,
  RespExtCap,
  RespFoo,
  RespJoin,
  RespOpenSlot,
  RespQuit,
  RespRedeem,
  RespReset,
  RespShare,
} from '../generated/records';
import type { Address } from '../net/addresses';

const hex = (bytes: Uint8Array) => Buffer.from(bytes).toString('hex');

test('empty maps travel, a missing one is left out', () => {
  const request = new ReqGMUpdateTradeSetting();
  expect(hex(request.__marshal())).toBe('0c0003000000140003000000180000');
  request.startAt = null!;
  expect(hex(request.__marshal())).toBe('140003000000180000');
});

test('an operator’s request that is refused changes nothing', async () => {
  const { app } = await play();
  const address = 'GDGMTradeApi#1@GameSpace#1' as Address<GDGMTradeApi>;
  const trade = app.tesselManager.getStatelessEntity(address);
  const weekDay = new Map([[1, true]]);
  await expect(trade.requestGMUpdateTradeSetting(new Map([[1, 9]]), weekDay, 60)).rejects.toThrow('UNKNOWN_REQUEST');
  expect([trade.startAt.size, trade.weekDay.size]).toEqual([0, 0]);
});

test('the test battle of six a side plays to its end', async () => {
  const game = await play();
  const { report } = await game.app.rootModel.player!.requestTestMultiBattle();
  const data = new UIBattleNewPanelShowData(null, EMBattleType.Map, report!, false, new Map());
  const panel = await game.open(UIBattleNewPanel, { data });
  expect(panel.battleTeamMap.size).toBe(12);
  for (let passed = 0; passed < 90_000 && !game.isOpen(UIBattlePVEResult); passed += 500) await game.pass(500, 50);
  expect(game.isOpen(UIBattlePVEResult)).toBe(true);
});

/** Messages without fields. */
const EMPTY = [
  ...[ReqCreate, ReqExtCap, ReqFoo, ReqOpenSlot, ReqQuit, ReqRedeem, ReqRefreshMatch, ReqReset, ReqShare],
  ...[RespAddExp, RespCreate, RespExtCap, RespFoo, RespJoin, RespOpenSlot, RespQuit, RespRedeem, RespReset, RespShare],
];

test('spare messages skip what they don’t know', () => {
  const stranger = new ReqGMUpdateTradeSetting().__marshal();
  for (const type of EMPTY) {
    const message = new type();
    message.__unmarshal(stranger, false);
    expect(message.__marshal()).toHaveLength(0);
  }
});
