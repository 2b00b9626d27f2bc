import './onNode';
import { startServer } from '../../server/start';
import { Debuger } from '../../src/app/Debuger';
import { stage } from '../../src/engine';
import { nodeHost } from '../../src/engine/nodeHost';
import { serverList } from '../../src/features/login/getServerInfo';
import { ServerIds } from '../../src/features/login/ServerIds';
import { GameApplication } from '../../src/game/GameApplication';
import { openFirstScene } from '../../src/game/LaunchFirst';
import type { PanelName } from '../../src/ui/Panel';
import { endClient } from '../client';
import { Part } from '../Part';
import { pass } from '../player';
import { FRAME } from './frames';
import { quantile } from './quantile';

const OPENINGS = 15;

/** A real game against the local server, from the first scene to the main screen. */
export async function enterGame(start: PlayerStart) {
  Debuger.LogContent = () => {};

  const server = await startServer({ start });
  for (const id of [ServerIds.TEST, ServerIds.DEV]) serverList.set(id, { wsUrl: server.url, cdnUrl: '' });
  const scene = await openFirstScene();
  const screen = new Part(stage.root);
  const until = async (name: string) => {
    for (let tries = 0; !screen.isVisible(name); tries++) {
      if (tries > 200) throw new Error(`${name} does not show`);
      await pass(50);
    }
  };
  await until('btnLogin');
  if (!screen.isVisible('obj_duihao')) await screen.tap('duihaoButton');
  await screen.tap('btnLogin');
  await until('btnMap');
  const app = GameApplication.instance;
  /** Milliseconds of script that some work takes, with the frame after it. */
  const timed = async (work: () => unknown) => {
    const start = performance.now();
    await work();
    stage.step(FRAME);
    return performance.now() - start;
  };
  return {
    app,
    server,
    timed,
    /** The same for opening a panel; the median of some times. */
    async timeOpening(name: PanelName) {
      const times: number[] = [];
      for (let round = 0; round < OPENINGS; round++) {
        times.push(await timed(() => app.guiManager.pushPanel(name)));
        app.guiManager.findPanel(name)?.onBtnClosedClick();
        await pass(100);
      }
      return quantile(times, 0.5);
    },
    async end() {
      endClient([scene]);
      await server.close();
      // The next one is another player.
      nodeHost.restart();
    },
  };
}
