import { GDFishData } from '../../generated/records';
import type { Samples } from '../../ui/gallery/samples';
import { FishItemInfo } from './FishItemInfo';

const DRAGON = 80_300_005;

export default {
  Catch: ({ guiManager }) => {
    const fishData = Object.assign(new GDFishData(), { id: 'sample', templateId: DRAGON, type: 3, length: 123.4 });
    return guiManager.pushPanel('UIFishGet', { fishData, newAtlas: true });
  },
  FishDetails: (game) => game.guiManager.pushPanel('UIFishDetailsSecond', new FishItemInfo(game, DRAGON)),
  FishSale: ({ guiManager }) =>
    guiManager.pushPanel('UIFishSellConfirm', { strContent: '湖龙鱼?', len: 123.4, templateId: DRAGON }),
  ChosenFish: ({ guiManager }) => guiManager.pushPanel('UIFishDesignatedEntrustment', 1),
  FishByQuality: ({ guiManager }) => guiManager.pushPanel('UIFishEntrust'),
} satisfies Samples;
