import type { Samples } from '../../ui/gallery/samples';
import { TradeBaseType } from './TradeBaseType';

export default {
  TradeResult: ({ guiManager, tradeManager }) => {
    const list = tradeManager.getRankRewardByRanIndex(1);
    return guiManager.pushPanel('UITradeGameResult', { rank: 1, list, needSend: false, type: TradeBaseType.trade });
  },
} satisfies Samples;
