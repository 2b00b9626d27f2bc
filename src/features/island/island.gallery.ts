import { GDAward, RespActFishGroupEndRewards } from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import type { Samples } from '../../ui/gallery/samples';

const award = (templateId: number, count: number) => Object.assign(new GDAward(), { templateId, count });

export default {
  IslandAward: ({ guiManager }) => {
    const s2c = Object.assign(new RespActFishGroupEndRewards(), {
      selfRank: 1,
      awards: new Map([award(EMValueItemId.IslandShopCoin, 120), award(EMValueItemId.Diamond, 80)].entries()),
    });
    return guiManager.pushPanel('UIActHolidayIsLandAward', { s2c });
  },
} satisfies Samples;
