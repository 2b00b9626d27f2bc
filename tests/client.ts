// The whole client in Node, for tests and benchmarks.
import '../src/generated/views';
import { bundles, type Node } from '../src/engine';
import { nodeHost } from '../src/engine/nodeHost';
import { GameApplication } from '../src/game/GameApplication';

// Code is downloaded like all else.
for (const [bundle, load] of Object.entries(bundles.code)) bundles.code[bundle] = () => nodeHost.download(load);

/** Ends the running game, so that nothing of it disturbs the next one. */
export function endClient(scene: readonly Node[]) {
  // A test of the first scene may end before there is one.
  const game: GameApplication | undefined = GameApplication.instance;
  game?.guiManager.closeAllPanel();
  game?.rootModel.forgetPlayer();
  game?.tesselManager.transport?.close();
  for (const node of scene) node.destroy();
}
