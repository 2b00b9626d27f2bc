import { GDActivityWheelItemConfig } from '../../generated/records';
import { EMValueItemId as Value } from '../../items/enums';
import type { Samples } from '../../ui/gallery/samples';
import { UIActivityRewardListItemData } from './UIActivityRewardListItemData';

const PRIZES = [Value.Box, Value.BoostTicket, Value.Ticket, Value.Diamond, Value.PetTicket, Value.Gold, Value.Reins];

/** More of them, the more common they are. */
function prizesOf(quality: number) {
  return PRIZES.slice(0, 2 * (8 - quality)).map((itemId, index) => {
    const limit = quality === 7 ? 3 : 0;
    const prize = Object.assign(new GDActivityWheelItemConfig(), {
      itemId,
      itemCount: 5 * (index + 1),
      limit,
      quality,
    });
    return new UIActivityRewardListItemData(prize);
  });
}

const QUALITIES = [7, 6, 5, 4, 3];

export default {
  'Prizes of a draw': ({ guiManager, staticConfig }) =>
    guiManager.pushPanel('UIActivityRewardListNew', {
      map: new Map(QUALITIES.map((quality) => [quality, prizesOf(quality)])),
      gailvSet: staticConfig.SettingConfig.islandGachaShowProbability,
      qualitySet: QUALITIES,
    }),
} satisfies Samples;
