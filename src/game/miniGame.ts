import '../engine/miniGame/globals';
import { REMOTE_SERVER_ROOT } from '../app/settings';
import { reportError, setHost, stage, startRenderer } from '../engine';
import type { Places } from '../engine/miniGame/Files';
import { openMiniGame } from '../engine/miniGame/openMiniGame';
import { BACKGROUND, openFirstScene } from './LaunchFirst';

/** Where the build has put the asset bundles. */
const places: Places = JSON.parse(import.meta.env.VITE_PLACES);

/** The first package of a mini game: the rest of the code follows when the first scene asks for it. */
async function main() {
  const { host, screen } = openMiniGame({ ...places, network: REMOTE_SERVER_ROOT + places.network });
  setHost(host);
  await startRenderer(screen, BACKGROUND);
  stage.run();
  await openFirstScene();
}

main().catch((error) => reportError(error, 'The game could not start:'));
