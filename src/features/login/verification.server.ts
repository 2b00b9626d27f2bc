import { randomUUID } from 'node:crypto';
import { createCanvas } from '@napi-rs/canvas';
import { addressOf, onNewDay, onNewPlayer, type Player, refuse, serve, serveAnyone } from '../../../server';
import { GDGlobal, GDPlayer, GDPlayerPicVerify } from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { give } from '../../items/items.server';

declare global {
  interface PlayerStart {
    /** He has to solve a picture puzzle first. */
    mustVerify?: boolean;
  }
}

const PUZZLE_TIME = 60_000;
/** Degrees that the first picture may be off. */
const TOLERANCE = 12;
const FAILURES_ALLOWED = 3;
const PAUSE = 60_000;
const REWARD = [[EMValueItemId.Diamond, 10]] as const;

/** The right answer stays here. */
export class Puzzle {
  gKey = '';
  angle = 0;
  expireAt = 0;
  failures = 0;
}

export default [
  onNewPlayer((player, { mustVerify }) => {
    player.get(GDPlayer).picVerifyPlayerKey = addressOf(player.get(GDPlayerPicVerify));
    if (mustVerify) askForVerification(player);
  }),

  onNewDay((player) => {
    const state = player.get(GDPlayerPicVerify);
    state.dailyAwardCnt = 0;
    state.dailyExpireAt = player.server.clock.nextDay();
  }),

  serveAnyone(GDGlobal, {
    PicVerifyV2({ server }, { pKey }, response) {
      const player = server.players.find((one) => pKey !== '' && one.get(GDPlayerPicVerify).pKey === pKey);
      if (!player) refuse('NOT_READY');
      const puzzle = player.get(Puzzle);
      // The share of the slider's way at which both pictures stand upright.
      const solution = server.random.int(25, 90) / 100;
      response.speed1 = 1;
      response.speed2 = -0.5;
      response.picData1 = draw(-360 * solution * response.speed1);
      response.picData2 = draw(-360 * solution * response.speed2);
      response.gKey = puzzle.gKey = randomUUID();
      response.expireAt = puzzle.expireAt = server.clock.now() + PUZZLE_TIME;
      puzzle.angle = 360 * solution * response.speed1;
    },
  }),

  serve(GDPlayerPicVerify, {
    Release(player, { gKey, angle }, response, state) {
      const puzzle = player.get(Puzzle);
      const { clock, config } = player.server;
      if (!state.pKey || gKey !== puzzle.gKey || clock.now() > puzzle.expireAt) refuse('NOT_READY');
      if (Math.abs(angle - puzzle.angle) > TOLERANCE) {
        puzzle.failures += 1;
        if (puzzle.failures % FAILURES_ALLOWED === 0) state.failBanAt = clock.now() + PAUSE;
        askForVerification(player);
        refuse('VERIFY_WRONG');
      }
      state.pKey = '';
      puzzle.failures = 0;
      if (state.dailyAwardCnt >= config.SettingConfig.pictureDailyRewardLimit) return;
      state.dailyAwardCnt += 1;
      response.awards = give(player, REWARD);
    },

    ReleaseQuessel(_player, { isSucc }, _response, state) {
      if (isSucc) state.quesselVerify = 0;
    },
  }),
];

/** The player gets no further until he has solved a puzzle. */
export function askForVerification(player: Player) {
  player.get(GDPlayerPicVerify).pKey = randomUUID();
}

const SIZE = 240;

/** A landscape, turned by some degrees counter-clockwise, as a Base64 text. */
function draw(angle: number): string {
  const canvas = createCanvas(SIZE, SIZE);
  const context = canvas.getContext('2d');
  const fill = (color: string, ...[x, y, width, height]: [number, number, number, number]) => {
    context.fillStyle = color;
    context.fillRect(x, y, width, height);
  };
  const disc = (color: string, x: number, y: number, radius: number) => {
    context.fillStyle = color;
    context.beginPath();
    context.arc(x, y, radius, 0, 2 * Math.PI);
    context.fill();
  };
  context.translate(SIZE / 2, SIZE / 2);
  context.rotate((-angle * Math.PI) / 180);
  fill('#8fd2f6', -SIZE, -SIZE, 2 * SIZE, 2 * SIZE);
  disc('#ffd95e', 62, -58, 22);
  for (const [x, y] of [
    [-70, -64],
    [-52, -72],
    [-36, -62],
  ])
    disc('#ffffff', x, y, 15);
  disc('#5fae55', -60, 130, 120);
  disc('#7cc559', 60, 130, 110);
  fill('#f4e3c0', -26, -30, 52, 56);
  fill('#d8483e', -34, -46, 16, 72);
  fill('#d8483e', 18, -46, 16, 72);
  fill('#6b4a2b', -9, 0, 18, 26);
  return canvas.toBuffer('image/jpeg').toString('base64');
}
