import type { GameApplication } from '../../game/GameApplication';
import type { Samples } from '../../ui/gallery/samples';
import { EMAncherType } from './EMAncherType';

async function enterRoom({ activityAnchorManager, rootModel }: GameApplication) {
  await activityAnchorManager.requestEnterRoom(1002, rootModel.player!.uid);
  await activityAnchorManager.reqGetAnchorRoom();
  return activityAnchorManager.openPlace();
}

export default {
  'Party doors, guest': ({ guiManager }) => guiManager.pushPanel('UIActivityAnchorEnter', EMAncherType.Players),
  'Party doors, host': ({ guiManager }) => guiManager.pushPanel('UIActivityAnchorEnter', EMAncherType.Ancher),
  'Party room': enterRoom,
} satisfies Samples;
