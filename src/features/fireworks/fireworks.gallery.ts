import { GDAward } from '../../generated/records';
import { EMValueItemId as Value } from '../../items/enums';
import type { Samples } from '../../ui/gallery/samples';
import { askPurchase } from './UIActFireworksPurchase';

const award = (templateId: number, count: number) => Object.assign(new GDAward(), { templateId, count });

export default {
  Fireworks: async ({ guiManager }) => {
    const panel = await guiManager.pushPanel('UIActFireworksBloom');
    panel?.show.setOff('fireworks', 100);
  },
  Firecrackers: async ({ guiManager }) => {
    const panel = await guiManager.pushPanel('UIActFireworksBloom');
    panel?.show.setOff('firecrackers', 10);
  },
  FireworksReward: async ({ guiManager }) => {
    const panel = await guiManager.pushPanel('UIActFireworksBloom');
    panel?.onBtnFireworksRewardClick();
  },
  FireworksPurchase: (game) =>
    askPurchase(
      game,
      [
        [Value.TubeA, 12],
        [Value.TubeB, 8],
      ],
      [
        { costId: Value.FireBindCoin, costNum: 60 },
        { costId: Value.FireCoin, costNum: 40 },
      ],
    ),
  GreatSuccess: ({ guiManager }) =>
    guiManager.pushPanel('UIFireworksMakeAward', {
      isPerfect: true,
      awards: new Map([[0, award(Value.Fireworks, 2)]]),
    }),
} satisfies Samples;
