import { vi } from 'vitest';
import type { GameApplication } from '../../game/GameApplication';
import type { IPlatform } from '../IPlatform';

/** What the platform layer uses of the game, with a player in it. */
const newGame = () => ({
  rootModel: { player: { uid: 7, id: 'p7' } as { uid: number; id: string } | null, tradeInvited: vi.fn() },
  shareManager: { setInvitedIdHot: vi.fn() },
  guiTipsManager: { showTips: vi.fn() },
  timerManager: { timestamps: { second: 5000 }, resetDateNowRecord: vi.fn() },
  tesselManager: { serverTime: 4000 },
});

/** Starts a platform object as the game does, without the rest of the game. */
export async function startPlatform(platform: IPlatform, game = newGame()) {
  await platform.forceUpdata();
  await platform.init(game as unknown as GameApplication);
  return game;
}
