import '../../src/engine/nodeCanvas';

const FRAME = 1 / 60;

/** A real game against the local server, from the first scene to the main screen. */
export async function enterGame(start: PlayerStart) {
  const { setHost } = await import('../../src/engine/host');
  const { nodeHost } = await import('../../src/engine/nodeHost');
  setHost(nodeHost);
  const { endClient } = await import('../client');
  const { stage } = await import('../../src/engine');
  const { startServer } = await import('../../server/start');
  const { Debuger } = await import('../../src/app/Debuger');
  const { serverList } = await import('../../src/features/login/getServerInfo');
  const { ServerIds } = await import('../../src/features/login/ServerIds');
  const { GameApplication } = await import('../../src/game/GameApplication');
  const { openFirstScene } = await import('../../src/game/LaunchFirst');
  const { Part } = await import('../Part');
  const { pass } = await import('../player');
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
  return {
    app: GameApplication.instance,
    server,
    /** Milliseconds of script that some work takes, with the frame after it. */
    async timed(work: () => unknown) {
      const start = performance.now();
      await work();
      stage.step(FRAME);
      return performance.now() - start;
    },
    async end() {
      endClient([scene]);
      await server.close();
      // The next one is another player.
      nodeHost.restart();
    },
  };
}
