import { expect, test, vi } from 'vitest';
import { type Game, play } from '../../../tests/play';
import { GDGlobal, GDPlayerPicVerify } from '../../generated/records';
import { fakeHost } from '../../platform/fakes';
import { PlatformType } from '../../platform/IPlatform';
import { UIVerification } from './UIVerification';
import { UIVerificationNew } from './UIVerificationNew';
import { askForVerification, Puzzle } from './verification.server';

/** The puzzle is there by itself when the server wants it solved. */
async function mustVerify() {
  const game = await play({ mustVerify: true, items: { diamond: 0 } });
  await game.until(() => game.isOpen(UIVerification) && !!game.panel(UIVerification).iconSprite1.frame);
  return game;
}

const stateOf = (game: Game) => game.server.players[0].get(GDPlayerPicVerify);

/** The slider's way, from end to end, for what turns the first picture by these degrees. */
const wayFor = (degrees: number) => (degrees / 360) * 270;

test('who fits the pictures together is rewarded and goes on playing', async () => {
  const game = await mustVerify();
  const { angle } = game.server.players[0].get(Puzzle);
  await game.drag('kuaiNode', wayFor(angle), 0);
  expect(stateOf(game).pKey).toBe('');
  expect(game.isVisible('yesImg')).toBe(true);
  await game.until(() => !game.isOpen(UIVerification));
  expect(game.app.playerManager.diamond).toBe(10);
});

test('a wrong answer brings a new puzzle, the third one a pause', async () => {
  const game = await mustVerify();
  for (let attempt = 1; attempt <= 3; attempt++) {
    const panel = game.panel(UIVerification);
    const wrong = (game.server.players[0].get(Puzzle).angle + 60) % 360;
    await game.drag('kuaiNode', wayFor(wrong), 0);
    game.expectError('VERIFY_WRONG');
    expect(panel.noImg.active).toBe(true);
    await game.until(() => game.isOpen(UIVerification) && game.panel(UIVerification) !== panel);
    await game.until(() => !!game.panel(UIVerification).iconSprite1.frame);
    expect(game.isVisible('noImg')).toBe(false);
  }
  expect(game.text('labMask')).toMatch(/^(01:00|00:5\d)后可重试$/);
  await game.pass(64_000, 100);
  expect(game.isVisible('labMask')).toBe(false);
});

test('the knob stays on its way and turns both pictures', async () => {
  const game = await mustVerify();
  const { kuaiNode, iconSprite1, iconSprite2 } = game.panel(UIVerification);
  await game.drag(kuaiNode, 600, 40);
  game.expectError('VERIFY_WRONG');
  expect([kuaiNode.x, kuaiNode.y]).toEqual([135, 0]);
  expect([iconSprite1.node.angle, iconSprite2.node.angle]).toEqual([360, -180]);
});

test('a lost answer leaves the slider usable', async () => {
  const game = await mustVerify();
  const panel = game.panel(UIVerification);
  game.server.trouble('Release', 'lost');
  await game.drag('kuaiNode', 50, 0);
  game.expectError('NETWORK_ERROR');
  await game.until(() => !game.app.rootModel.reconnecting);
  expect(panel.noImg.active).toBe(false);
  await game.drag('kuaiNode', wayFor(game.server.players[0].get(Puzzle).angle) - 50, 0);
  expect(stateOf(game).pKey).toBe('');
});

test('an answer that comes too late brings another puzzle', async () => {
  const game = await mustVerify();
  const puzzle = game.server.players[0].get(Puzzle);
  puzzle.expireAt = 0;
  await game.drag('kuaiNode', wayFor(puzzle.angle), 0);
  game.expectError('NOT_READY');
  await game.until(() => !game.isVisible('noImg'));
  await game.drag('kuaiNode', wayFor(puzzle.angle), 0);
  expect(stateOf(game).pKey).toBe('');
});

test('no puzzle covers the question whether to connect again', async () => {
  const game = await play();
  game.server.change(() => askForVerification(game.server.players[0]));
  await game.pass(50);
  // There is a connection again, but nobody gets in.
  for (const method of ['ListServers', 'PlatformLogin']) game.server.trouble(method, { refused: 'SERVER_ERROR' });
  game.server.disconnect();
  await game.pass(1000);
  game.expectError('SERVER_ERROR');
  expect(game.panels).toEqual(['UIMain', 'UIConfirm']);
  await game.tap('btnConfirm');
  await game.until(() => game.isOpen(UIVerification));
});

test('why there is no puzzle is told once, and it is asked for again after longer and longer pauses', async () => {
  const game = await play();
  const tips = vi.spyOn(game.app.guiManager, 'showTips');
  const request = vi.spyOn(GDGlobal.prototype, 'requestPicVerifyV2').mockRejectedValue(new Error('NOT_READY'));
  game.server.change(() => askForVerification(game.server.players[0]));
  await game.pass(45_000, 50);
  game.expectError('NOT_READY');
  expect(tips).toHaveBeenCalledTimes(1);
  // Each pause ends with a full second.
  expect(request.mock.calls.length).toBeLessThan(9);
  request.mockRestore();
  await game.until(() => !!game.panel(UIVerification).iconSprite1.frame);
});

test('a puzzle that comes late is the one that the server waits for', async () => {
  const game = await mustVerify();
  game.server.trouble('PicVerifyV2', { late: 3000 });
  await game.pass(66_000, 100);
  await game.drag('kuaiNode', wayFor(game.server.players[0].get(Puzzle).angle), 0);
  expect(stateOf(game).pKey).toBe('');
});

test('a puzzle that runs out gives way to the next', async () => {
  const game = await mustVerify();
  const { gKey } = game.server.players[0].get(Puzzle);
  await game.pass(64_000, 100);
  expect(game.server.players[0].get(Puzzle).gKey).not.toBe(gKey);
  expect(game.text('labNeedTime')).toMatch(/^0[01]:[05]\d$/);
});

test('the host’s own tool can be asked instead, again and again until it is satisfied', async () => {
  const platform = fakeHost(PlatformType.WECHAT);
  const game = await play({ platform });
  platform.isHuman = false;
  game.server.change(() => {
    stateOf(game).quesselVerify = 1;
  });
  await game.until(() => game.isOpen(UIVerificationNew));
  expect(stateOf(game).quesselVerify).toBe(1);
  expect(game.isVisible('btnClosed')).toBe(false);
  platform.isHuman = true;
  await game.tap('btnVerify');
  expect(stateOf(game).quesselVerify).toBe(0);
  expect(game.isOpen(UIVerificationNew)).toBe(false);
});
